import { ImageViewer } from 'antd-mobile';
import { X } from 'lucide-react';
import type { ReactNode } from 'react';
import { IconButton } from '../buttons/IconButton';
import { useModal } from '../sheets/useModal';
import styles from './EnlargedPicture.module.css';
import { DrawnPicture } from './Picture';

interface DarkRoomProps {
  /** What is shown, for screen readers. */
  label: string;
  onClose(): void;
  children: ReactNode;
}

/** A dark full-screen background for pictures. */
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

/** A full-screen picture. Pinch to zoom, tap to close. */
export const EnlargedPicture = ({ picture, onClose }: { picture: string; onClose(): void }) => (
  <DarkRoom label="Enlarged picture" onClose={onClose}>
    <ImageViewer visible image={picture} imageRender={(_, { ref }) => <DrawnPicture ref={ref} picture={picture} />} onClose={onClose} getContainer={null} />
  </DarkRoom>
);
