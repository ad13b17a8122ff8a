import { ImageUp } from 'lucide-react';
import { useState } from 'react';
import { pickFile, scalePicture } from '../../platform/pictures';
import { largestPicture } from '../../runtime/records/sizes';
import { showFeedback } from '../../runtime/screens/feedback';
import { Cropper } from '../../ui/Cropper';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import styles from './GroupPictureField.module.css';

interface GroupPictureFieldProps {
  picture: string;
  /** Gets the new picture as Base64 text. */
  onChange(picture: string): void;
}

/** While it is being cropped, a photograph is larger than what is sent of it in the end. */
const uncropped = { mostBytes: 2 * 1024 * 1024, longestSide: 1600 };

/** The group's picture, with the way to another one. */
export function GroupPictureField({ picture, onChange }: GroupPictureFieldProps) {
  const [chosen, setChosen] = useState('');

  async function choose(): Promise<void> {
    const file = await pickFile();
    if (!file) return;
    const upright = await scalePicture(file.content, uncropped.mostBytes, uncropped.longestSide).catch(() => '');
    if (upright) setChosen(upright);
    else showFeedback('error', 'We cannot read this picture. Please choose another one.');
  }

  async function cropDone(cropped: string): Promise<void> {
    onChange(await scalePicture(cropped, largestPicture));
    setChosen('');
  }

  return (
    <div className={styles.field}>
      <Picture picture={picture} ratio="5 / 2" />
      <div className={styles.choose}>
        <IconButton Icon={ImageUp} label="Choose a picture" onClick={choose} />
      </div>
      {chosen && <Cropper title="Group picture" picture={chosen} ratio={5 / 2} onDone={cropDone} onCancel={() => setChosen('')} />}
    </div>
  );
}
