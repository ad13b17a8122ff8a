import type { ReactNode } from 'react';
import styles from './Card.module.css';

interface CardProps {
  /** Set it to `false` for rows, which have their own padding. */
  isPadded?: boolean;
  children: ReactNode;
}

export function Card({ isPadded = true, children }: CardProps) {
  return <div className={isPadded ? `${styles.card} ${styles.padded}` : styles.card}>{children}</div>;
}
