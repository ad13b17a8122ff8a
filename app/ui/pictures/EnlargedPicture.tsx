import { ImageViewer } from 'antd-mobile';
import { X } from 'lucide-react';
import type { ReactNode, Ref } from 'react';
import { IconButton } from '../buttons/IconButton';
import { useModal } from '../sheets/useModal';
import styles from './EnlargedPicture.module.css';
import { DrawnPicture } from './Picture';

interface DarkRoomProps {
  /** A description of the picture, for screen readers. */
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

interface PictureInDarkProps {
  picture: string;
  description?: string;
  /** Passed on from the `ImageViewer`. */
  ref?: Ref<HTMLImageElement>;
}

/** A picture for the `ImageViewer`. If it can't be loaded, it says so, and appears once it can. */
export const PictureInDark = (props: PictureInDarkProps) => (
  <DrawnPicture {...props} otherwise={<p className={styles.missing}>This picture hasn't loaded yet.</p>} />
);

/** A full-screen picture. Pinch to zoom, tap to close. */
export const EnlargedPicture = ({ picture, onClose }: { picture: string; onClose(): void }) => (
  <DarkRoom label="Enlarged picture" onClose={onClose}>
    <ImageViewer visible image={picture} imageRender={(_, { ref }) => <PictureInDark ref={ref} picture={picture} />} onClose={onClose} getContainer={null} />
  </DarkRoom>
);
