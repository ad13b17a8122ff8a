import type { ReactNode } from 'react';
import { useVisitState } from '../../runtime/screens/visitState';
import { Segments } from '../../ui/frames/Segments';
import { AllMentors } from './AllMentors';
import type { MentorshipEvents } from './MentorList';

export interface MentoringTabsProps extends MentorshipEvents {
  /** The tab that is open at first: 0 for all mentors, 1 for the member's own mentors or mentees. */
  VarActiveTab: number;
}

interface OwnTabProps {
  own: string;
  /** The number of unanswered requests in the second tab. */
  waiting?: number;
  /** The content of the second tab. Call `openAll` to switch to all mentors. */
  children(openAll: () => void): ReactNode;
}

/** Two tabs: all mentors, and the member's own mentors or mentees. */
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
