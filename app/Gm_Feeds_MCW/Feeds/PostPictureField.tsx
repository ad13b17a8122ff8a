import { ImagePlus, ImageUp, X } from 'lucide-react';
import { PostCreatePostRequest } from '../../Gm_Feeds_IS/posts';
import { pickFile, readFile, scalePicture } from '../../platform/pictures';
import { largestPicture } from '../../runtime/records/sizes';
import { showFeedback } from '../../runtime/screens/feedback';
import { announce } from '../../runtime/screens/voice';
import { IconButton } from '../../ui/buttons/IconButton';
import { Spinner } from '../../ui/buttons/Spinner';
import { busyState, useTap } from '../../ui/buttons/useTap';
import type { Hold } from '../../ui/forms/useForm';
import { Picture } from '../../ui/pictures/Picture';
import styles from './PostPictureField.module.css';

interface PostPictureFieldProps {
  /** Base64 text; empty if there is no picture. */
  picture: string;
  FileName: string;
  hold: Hold;
  onChange(picture: { Attchmntbase64: string; Filename: string }): void;
}

/** How the Base64 text of each file type begins. */
const starts = { jpeg: '/9j/', png: 'iVBO', gif: 'R0lG' };
/** In pixels: sharp at the full width of a phone. */
const longestSide = 1080;

/** The picture of a new post, with buttons to change or remove it. */
export function PostPictureField({ picture, FileName, hold, onChange }: PostPictureFieldProps) {
  const { isBusy, tap } = useTap(FeedsUploadOnChange);

  async function FeedsUploadOnChange(): Promise<void> {
    const file = await pickFile();
    if (file) await hold(take(file));
  }

  const remove = () => onChange({ Attchmntbase64: '', Filename: '' });

  /** Also removes the picture before: the member no longer wants it. */
  function refuse(why: string): void {
    remove();
    showFeedback('warning', why);
  }

  async function take(file: File): Promise<void> {
    const start = await readFile(file.slice(0, 3));
    const isPhotograph = [starts.jpeg, starts.png].includes(start);
    if (file.size > PostCreatePostRequest.fields.Attchmntbase64.most && !isPhotograph) return refuse('Maximum allowed file size is 2MB');
    const scaled = await scalePicture(file, largestPicture, longestSide).catch(() => '');
    if (!scaled) return refuse("We can't read this picture. Please choose another one.");
    // Scaling a GIF would lose its animation.
    onChange({ Attchmntbase64: start === starts.gif ? await readFile(file) : scaled, Filename: file.name });
    void announce(`Chosen: ${file.name}`);
  }

  const chooser = (Icon: typeof ImageUp, label: string) => (
    <button type="button" className={styles.choose} onClick={tap} {...busyState(isBusy)}>
      {isBusy ? <Spinner /> : <Icon size={22} aria-hidden="true" />} {label}
    </button>
  );
  if (!picture) return chooser(ImagePlus, 'Add a picture');
  return (
    <div className={styles.field}>
      <div className={styles.picture}>
        <Picture picture={picture} ratio="4 / 3" />
      </div>
      <div className={styles.texts}>
        <div className={styles.name}>
          <p>{FileName}</p>
          <IconButton Icon={X} size={20} label="Remove the picture" onClick={remove} />
        </div>
        {chooser(ImageUp, 'Change the picture')}
      </div>
    </div>
  );
}
