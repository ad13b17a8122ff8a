import styles from './SectionHeader.module.css';

interface SectionHeaderProps {
  title: string;
  /** Opens the whole list. */
  onViewAll?(): void;
}

export function SectionHeader({ title, onViewAll }: SectionHeaderProps) {
  return (
    <div className={styles.header}>
      <h2>{title}</h2>
      {onViewAll && (
        <button type="button" className={styles.more} onClick={onViewAll} aria-label={`View all: ${title}`}>
          View all
        </button>
      )}
    </div>
  );
}
