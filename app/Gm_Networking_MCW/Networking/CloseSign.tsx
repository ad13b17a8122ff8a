import { HeartHandshake } from 'lucide-react';
import styles from './CloseSign.module.css';

/** Marks members of the close network in lists that also contain others. */
export const CloseSign = ({ size = 24 }: { size?: number }) => (
  <HeartHandshake className={styles.sign} size={size} role="img" aria-label="In your close network" />
);
