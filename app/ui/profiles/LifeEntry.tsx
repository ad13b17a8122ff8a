/*
 * Draws one entry of a profile as a list item: a mark, a bold title and, if given, a detail.
 * Whether `onClick` is passed decides if the entry is a button or a plain box.
 */
import { ChevronRight, type LucideIcon } from 'lucide-react';
import { Picture } from '../pictures/Picture';
import styles from './LifeEntry.module.css';

interface LifeEntryProps {
  Icon: LucideIcon;
  /** A school's badge, shown instead of the icon. */
  badge?: string;
  title: string;
  detail?: string;
  onClick?(): void;
}

/** A school, course or job on a profile. Put it in a list. */
export function LifeEntry({ Icon, badge = '', title, detail, onClick }: LifeEntryProps) {
  // Built once, so that both forms below show the same. It holds only spans and other inline
  // elements, because a button may not contain blocks such as `div` or `p`.
  const content = (
    <>
      <span className={styles.mark}>
        <Picture
          picture={badge}
          ratio="1"
          otherwise={
            <span className={styles.icon}>
              <Icon size={20} aria-hidden="true" />
            </span>
          }
        />
      </span>
      <span className={styles.texts}>
        <strong dir="auto">{title}</strong>
        {detail && <span dir="auto">{detail}</span>}
      </span>
    </>
  );
  return (
    <li>
      {onClick ? (
        <button type="button" className={styles.entry} onClick={onClick}>
          {content}
          <ChevronRight className={styles.way} size={20} aria-hidden="true" />
        </button>
      ) : (
        <div className={styles.entry}>{content}</div>
      )}
    </li>
  );
}
