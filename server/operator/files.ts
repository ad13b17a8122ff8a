import { readdirSync, readFileSync } from 'node:fs';
import { extname, join, resolve } from 'node:path';
import sharp from 'sharp';
import { storePicture } from '../files/pictures';
import { Mistake } from '../mistakes';
import { textOf } from '../textFile';

/** npm runs commands in the project's folder, wherever the operator is. */
export const pathOf = (file: string) => resolve(process.env.INIT_CWD ?? '', file);

function read(file: string): Buffer {
  try {
    return readFileSync(pathOf(file));
  } catch {
    throw new Mistake(`The file ${file} cannot be read.`);
  }
}

export function readText(file: string): string {
  const text = textOf(read(file), file).trim();
  if (!text) throw new Mistake(`There is nothing to read in ${file}.`);
  return text;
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

/** A picture as it comes from a camera, made smaller, upright, and without what the camera wrote into it, such as the place. Base64 text. */
export async function readPicture(file: string): Promise<string> {
  const content = read(file);
  try {
    const picture = sharp(content).autoOrient().resize({ width: longestSide, height: longestSide, fit: 'inside', withoutEnlargement: true });
    // Badges may be cut out.
    const { isOpaque } = await sharp(content).stats();
    return (await (isOpaque ? picture.jpeg({ quality: 78 }) : picture.png({ palette: true })).toBuffer()).toString('base64');
  } catch {
    throw new Mistake(`${file} is no picture that can be read. Save it as .jpg or .png, and try again.`);
  }
}

/** Gives the id of the stored picture; 0 where no file is named. */
export const addPicture = async (file = '') => (file ? storePicture(await readPicture(file)) : 0);
