import type { ReactNode } from 'react';
import { useVisitState } from '../../runtime/screens/visitState';
import { Segments } from '../../ui/frames/Segments';
import { AllMentors } from './AllMentors';
import type { MentorshipEvents } from './MentorList';

export interface MentoringTabsProps extends MentorshipEvents {
  /** The tab to begin with: 0 for all mentors, 1 for the member's own people. */
  VarActiveTab: number;
}

interface OwnTabProps {
  own: string;
  /** How many of the own people wait for an answer. */
  waiting?: number;
  /** What belongs to the own people; it may lead to all mentors. */
  children(openAll: () => void): ReactNode;
}

/** All mentors beside those whom the member advises, or who advise him. */
export function MentoringTabs({ VarActiveTab, own, waiting, children, ...events }: MentoringTabsProps & OwnTabProps) {
  const [tab, setTab] = useVisitState('mentoring tab', VarActiveTab === 1 ? 'own' : 'all');
  return (
    <Segments
      label="Mentoring"
      segments={[
        { name: 'all', label: 'All mentors' },
        { name: 'own', label: own, count: waiting },
      ]}
      chosen={tab}
      onChoose={setTab}
    >
      {tab === 'all' ? <AllMentors {...events} /> : children(() => setTab('all'))}
    </Segments>
  );
}
