import { allEvents, type Event } from '../Gm_Events_MCS/events';
import { isToCome } from '../Gm_Events_MCS/eventTimes';
import { useList } from '../runtime/questions/list';
import { listOf } from '../runtime/questions/listState';
import { SectionHeader } from '../ui/frames/SectionHeader';
import { Strip, StripToCome } from '../ui/frames/Strip';
import { StatedList } from '../ui/lists/StatedList';
import { HomeEventRowItems } from './HomeEventRowItems';

interface HomeEventProps {
  ViewAllEvents(): void;
  EventOnClick2(event: Event): void;
}

const most = 6;

/** The next events, on the home screen. */
export function HomeEvent({ ViewAllEvents, EventOnClick2 }: HomeEventProps) {
  const events = useList(allEvents);
  const coming = events.is === 'ready' ? listOf(events.rows.filter(isToCome).slice(0, most)) : events;
  return (
    <section aria-label="Events">
      <SectionHeader title="Events" onViewAll={events.is === 'ready' ? ViewAllEvents : undefined} />
      <StatedList list={coming} empty="No events yet. You'll see the next one here." skeleton={<EventsToCome />}>
        {(events) => (
          <Strip name="events">
            {events.map((event) => (
              <li key={event.EVENTID}>
                <HomeEventRowItems EventListResponse={event} UpcomingOnClick={() => EventOnClick2(event)} />
              </li>
            ))}
          </Strip>
        )}
      </StatedList>
    </section>
  );
}

const EventsToCome = () => (
  <StripToCome>
    {[1, 2].map((place) => (
      <li key={place}>
        <HomeEventRowItems />
      </li>
    ))}
  </StripToCome>
);
