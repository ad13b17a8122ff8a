import { Button } from 'antd-mobile';
import type { ReactNode } from 'react';
import styles from './ActionButton.module.css';

interface ActionButtonProps {
  /** While the work that it starts is under way the button is busy, and a second tap does nothing. */
  onClick?(): void | Promise<void>;
  look?: 'primary' | 'outline' | 'plain' | 'pill';
  type?: 'button' | 'submit';
  isBusy?: boolean;
  isDisabled?: boolean;
  label?: string;
  children: ReactNode;
}

export function ActionButton({ onClick, look = 'primary', type = 'button', isBusy, isDisabled, label, children }: ActionButtonProps) {
  return (
    <Button
      className={`${styles.button} ${styles[look]}`}
      type={type}
      block={look !== 'pill' && look !== 'plain'}
      loading={isBusy ?? 'auto'}
      disabled={isDisabled}
      onClick={() => onClick?.()}
      aria-label={label}
    >
      {children}
    </Button>
  );
}
