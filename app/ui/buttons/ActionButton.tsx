import type { ReactNode } from 'react';
import styles from './ActionButton.module.css';
import { Spinner } from './Spinner';
import { busyState, type Tap, useTap } from './useTap';

interface ActionButtonProps {
  /** Until its promise resolves, the button shows that it is busy, and further taps do nothing. */
  onClick?: Tap;
  /**
   * The first five are large buttons: `second` is the less likely choice beside the main one, `loss` removes something. The others
   * are small, for rows: `solid` is the answer we hope for, `quiet` the other one.
   */
  look?: 'primary' | 'second' | 'outline' | 'loss' | 'plain' | 'pill' | 'solid' | 'quiet';
  type?: 'button' | 'submit';
  isBusy?: boolean;
  isDisabled?: boolean;
  label?: string;
  children: ReactNode;
}

const smallLooks = ['pill', 'solid', 'quiet'];

export function ActionButton({ onClick, look = 'primary', type = 'button', isBusy, isDisabled, label, children }: ActionButtonProps) {
  const work = useTap(onClick);
  const isWaiting = isBusy ?? work.isBusy;
  return (
    <button
      type={type}
      className={`${styles.button} ${smallLooks.includes(look) ? styles.small : ''} ${styles[look]}`}
      disabled={isDisabled}
      onClick={() => !isWaiting && work.tap()}
      aria-label={label}
      {...busyState(isWaiting)}
    >
      <span className={styles.text}>{children}</span>
      {isWaiting && <Spinner />}
    </button>
  );
}
