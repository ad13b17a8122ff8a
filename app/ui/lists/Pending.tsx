import { Clock } from 'lucide-react';
import styles from './Pending.module.css';

/** Stands in the button's place until the other side has answered. */
export const Pending = () => (
  <span className={styles.pending}>
    <Clock size={18} aria-hidden="true" />
    Pending
  </span>
);
