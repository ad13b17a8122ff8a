import { ImageUp } from 'lucide-react';
import { largestPicture } from '../../Gm_Profile_MCS/largestPicture';
import { pickFile, scalePicture } from '../../platform/pictures';
import { showFeedback } from '../../runtime/feedback';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import styles from './GroupPictureField.module.css';

interface GroupPictureFieldProps {
  picture: string;
  /** Gets the new picture as Base64 text. */
  onChange(picture: string): void;
}

/** The group's picture, with the way to another one. */
export function GroupPictureField({ picture, onChange }: GroupPictureFieldProps) {
  async function choose(): Promise<void> {
    const file = await pickFile();
    if (!file) return;
    try {
      onChange(await scalePicture(file.content, largestPicture));
    } catch {
      showFeedback('error', 'This phone cannot read that picture. Please choose another one.');
    }
  }

  return (
    <div className={styles.field}>
      <Picture picture={picture} ratio="9 / 4" />
      <div className={styles.choose}>
        <IconButton Icon={ImageUp} label="Choose a picture" onClick={choose} />
      </div>
    </div>
  );
}
