import { type Event, myEvents } from '../Gm_Events_MCS/events';
import { useList } from '../runtime/questions/list';
import { filtered } from '../runtime/questions/listState';
import { ActionButton } from '../ui/ActionButton';
import { NothingHere } from '../ui/NothingHere';
import { ReunionScene } from '../ui/Scene';
import { EventCards } from './EventCards';

interface MyEventsProps {
  EventListOnClick(event: Event): void;
  seeAll(): void;
}

/** What the member has saved or registered for. */
export function MyEvents({ EventListOnClick, seeAll }: MyEventsProps) {
  const action = (
    <ActionButton look="pill" onClick={seeAll}>
      See all events
    </ActionButton>
  );
  return (
    <EventCards
      list={filtered(useList(myEvents), ({ IsSaved, IsEnrolled }) => IsSaved || IsEnrolled)}
      empty={
        <NothingHere Scene={ReunionScene} action={action}>
          Nothing planned yet.
        </NothingHere>
      }
      EventListOnClick={EventListOnClick}
    />
  );
}
