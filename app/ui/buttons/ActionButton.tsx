import type { ReactNode } from 'react';
import styles from './ActionButton.module.css';
import { Spinner } from './Spinner';
import { busyState, type Tap, useTap } from './useTap';

interface ActionButtonProps {
  /** If it returns a promise, the button is busy until that resolves, and further taps do nothing. */
  onClick?: Tap;
  /**
   * For screens and sheets: `primary` is the main choice, `outline` an alternative, and `second` an alternative on the same line.
   * `loss` deletes something, and `plain` is only a text. The others are small, for rows: `solid` accepts and `quiet` declines.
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
