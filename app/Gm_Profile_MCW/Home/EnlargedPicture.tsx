import { ImageViewer } from 'antd-mobile';
import { X } from 'lucide-react';
import { pictureAddress } from '../../ui/Picture';
import { useModal } from '../../ui/useModal';
import styles from './EnlargedPicture.module.css';

/** The picture alone on the screen, to be drawn closer with two fingers. A tap closes it. */
export function EnlargedPicture({ picture, onClose }: { picture: string; onClose(): void }) {
  return (
    <dialog {...useModal(onClose)} className={styles.dialog} aria-label="The picture, enlarged">
      <ImageViewer visible image={pictureAddress(picture)} onClose={onClose} getContainer={null} />
      <button type="button" className={styles.close} onClick={onClose} aria-label="Close">
        <X aria-hidden="true" />
      </button>
    </dialog>
  );
}
