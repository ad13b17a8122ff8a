import { type Event, myEvents } from '../Gm_Events_MCS/events';
import { useList } from '../runtime/questions/list';
import { filtered } from '../runtime/questions/listState';
import { EventCards } from './EventCards';

/** What the member has saved or registered for. */
export const MyEvents = ({ EventListOnClick }: { EventListOnClick(event: Event): void }) => (
  <EventCards
    list={filtered(useList(myEvents), ({ IsSaved, IsEnrolled }) => IsSaved || IsEnrolled)}
    empty="Nothing here yet. Events that you save or register for wait here for their day."
    EventListOnClick={EventListOnClick}
  />
);
