import { RotateCcw, Trash2 } from 'lucide-react';
import styles from './Unsent.module.css';
import type { Tap } from './useTap';

interface UnsentProps {
  /** Why it could not be sent; the empty text while it is on its way. */
  Fault?: string;
  onRetry: Tap;
  /** For what will not go out by itself. */
  onDelete?: Tap;
}

/** What there is to know and to do about a message that nobody has received. */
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
