import { X } from 'lucide-react';
import type { ReactNode } from 'react';
import styles from './Chip.module.css';

interface ChipProps {
  picture?: ReactNode;
  /** What a tap on the cross does, for those who do not see it. */
  label: string;
  onRemove(): void;
  children: ReactNode;
}

/** One of those that are chosen; a list holds them. */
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
