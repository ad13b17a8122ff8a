import { ImageUp } from 'lucide-react';
import { scalePicture } from '../../platform/pictures';
import { largestPicture } from '../../runtime/records/sizes';
import { showFeedback } from '../../runtime/screens/feedback';
import { IconButton } from '../../ui/buttons/IconButton';
import { CroppedPicture } from '../../ui/forms/CroppedPicture';
import type { Hold } from '../../ui/forms/useForm';
import { Picture } from '../../ui/pictures/Picture';
import { ReunionScene } from '../../ui/pictures/Scene';
import styles from './GroupPictureField.module.css';

interface GroupPictureFieldProps {
  picture: string;
  hold: Hold;
  /** Called with the new picture as Base64 text. */
  onChange(picture: string): void;
}

/** The group's picture, with a button to change it. */
export function GroupPictureField({ picture, hold, onChange }: GroupPictureFieldProps) {
  async function take(cropped: string): Promise<void> {
    onChange(await scalePicture(cropped, largestPicture));
    showFeedback('success', 'Added Successfully');
  }

  return (
    <div className={styles.field}>
      <Picture picture={picture} ratio="5 / 2" otherwise={<ReunionScene />} />
      <CroppedPicture title="Group picture" ratio={5 / 2} hold={hold} onDone={take}>
        {(choose) => (
          <div className={styles.choose}>
            <IconButton Icon={ImageUp} label="Choose a picture" onClick={choose} />
          </div>
        )}
      </CroppedPicture>
    </div>
  );
}
