import { CircleAlert, CircleCheck, Info, TriangleAlert, X } from 'lucide-react';
import type { Feedback } from '../../runtime/screens/feedback';
import styles from './MessageCard.module.css';

const icons = { info: Info, success: CircleCheck, warning: TriangleAlert, error: CircleAlert, hint: Info };

interface MessageCardProps extends Pick<Feedback, 'kind' | 'message'> {
  onClose(): void;
}

/** A short message over the screen. */
export function MessageCard({ kind, message, onClose }: MessageCardProps) {
  const Icon = icons[kind];
  return (
    <div className={`${styles.message} ${styles[kind]}`}>
      <Icon size={20} aria-hidden="true" />
      <p>{message}</p>
      <button type="button" onClick={onClose} aria-label="Close the message">
        <X size={18} aria-hidden="true" />
      </button>
    </div>
  );
}
