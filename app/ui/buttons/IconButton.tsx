import type { LucideIcon } from 'lucide-react';
import styles from './IconButton.module.css';
import { Spinner } from './Spinner';
import { busyState, type Tap, useTap } from './useTap';

interface IconButtonProps {
  Icon: LucideIcon;
  /** What the button does, for screen readers. */
  label: string;
  onClick?: Tap;
  /** `rose` stands out, `grey` stays in the background. */
  look?: 'plain' | 'rose' | 'grey';
  size?: number;
  /** Shows no spinner, because the effect of the tap is visible at once. */
  isInstant?: boolean;
}

export function IconButton({ Icon, label, onClick, look = 'plain', size = 24, isInstant }: IconButtonProps) {
  const { isBusy, tap } = useTap(onClick);
  return (
    <button type="button" className={`${styles.button} ${styles[look]}`} onClick={tap} aria-label={label} {...busyState(isBusy)}>
      {isBusy && !isInstant ? <Spinner /> : <Icon size={size} aria-hidden="true" />}
    </button>
  );
}
