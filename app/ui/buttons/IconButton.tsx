import type { LucideIcon } from 'lucide-react';
import styles from './IconButton.module.css';
import { Spinner } from './Spinner';
import { busyState, type Tap, useTap } from './useTap';

interface IconButtonProps {
  Icon: LucideIcon;
  /** What a tap does, for those who do not see the icon. */
  label: string;
  onClick?: Tap;
  /** `rose` invites, `grey` stands back. */
  look?: 'plain' | 'rose' | 'grey';
  size?: number;
  /** The icon itself shows at once what the tap does, so it stays while the server hears of it. */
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
