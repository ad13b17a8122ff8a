import { ChevronRight, type LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import { Spinner } from '../buttons/Spinner';
import { busyState, type Tap, useTap } from '../buttons/useTap';
import styles from '../frames/ControlRow.module.css';

interface LinkRowProps {
  Icon: LucideIcon;
  title: string;
  detail?: ReactNode;
  /** Its icon stands alone, as those of switches do beside it. */
  isBare?: boolean;
  onClick: Tap;
}

/** Leads somewhere else, in a list: to a screen, or to another app of the phone. */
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
