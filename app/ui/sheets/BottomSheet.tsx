import { X } from 'lucide-react';
import { type ReactNode, useId } from 'react';
import { IconButton } from '../buttons/IconButton';
import { SkipToFoot } from '../buttons/SkipToFoot';
import styles from './BottomSheet.module.css';
import { useModal, useTapBeside } from './useModal';

interface BottomSheetProps {
  title: ReactNode;
  /** The portrait of the member that the sheet is about, before the title. */
  picture?: ReactNode;
  /** A smaller line under the title. */
  detail?: string;
  /** The id of the text that screen readers read out after the title. By default, that is the detail. */
  describedBy?: string;
  /** Uses the full height, even if there is little in it. */
  isTall?: boolean;
  /** Stays visible at the bottom while the rest scrolls. */
  footer?: ReactNode;
  /** Called by the close button, a tap beside the sheet and the back key. */
  onClose(): void;
  children: ReactNode;
}

/** Covers the lower part of the screen, and blocks the rest until it is closed. */
export function BottomSheet({ title, picture, detail, describedBy, isTall, footer, onClose, children }: BottomSheetProps) {
  const modal = useModal(onClose);
  const titleId = useId();
  const detailId = useId();
  const tapBeside = useTapBeside(onClose);
  return (
    <dialog
      {...modal}
      {...tapBeside}
      className={isTall ? `${styles.sheet} ${styles.tall}` : styles.sheet}
      aria-labelledby={titleId}
      aria-describedby={describedBy ?? (detail && detailId)}
    >
      <div className={styles.content}>
        <div className={styles.header}>
          {picture}
          <div className={styles.titles}>
            <h2 id={titleId} dir="auto">
              {title}
            </h2>
            {detail && <p id={detailId}>{detail}</p>}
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
