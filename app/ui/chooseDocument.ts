import { pickFile, scalePicture } from '../platform/pictures';
import { attachment } from '../runtime/records/sizes';

export interface ChosenDocument {
  FileName: string;
  Base64: string;
}

const extensions = ['.pdf', '.png', '.doc', '.docx', '.jpg', '.jpeg'];
const pictureName = /\.(jpe?g|png)$/i;
/** Phones take photographs of many megabytes. They become smaller, and stay readable. */
const largestPhotograph = 30 * 1024 * 1024;
const photographSide = 2000;

/** Opens the phone's chooser; call it in the tap itself. Gives a sentence where the file cannot be taken, and nothing when none was chosen. */
export async function chooseDocument(): Promise<ChosenDocument | string | undefined> {
  const file = await pickFile(extensions.join(), largestPhotograph);
  if (!file) return undefined;
  const { name: FileName, size, content } = file;
  if (!extensions.some((extension) => FileName.toLowerCase().endsWith(extension))) return `Invalid file format. Please select ${extensions.join()}`;
  if (!size) return 'This file is empty.';
  if (size <= attachment.most) return { FileName, Base64: content };
  const scaled = pictureName.test(FileName) && content && (await scalePicture(content, attachment.most, photographSide).catch(() => ''));
  return scaled ? { FileName: FileName.replace(pictureName, '.jpg'), Base64: scaled } : 'Maximum allowed file size is 2MB';
}
