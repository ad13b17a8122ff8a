import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { largestPicture } from '../app/Gm_Profile_MCS/largestPicture';
import { isPicture } from './fileTypes';
import { storePicture } from './pictures';

/** What the operator can put right. */
export class Mistake extends Error {}

/** npm runs commands in the project's folder, wherever the operator is. */
const folder = process.env.INIT_CWD ?? '';

function read(file: string): Buffer {
  try {
    return readFileSync(resolve(folder, file));
  } catch {
    throw new Mistake(`The file ${file} cannot be read.`);
  }
}

export const readText = (file: string) => read(file).toString().trim();

/** Gives the id of the stored picture; 0 where no file is named. */
export function addPicture(file = ''): number {
  if (!file) return 0;
  const content = read(file);
  if (!isPicture(content)) throw new Mistake(`${file} is no picture: it must be .png, .jpg or .jpeg.`);
  if (content.length > largestPicture) throw new Mistake(`${file} is too large: a picture may have ${largestPicture / 1024} kB.`);
  return storePicture(content.toString('base64'));
}
