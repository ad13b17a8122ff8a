import { SlidersHorizontal } from 'lucide-react';
import styles from './Forum.module.css';

/** Says which posts are listed below. There is nothing to choose until the forum opens. */
export const Filter = () => (
  <p className={styles.filter}>
    <SlidersHorizontal size={20} aria-hidden="true" />
    All categories, all networks
  </p>
);
