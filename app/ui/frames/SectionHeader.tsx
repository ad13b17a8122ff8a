import type { ReactNode } from 'react';
import styles from './SectionHeader.module.css';

interface SectionHeaderProps {
  title: string;
  /** Opens the whole list. */
  onViewAll?(): void;
  /** A button beside the title. */
  action?: ReactNode;
}

export function SectionHeader({ title, onViewAll, action }: SectionHeaderProps) {
  return (
    <div className={styles.header}>
      <h2>{title}</h2>
      {action}
      {onViewAll && (
        <button type="button" className={styles.more} onClick={onViewAll} aria-label={`View all: ${title}`}>
          View all
        </button>
      )}
    </div>
  );
}
