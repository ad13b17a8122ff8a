import type { Ref } from 'react';
import { ActionButton } from '../buttons/ActionButton';
import type { Tap } from '../buttons/useTap';
import styles from './FormNotice.module.css';

interface FormNoticeProps {
  text: string;
  /** What can be done about it. */
  action: string;
  onAction: Tap;
  isAlert?: boolean;
  ref?: Ref<HTMLDivElement>;
}

/** What there is to know about a form before it is filled in. */
export const FormNotice = ({ text, action, onAction, isAlert, ref }: FormNoticeProps) => (
  <div ref={ref} className={styles.notice} role={isAlert ? 'alert' : undefined}>
    <p>{text}</p>
    <ActionButton look="pill" onClick={onAction}>
      {action}
    </ActionButton>
  </div>
);
