import styles from './Count.module.css';

interface CountProps {
  of: number;
  /** What is counted, for those who do not see where the number stands. */
  what?: string;
}

/** How much waits behind a tab or an entry; nothing is shown for none. */
export function Count({ of, what }: CountProps) {
  if (!of) return null;
  return (
    <span className={styles.count}>
      {of > 99 ? '99+' : of}
      {what && <span className="visually-hidden"> {what}</span>}
    </span>
  );
}
