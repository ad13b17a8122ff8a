import { type Event, myEvents } from '../Gm_Events_MCS/events';
import { useList } from '../runtime/questions/list';
import { filtered } from '../runtime/questions/listState';
import { NothingHere } from '../ui/lists/NothingHere';
import { ReunionScene } from '../ui/pictures/Scene';
import { EventCards } from './EventCards';

interface MyEventsProps {
  EventListOnClick(event: Event): void;
  seeAll(): void;
}

/** Events that the member has saved or registered for. */
export function MyEvents({ EventListOnClick, seeAll }: MyEventsProps) {
  return (
    <EventCards
      list={filtered(useList(myEvents), ({ IsSaved, IsEnrolled }) => IsSaved || IsEnrolled)}
      empty={
        <NothingHere Scene={ReunionScene} action="See all events" onAction={seeAll}>
          Nothing planned yet.
        </NothingHere>
      }
      EventListOnClick={EventListOnClick}
    />
  );
}
