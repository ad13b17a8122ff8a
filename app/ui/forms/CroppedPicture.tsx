import { type ReactNode, useState } from 'react';
import { pickFile, scalePicture } from '../../platform/pictures';
import { showFeedback } from '../../runtime/screens/feedback';
import { Cropper, type CropperProps } from '../pictures/Cropper';
import type { Hold } from './useForm';

interface CroppedPictureProps extends Pick<CropperProps, 'title' | 'ratio' | 'isRound' | 'onDone'> {
  hold: Hold;
  /** Renders the button that opens the phone's file chooser. */
  children(choose: () => Promise<void>): ReactNode;
}

/** Larger than the picture that is sent in the end, so that the part that is cut out is still sharp. */
const uncropped = { maxBytes: 2 * 1024 * 1024, longestSide: 1600 };

/** Lets a member choose a picture from the phone and crop it. */
export function CroppedPicture({ hold, onDone, children, ...cropper }: CroppedPictureProps) {
  const [chosen, setChosen] = useState('');

  async function choose(): Promise<void> {
    const file = await pickFile();
    if (!file) return;
    const upright = await hold(scalePicture(file, uncropped.maxBytes, uncropped.longestSide)).catch(() => '');
    if (upright) setChosen(upright);
    else showFeedback('error', "We can't read this picture. Please choose another one.");
  }

  async function cropped(picture: string): Promise<void> {
    await onDone(picture);
    setChosen('');
  }

  return (
    <>
      {children(choose)}
      {chosen && <Cropper {...cropper} picture={chosen} onDone={cropped} onCancel={() => setChosen('')} />}
    </>
  );
}
