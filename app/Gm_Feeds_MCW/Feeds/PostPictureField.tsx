import { ImagePlus, ImageUp, X } from 'lucide-react';
import { pickFile, scalePicture } from '../../platform/pictures';
import { showFeedback } from '../../runtime/screens/feedback';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import styles from './PostPictureField.module.css';

interface PostPictureFieldProps {
  /** Base64 text; empty while there is none. */
  picture: string;
  FileName: string;
  onChange(picture: string, FileName: string): void;
}

/** What phones take may be of any size, and becomes smaller. */
const startOfPhotograph = /^(\/9j\/|iVBORw)/;
const largestOther = 2_000_000;
const kept = { mostBytes: 2 * 1024 * 1024, longestSide: 1600 };

/** The picture of a new post, with the ways to another one and to none. */
export function PostPictureField({ picture, FileName, onChange }: PostPictureFieldProps) {
  async function FeedsUploadOnChange(): Promise<void> {
    const file = await pickFile();
    if (!file) return;
    if (file.size > largestOther && !startOfPhotograph.test(file.content)) return showFeedback('warning', 'Maximum allowed file size is 2MB');
    const scaled = await scalePicture(file.content, kept.mostBytes, kept.longestSide).catch(() => '');
    if (scaled) onChange(scaled, file.name);
    else showFeedback('warning', 'We cannot read this picture. Please choose another one.');
  }

  if (!picture) {
    return (
      <button type="button" className={styles.choose} onClick={FeedsUploadOnChange}>
        <ImagePlus size={22} aria-hidden="true" /> Add a picture
      </button>
    );
  }
  return (
    <div className={styles.field}>
      <div className={styles.picture}>
        <Picture picture={picture} ratio="4 / 3" />
      </div>
      <div className={styles.texts}>
        <div className={styles.name}>
          <p>{FileName}</p>
          <IconButton Icon={X} size={20} label="Remove the picture" onClick={() => onChange('', '')} />
        </div>
        <button type="button" className={styles.choose} onClick={FeedsUploadOnChange}>
          <ImageUp size={22} aria-hidden="true" /> Change the picture
        </button>
      </div>
    </div>
  );
}
