import { ArrowLeft } from 'lucide-react';
import { lazy, Suspense, useId, useState } from 'react';
import { cutPicture, type PictureArea } from '../../platform/cutPicture';
import { ActionButton } from '../buttons/ActionButton';
import { IconButton } from '../buttons/IconButton';
import { useModal } from '../sheets/useModal';
import styles from './Cropper.module.css';

const CropArea = lazy(() => import('./CropArea'));

export interface CropperProps {
  title: string;
  /** An upright picture as Base64 text, as returned by `scalePicture`. */
  picture: string;
  /** Width divided by height. */
  ratio?: number;
  /** Shows a circle as a guide, for profile pictures. The result is still square. */
  isRound?: boolean;
  /** Called with the cropped picture as Base64 text. */
  onDone(cropped: string): void | Promise<void>;
  onCancel(): void;
}

/** A full-screen page to crop a picture. */
export function Cropper({ title, picture, ratio = 1, isRound = false, onDone, onCancel }: CropperProps) {
  const titleId = useId();
  const [area, setArea] = useState<PictureArea>();
  return (
    <dialog {...useModal(onCancel)} data-unsaved className={styles.cropper} aria-labelledby={titleId}>
      <div className={styles.header}>
        <IconButton Icon={ArrowLeft} label="Back" onClick={onCancel} />
        <h2 id={titleId}>{title}</h2>
      </div>
      <p className={styles.hint}>Drag to move, pinch to zoom</p>
      <Suspense fallback={<div className={styles.area} />}>
        <CropArea picture={picture} ratio={ratio} isRound={isRound} onArea={setArea} />
      </Suspense>
      <div className={styles.answers}>
        <ActionButton look="outline" onClick={onCancel}>
          Cancel
        </ActionButton>
        <ActionButton isDisabled={!area} onClick={() => cutPicture(picture, area!).then(onDone)}>
          Done
        </ActionButton>
      </div>
    </dialog>
  );
}
