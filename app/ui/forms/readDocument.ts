import { readFile, scalePicture } from '../../platform/pictures';
import { attachment } from '../../runtime/records/sizes';

export interface ChosenDocument {
  FileName: string;
  Base64: string;
}

export const documentExtensions = ['.pdf', '.png', '.doc', '.docx', '.jpg', '.jpeg'];
const pictureName = /\.(jpe?g|png)$/i;
/** In bytes. Photos up to this size are scaled down until they are small enough to send. */
const largestPhotograph = 30 * 1024 * 1024;
/** In pixels: enough to read a document in a photo. */
const photographSide = 2000;

/** Returns the document, or a sentence that says why the file can't be used. */
export async function readDocument(file: File): Promise<ChosenDocument | string> {
  const { name: FileName, size } = file;
  if (!documentExtensions.some((extension) => FileName.toLowerCase().endsWith(extension))) {
    return `Invalid file format. Please select ${documentExtensions.join()}`;
  }
  if (!size) return 'This file is empty.';
  // Even a small photo is drawn again: the camera has noted in it where it was taken, and others can open the document.
  const isPhotograph = pictureName.test(FileName) && size <= largestPhotograph;
  const drawn = isPhotograph && (await scalePicture(file, attachment.most, photographSide).catch(() => ''));
  if (drawn) return { FileName: FileName.replace(pictureName, '.jpg'), Base64: drawn };
  return size <= attachment.most ? { FileName, Base64: await readFile(file) } : 'Maximum allowed file size is 2MB';
}
