import type { Ref } from 'react';
import { ActionButton } from '../buttons/ActionButton';
import type { Tap } from '../buttons/useTap';
import styles from './FormNotice.module.css';

interface FormNoticeProps {
  text: string;
  /** The text on the button. */
  action: string;
  onAction: Tap;
  isAlert?: boolean;
  ref?: Ref<HTMLDivElement>;
}

/** A notice above the fields of a form. */
export const FormNotice = ({ text, action, onAction, isAlert, ref }: FormNoticeProps) => (
  <div ref={ref} className={styles.notice} role={isAlert ? 'alert' : undefined}>
    <p>{text}</p>
    <ActionButton look="pill" onClick={onAction}>
      {action}
    </ActionButton>
  </div>
);
