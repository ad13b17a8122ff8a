import type { Event } from '../Gm_Events_MCS/events';
import { firstDayOf } from '../Gm_Events_MCS/eventTimes';
import styles from './DateTile.module.css';

/** The first day of the event, to be seen at a glance. The text beside it has the full date. */
export function DateTile({ event }: { event: Event }) {
  const { day, month } = firstDayOf(event);
  return (
    <span className={styles.tile}>
      <strong>{day}</strong>
      {month}
    </span>
  );
}
