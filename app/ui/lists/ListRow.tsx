import type { ReactNode } from 'react';
import styles from './ListRow.module.css';

interface ListRowProps {
  picture?: ReactNode;
  /** A text, or one in which searched letters stand out. */
  title: ReactNode;
  detail?: ReactNode;
  /** For a tap anywhere on the row but on its other controls. */
  onClick?(): void;
  /** A button of its own at the row's end. */
  action?: ReactNode;
  /** What stands under the texts, such as chips or answers. */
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
