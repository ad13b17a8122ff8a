import { X } from 'lucide-react';
import type { ReactNode } from 'react';
import styles from './Chip.module.css';

interface ChipProps {
  picture?: ReactNode;
  /** What the remove button does, for screen readers. */
  label: string;
  onRemove(): void;
  children: ReactNode;
}

/** A chosen item with a remove button. Put it in a list. */
export function Chip({ picture, label, onRemove, children }: ChipProps) {
  return (
    <li className={styles.chip}>
      {picture}
      <span className={styles.text} dir="auto">
        {children}
      </span>
      <button type="button" className={styles.remove} onClick={onRemove} aria-label={label}>
        <X size={18} aria-hidden="true" />
      </button>
    </li>
  );
}
