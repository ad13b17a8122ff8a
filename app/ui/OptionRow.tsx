import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import styles from './OptionRow.module.css';
import { Spinner } from './Spinner';
import { busyState, type Tap, useTap } from './useTap';

interface OptionRowProps {
  Icon: LucideIcon;
  onClick: Tap;
  /** For what we would rather not see chosen, such as to block somebody. */
  isQuiet?: boolean;
  children: ReactNode;
}

/** One of the things to do in a sheet; a list holds them. */
export function OptionRow({ Icon, onClick, isQuiet, children }: OptionRowProps) {
  const { isBusy, tap } = useTap(onClick);
  return (
    <li>
      <button type="button" className={isQuiet ? `${styles.option} ${styles.quiet}` : styles.option} onClick={tap} {...busyState(isBusy)}>
        <span className={styles.icon}>{isBusy ? <Spinner /> : <Icon size={22} aria-hidden="true" />}</span>
        {children}
      </button>
    </li>
  );
}
