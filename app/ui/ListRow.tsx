import type { ReactNode } from 'react';
import styles from './ListRow.module.css';

interface ListRowProps {
  picture?: ReactNode;
  title: string;
  detail?: string;
  onClick?(): void;
  /** A button of its own at the row's end. */
  action?: ReactNode;
}

export function ListRow({ picture, title, detail, onClick, action }: ListRowProps) {
  const subject = (
    <>
      {picture}
      <span className={styles.texts}>
        <span className={styles.title}>{title}</span>
        {detail && <span className={styles.detail}>{detail}</span>}
      </span>
    </>
  );
  return (
    <li className={styles.row}>
      {onClick ? (
        <button type="button" className={styles.subject} onClick={onClick}>
          {subject}
        </button>
      ) : (
        <div className={styles.subject}>{subject}</div>
      )}
      {action && <div className={styles.action}>{action}</div>}
    </li>
  );
}
