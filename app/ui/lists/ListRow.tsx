import type { ReactNode } from 'react';
import styles from './ListRow.module.css';

interface ListRowProps {
  picture?: ReactNode;
  /** A text, possibly with highlighted matches. */
  title: ReactNode;
  detail?: ReactNode;
  /** Called by a tap anywhere on the row, except on its other buttons. */
  onClick?(): void;
  /** A button at the end of the row. */
  action?: ReactNode;
  /** Shown under the texts, such as chips or answer buttons. */
  children?: ReactNode;
}

export function ListRow({ picture, title, detail, onClick, action, children }: ListRowProps) {
  const texts = (
    <>
      <span className={styles.title} dir="auto">
        {title}
      </span>
      {detail && (
        <span className={styles.detail} dir="auto">
          {detail}
        </span>
      )}
    </>
  );
  return (
    <li className={children ? `${styles.row} ${styles.tall}` : styles.row}>
      <div className={styles.subject}>
        {picture}
        <div className={styles.texts}>
          {onClick ? (
            <button type="button" className={styles.opener} onClick={onClick}>
              {texts}
            </button>
          ) : (
            texts
          )}
          {children && <div className={styles.more}>{children}</div>}
        </div>
      </div>
      {action && <div className={styles.action}>{action}</div>}
    </li>
  );
}
