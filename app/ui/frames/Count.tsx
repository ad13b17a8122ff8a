import styles from './Count.module.css';

interface CountProps {
  of: number;
  /** The counted things, for screen readers. */
  what?: string;
}

/** A small number beside a tab or menu entry. Hidden if it is 0. */
export function Count({ of, what }: CountProps) {
  if (!of) return null;
  return (
    <span className={styles.count}>
      {of > 99 ? '99+' : of}
      {what && <span className="visually-hidden"> {what}</span>}
    </span>
  );
}
