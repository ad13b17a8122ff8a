import { ImageViewer } from 'antd-mobile';
import { X } from 'lucide-react';
import type { ReactNode } from 'react';
import { IconButton } from '../buttons/IconButton';
import { useModal } from '../sheets/useModal';
import styles from './EnlargedPicture.module.css';
import { DrawnPicture } from './Picture';

interface DarkRoomProps {
  /** What is shown, for those who do not see it. */
  label: string;
  onClose(): void;
  children: ReactNode;
}

/** Pictures have the screen to themselves. */
export function DarkRoom({ label, onClose, children }: DarkRoomProps) {
  return (
    <dialog {...useModal(onClose)} className={styles.dialog} aria-label={label}>
      {children}
      <div className={styles.close}>
        <IconButton Icon={X} label="Close" onClick={onClose} />
      </div>
    </dialog>
  );
}

/** A picture to be drawn closer with two fingers. A tap closes it. */
export const EnlargedPicture = ({ picture, onClose }: { picture: string; onClose(): void }) => (
  <DarkRoom label="The picture, enlarged" onClose={onClose}>
    <ImageViewer visible image={picture} imageRender={(_, { ref }) => <DrawnPicture ref={ref} picture={picture} />} onClose={onClose} getContainer={null} />
  </DarkRoom>
);
