import { ImageViewer } from 'antd-mobile';
import { X } from 'lucide-react';
import { IconButton } from '../../ui/IconButton';
import { pictureAddress } from '../../ui/Picture';
import { useModal } from '../../ui/useModal';
import styles from './EnlargedPicture.module.css';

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
