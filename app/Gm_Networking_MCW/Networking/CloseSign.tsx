import { HeartHandshake } from 'lucide-react';
import styles from './CloseSign.module.css';

/** Marks members of the close network where others stand beside them. */
export const CloseSign = ({ size = 24 }: { size?: number }) => (
  <HeartHandshake className={styles.sign} size={size} role="img" aria-label="In your close network" />
);
