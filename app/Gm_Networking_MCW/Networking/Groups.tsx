import { countIn } from '../../runtime/questions/listState';
import { useVisitState } from '../../runtime/screens/visitState';
import { Segments } from '../../ui/frames/Segments';
import { AllGroup } from './AllGroup';
import type { GroupEvents } from './GroupList';
import { MyGroup } from './MyGroup';
import { MyGroupRequest, useInvitations } from './MyGroupRequest';
import { PendingGroupRequest } from './PendingGroupRequest';

interface GroupsProps extends GroupEvents {
  /** The tab that is open at first: 0 for all groups, 1 for the member's own, 2 for pending requests. */
  varActiveTab: number;
}

const tabs = ['all', 'mine', 'pending'] as const;

export function Groups({ varActiveTab, ...events }: GroupsProps) {
  const [tab, setTab] = useVisitState('groups tab', tabs[varActiveTab] ?? 'all');
  return (
    <Segments
      label="Groups"
      segments={[
        { name: 'all', label: 'All Groups' },
        { name: 'mine', label: 'My Groups' },
        { name: 'pending', label: 'Pending Requests', count: countIn(useInvitations()) },
      ]}
      chosen={tab}
      onChoose={setTab}
    >
      {tab === 'all' && <AllGroup {...events} />}
      {tab === 'mine' && <MyGroup {...events} FindGroupEvent={() => setTab('all')} />}
      {tab === 'pending' && (
        <>
          <MyGroupRequest onListClickEvent={events.onListClickEvent} />
          <PendingGroupRequest onListClickEvent={events.onListClickEvent} />
        </>
      )}
    </Segments>
  );
}
