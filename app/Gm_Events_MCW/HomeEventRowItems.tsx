import type { Event } from '../Gm_Events_MCS/events';
import { startOf } from '../Gm_Events_MCS/eventTimes';
import { inOneLine } from '../runtime/texts/format';
import { TextToCome } from '../ui/lists/ToCome';
import { Picture } from '../ui/pictures/Picture';
import { DateTile } from './DateTile';
import styles from './HomeEventRowItems.module.css';

interface HomeEventRowItemsProps {
  /** Missing while the event is loading. */
  EventListResponse?: Event;
  UpcomingOnClick?(): void;
}

export function HomeEventRowItems({ EventListResponse: event, UpcomingOnClick }: HomeEventRowItemsProps) {
  return (
    <button type="button" className={styles.tile} disabled={!event} onClick={UpcomingOnClick}>
      <Picture picture={event?.IMG ?? ''} ratio="2 / 1" />
      {event && <DateTile event={event} />}
      <span className={styles.texts}>
        <strong className={styles.name} dir="auto">
          {event?.EventName ?? <TextToCome />}
        </strong>
        <span className={styles.detail}>{event ? inOneLine(startOf(event), event.Location) : <TextToCome />}</span>
      </span>
    </button>
  );
}
