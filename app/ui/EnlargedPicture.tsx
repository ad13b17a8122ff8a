import { ImageViewer } from 'antd-mobile';
import { X } from 'lucide-react';
import styles from './EnlargedPicture.module.css';
import { IconButton } from './IconButton';
import { pictureAddress } from './Picture';
import { useModal } from './useModal';

/** The picture alone on the screen, to be drawn closer with two fingers. A tap closes it. */
export function EnlargedPicture({ picture, onClose }: { picture: string; onClose(): void }) {
  return (
    <dialog {...useModal(onClose)} className={styles.dialog} aria-label="The picture, enlarged">
      <ImageViewer visible image={pictureAddress(picture)} onClose={onClose} getContainer={null} />
      <div className={styles.close}>
        <IconButton Icon={X} label="Close" onClick={onClose} />
      </div>
    </dialog>
  );
}
