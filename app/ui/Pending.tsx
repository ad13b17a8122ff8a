import { Clock } from 'lucide-react';
import styles from './Pending.module.css';

/** Stands in the button's place until the other side has answered. In a row that has other controls, the clock alone says it. */
export function Pending({ isClockOnly }: { isClockOnly?: boolean }) {
  return (
    <span className={styles.pending}>
      <Clock size={isClockOnly ? 20 : 18} aria-hidden="true" />
      <span className={isClockOnly ? 'visually-hidden' : undefined}>Pending</span>
    </span>
  );
}
