import { ArrowLeft } from 'lucide-react';
import { IconButton } from '../../ui/buttons/IconButton';
import { OfflineBar } from '../../ui/frames/OfflineBar';
import styles from './BackHeader.module.css';

interface BackHeaderProps {
  title?: string;
  BackEvent(): void;
}

/** The header of a full-screen page. */
export function BackHeader({ title, BackEvent }: BackHeaderProps) {
  return (
    <header className={title ? `${styles.header} ${styles.titled}` : styles.header}>
      <div className={styles.bar}>
        <IconButton Icon={ArrowLeft} label="Back" onClick={BackEvent} />
        {title && <h1>{title}</h1>}
      </div>
      <OfflineBar />
    </header>
  );
}
