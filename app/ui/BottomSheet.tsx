import { X } from 'lucide-react';
import { type MouseEvent, type ReactNode, useEffectEvent, useId, useLayoutEffect, useRef } from 'react';
import { onAndroidBackKey } from '../platform/backKey';
import styles from './BottomSheet.module.css';

interface BottomSheetProps {
  title: string;
  /** The close button, a tap beside the sheet and the back key ask for this. */
  onClose(): void;
  children: ReactNode;
}

/** Lies over the lower part of the screen, which cannot be used until the sheet is gone. */
export function BottomSheet({ title, onClose, children }: BottomSheetProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  const titleId = useId();
  const pressedBack = useEffectEvent(() => onClose());

  useLayoutEffect(() => {
    const sheet = dialog.current!;
    sheet.showModal();
    const stopListening = onAndroidBackKey(() => pressedBack());
    return () => {
      stopListening();
      // Gives the focus back to where it came from.
      sheet.close();
    };
  }, []);

  const cancelled = (event: { preventDefault(): void }) => {
    event.preventDefault();
    onClose();
  };
  const tapped = ({ target, currentTarget }: MouseEvent) => target === currentTarget && onClose();

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard's way to close it is the Escape key, which cancels
    <dialog ref={dialog} className={styles.sheet} aria-labelledby={titleId} onCancel={cancelled} onClick={tapped}>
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
