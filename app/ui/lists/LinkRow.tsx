import { ChevronRight, type LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import { Spinner } from '../buttons/Spinner';
import { busyState, type Tap, useTap } from '../buttons/useTap';
import styles from '../frames/ControlRow.module.css';

interface LinkRowProps {
  Icon: LucideIcon;
  title: string;
  detail?: ReactNode;
  /** Shows the icon without a background, to match switches in the same list. */
  isBare?: boolean;
  onClick: Tap;
}

/** A row that leads to another screen or another app. */
export function LinkRow({ Icon, title, detail, isBare, onClick }: LinkRowProps) {
  const { isBusy, tap } = useTap(onClick);
  return (
    <li>
      <button type="button" className={styles.row} onClick={tap} {...busyState(isBusy)}>
        <span className={isBare ? styles.icon : styles.disc}>{isBusy ? <Spinner /> : <Icon size={22} aria-hidden="true" />}</span>
        <span className={styles.texts}>
          <span className={styles.title}>{title}</span>
          {detail && <span className={styles.detail}>{detail}</span>}
        </span>
        <ChevronRight className={styles.chevron} size={20} aria-hidden="true" />
      </button>
    </li>
  );
}
