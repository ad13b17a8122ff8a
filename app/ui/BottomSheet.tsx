import { X } from 'lucide-react';
import { type MouseEvent, type ReactNode, useId } from 'react';
import styles from './BottomSheet.module.css';
import { useModal } from './useModal';

interface BottomSheetProps {
  title: string;
  /** The close button, a tap beside the sheet and the back key ask for this. */
  onClose(): void;
  children: ReactNode;
}

/** Lies over the lower part of the screen, which cannot be used until the sheet is gone. */
export function BottomSheet({ title, onClose, children }: BottomSheetProps) {
  const modal = useModal(onClose);
  const titleId = useId();
  const tapped = ({ target, currentTarget }: MouseEvent) => target === currentTarget && onClose();

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard's way to close it is the Escape key, which cancels
    <dialog {...modal} className={styles.sheet} aria-labelledby={titleId} onClick={tapped}>
      <div className={styles.content}>
        <div className={styles.header}>
          <h2 id={titleId}>{title}</h2>
          <button type="button" className={styles.close} onClick={onClose} aria-label="Close">
            <X aria-hidden="true" />
          </button>
        </div>
        {children}
      </div>
    </dialog>
  );
}
