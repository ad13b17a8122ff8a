import type { LucideIcon } from 'lucide-react';
import styles from './ChoiceTile.module.css';

interface ChoiceTileProps {
  Icon: LucideIcon;
  title: string;
  detail: string;
  isChosen: boolean;
  onClick(): void;
}

/** One of two options, as a large tile. */
export function ChoiceTile({ Icon, title, detail, isChosen, onClick }: ChoiceTileProps) {
  return (
    <button type="button" className={styles.tile} aria-pressed={isChosen} onClick={onClick}>
      <span className={styles.title}>
        <Icon size={20} aria-hidden="true" />
        {title}
      </span>
      <span className={styles.detail}>{detail}</span>
    </button>
  );
}
