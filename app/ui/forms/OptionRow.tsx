import { Check, type LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import { Spinner } from '../buttons/Spinner';
import { busyState, type Tap, useTap } from '../buttons/useTap';
import styles from './OptionRow.module.css';

interface OptionRowProps {
  Icon: LucideIcon;
  onClick: Tap;
  /** For options that shouldn't attract attention, such as blocking somebody. */
  isQuiet?: boolean;
  /** The current choice, if one of several can be chosen. */
  isChosen?: boolean;
  children: ReactNode;
}

/** One option in a sheet. Put it in a list. */
export function OptionRow({ Icon, onClick, isQuiet, isChosen, children }: OptionRowProps) {
  const { isBusy, tap } = useTap(onClick);
  return (
    <li>
      <button
        type="button"
        className={isQuiet ? `${styles.option} ${styles.quiet}` : styles.option}
        onClick={tap}
        aria-current={isChosen}
        {...busyState(isBusy)}
      >
        <span className={styles.icon}>{isBusy ? <Spinner /> : <Icon size={22} aria-hidden="true" />}</span>
        {children}
        {isChosen && <Check className={styles.chosen} size={20} aria-hidden="true" />}
      </button>
    </li>
  );
}
