import type { Event } from '../Gm_Events_MCS/events';
import { useVisitState } from '../runtime/screens/visitState';
import { Segments } from '../ui/frames/Segments';
import { AllEvents } from './AllEvents';
import { MyEvents } from './MyEvents';

interface EventsProps {
  /** The tab that is open at first: 0 for all events, 1 for the member's own. */
  VarActiveTabs: number;
  UpcomingOnClick(): void | Promise<void>;
  EventOnClick(event: Event): void;
}

export function Events({ VarActiveTabs, UpcomingOnClick, EventOnClick }: EventsProps) {
  const [tab, setTab] = useVisitState('events tab', VarActiveTabs === 1 ? 'mine' : 'all');
  return (
    <Segments
      label="Events"
      segments={[
        { name: 'all', label: 'All events' },
        { name: 'mine', label: 'My events' },
      ]}
      chosen={tab}
      onChoose={setTab}
    >
      {tab === 'all' ? (
        <AllEvents UpcomingOnClick={UpcomingOnClick} EventListOnClick={EventOnClick} />
      ) : (
        <MyEvents EventListOnClick={EventOnClick} seeAll={() => setTab('all')} />
      )}
    </Segments>
  );
}
