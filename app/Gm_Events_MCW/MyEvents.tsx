import { EventListItem } from '../Gm_Events_IS/events';
import { type Event, FindEvents } from '../Gm_Events_MCS/events';
import { listOf } from '../runtime/questions/listState';
import { usePagedList } from '../runtime/questions/pagedList';
import { EventCards } from './EventCards';

/** What the member has saved or registered for. */
export function MyEvents({ EventListOnClick }: { EventListOnClick(event: Event): void }) {
  const events = usePagedList({ name: 'my events', row: EventListItem, key: 'EVENTID', ask: (page) => FindEvents({ IsMine: true }, page) });
  const own = events.is === 'ready' ? { ...listOf(events.rows.filter(({ IsSaved, IsEnrolled }) => IsSaved || IsEnrolled)), rest: events.rest } : events;
  return <EventCards list={own} empty="Nothing here yet. Events that you save or register for wait here for their day." EventListOnClick={EventListOnClick} />;
}
