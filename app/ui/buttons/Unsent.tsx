import { RotateCcw, Trash2 } from 'lucide-react';
import styles from './Unsent.module.css';
import type { Tap } from './useTap';

interface UnsentProps {
  /** Why it couldn't be sent; empty while it is being sent. */
  Fault?: string;
  onRetry: Tap;
  /** Only for messages that won't be retried automatically. */
  onDelete?: Tap;
}

/** Why a message hasn't been sent, with buttons to retry or delete it. */
export function Unsent({ Fault, onRetry, onDelete }: UnsentProps) {
  if (!Fault) return null;
  return (
    <div className={styles.fault} role="alert">
      <span>{Fault}</span>
      <button type="button" onClick={onRetry}>
        <RotateCcw size={16} aria-hidden="true" /> Try again
      </button>
      {onDelete && (
        <button type="button" onClick={onDelete}>
          <Trash2 size={16} aria-hidden="true" /> Delete
        </button>
      )}
    </div>
  );
}
