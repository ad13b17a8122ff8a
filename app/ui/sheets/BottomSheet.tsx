import { X } from 'lucide-react';
import { type MouseEvent, type ReactNode, useId, useRef } from 'react';
import { IconButton } from '../buttons/IconButton';
import { SkipToFoot } from '../buttons/SkipToFoot';
import styles from './BottomSheet.module.css';
import { useModal } from './useModal';

interface BottomSheetProps {
  title: ReactNode;
  /** The face of the member that the sheet is about, before the title. */
  picture?: ReactNode;
  /** A smaller line under the title. */
  detail?: string;
  /** Takes the height that there is, however little stands in it. */
  isTall?: boolean;
  /** Stays in sight at the sheet's foot while the rest scrolls. */
  footer?: ReactNode;
  /** The close button, a tap beside the sheet and the back key ask for this. */
  onClose(): void;
  children: ReactNode;
}

/** Lies over the lower part of the screen, which cannot be used until the sheet is gone. */
export function BottomSheet({ title, picture, detail, isTall, footer, onClose, children }: BottomSheetProps) {
  const modal = useModal(onClose);
  const titleId = useId();
  const pressed = useRef<EventTarget>(null);

  /** A finger that slips off the sheet, or off which the sheet moves, does not want to close it. */
  function tapped({ target, currentTarget }: MouseEvent): void {
    if (target === currentTarget && pressed.current === currentTarget) onClose();
  }

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard's way to close it is the Escape key, which cancels
    <dialog
      {...modal}
      className={isTall ? `${styles.sheet} ${styles.tall}` : styles.sheet}
      aria-labelledby={titleId}
      onPointerDown={({ target }) => {
        pressed.current = target;
      }}
      onClick={tapped}
    >
      <div className={styles.content}>
        <div className={styles.header}>
          {picture}
          <div className={styles.titles}>
            <h2 id={titleId} dir="auto">
              {title}
            </h2>
            {detail && <p>{detail}</p>}
          </div>
          <IconButton Icon={X} label="Close" look="grey" onClick={onClose} />
          {footer && <SkipToFoot />}
        </div>
        <div className={styles.body}>{children}</div>
        {footer && (
          <div data-foot className={styles.footer}>
            {footer}
          </div>
        )}
      </div>
    </dialog>
  );
}
