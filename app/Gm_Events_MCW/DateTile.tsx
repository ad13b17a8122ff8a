import type { Event } from '../Gm_Events_MCS/events';
import { firstDayOf } from '../Gm_Events_MCS/eventTimes';
import styles from './DateTile.module.css';

export function DateTile({ event }: { event: Event }) {
  const { day, month } = firstDayOf(event);
  return (
    <span className={styles.tile}>
      <strong>{day}</strong>
      {month}
    </span>
  );
}
