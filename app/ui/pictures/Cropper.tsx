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
  /** Base64 text of an upright picture, as `scalePicture` gives it. */
  picture: string;
  /** Width to height. */
  ratio?: number;
  /** Shows the circle in which the picture will stand; what is cut out is its square. */
  isRound?: boolean;
  /** Gets the part that was chosen, as Base64 text. */
  onDone(cropped: string): void | Promise<void>;
  onCancel(): void;
}

/** Has the screen to itself while a finger moves a picture and changes its size. */
export function Cropper({ title, picture, ratio = 1, isRound = false, onDone, onCancel }: CropperProps) {
  const titleId = useId();
  const [area, setArea] = useState<PictureArea>();
  return (
    <dialog {...useModal(onCancel)} className={styles.cropper} aria-labelledby={titleId}>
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
