import { Clock } from 'lucide-react';
import styles from './Pending.module.css';

/** Replaces a button until the other person has answered. */
export const Pending = () => (
  <span className={styles.pending}>
    <Clock size={18} aria-hidden="true" />
    Pending
  </span>
);
