import type { ReactNode } from 'react';
import styles from './Card.module.css';

interface CardProps {
  /** Off for a card of rows, which bring their own space. */
  isPadded?: boolean;
  children: ReactNode;
}

export function Card({ isPadded = true, children }: CardProps) {
  return <div className={isPadded ? `${styles.card} ${styles.padded}` : styles.card}>{children}</div>;
}
