import { readdirSync, readFileSync } from 'node:fs';
import { extname, join, resolve } from 'node:path';
import sharp from 'sharp';
import { largestPicture } from '../app/runtime/records/sizes';
import { isPicture } from './fileTypes';
import { Mistake } from './mistakes';
import { storePicture } from './pictures';

/** npm runs commands in the project's folder, wherever the operator is. */
export const pathOf = (file: string) => resolve(process.env.INIT_CWD ?? '', file);

function read(file: string): Buffer {
  try {
    return readFileSync(pathOf(file));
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

const photographs = ['.jpg', '.jpeg', '.png', '.webp'];
const byName = new Intl.Collator('en', { numeric: true });

/** The photographs in a folder, in the order of their names. */
export function photographsIn(directory: string): string[] {
  try {
    const names = readdirSync(pathOf(directory)).filter((name) => photographs.includes(extname(name).toLowerCase()));
    if (names.length) return names.sort(byName.compare).map((name) => join(directory, name));
  } catch {}
  throw new Mistake(`There are no pictures in the folder ${directory}: they must be ${photographs.join(', ')}.`);
}

/** In pixels: enough for a phone's screen, and for a look closer. */
const longestSide = 1280;

/** A photograph as it comes from a camera, made smaller, upright, and without what the camera wrote into it, such as the place. Base64 text. */
export async function scaledPhotograph(file: string): Promise<string> {
  try {
    const size = { width: longestSide, height: longestSide, fit: 'inside', withoutEnlargement: true } as const;
    const scaled = await sharp(read(file)).autoOrient().resize(size).flatten({ background: '#ffffff' }).jpeg({ quality: 78 }).toBuffer();
    return scaled.toString('base64');
  } catch (error) {
    throw error instanceof Mistake ? error : new Mistake(`${file} is no picture that can be read.`);
  }
}
