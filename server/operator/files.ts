import { readdirSync, readFileSync } from 'node:fs';
import { extname, join, resolve } from 'node:path';
import sharp from 'sharp';
import { storePicture } from '../files/pictures';
import { Mistake } from '../mistakes';
import { textOf } from '../textFile';

/** npm runs commands in the project's folder, but paths are relative to where the operator typed the command. */
export const pathOf = (file: string) => resolve(process.env.INIT_CWD ?? '', file);

function read(file: string): Buffer {
  try {
    return readFileSync(pathOf(file));
  } catch {
    throw new Mistake(`The file ${file} can't be read.`);
  }
}

export function readText(file: string): string {
  const text = textOf(read(file), file).trim();
  if (!text) throw new Mistake(`The file ${file} is empty.`);
  return text;
}

const photographs = ['.jpg', '.jpeg', '.png', '.webp'];
const byName = new Intl.Collator('en', { numeric: true });

/** The photographs in a folder, sorted by name. */
export function photographsIn(directory: string): string[] {
  try {
    const names = readdirSync(pathOf(directory)).filter((name) => photographs.includes(extname(name).toLowerCase()));
    if (names.length) return names.sort(byName.compare).map((name) => join(directory, name));
  } catch {}
  throw new Mistake(`There are no pictures in the folder ${directory}: they must be ${photographs.join(', ')}.`);
}

/** In pixels: enough for a phone's screen, with some room to zoom in. */
const longestSide = 1280;

/** Reads a photograph, scales it down, turns it upright and removes the camera's data, such as the location. Returns Base64 text. */
export async function readPicture(file: string): Promise<string> {
  const content = read(file);
  try {
    const picture = sharp(content).autoOrient().resize({ width: longestSide, height: longestSide, fit: 'inside', withoutEnlargement: true });
    // Badges may be transparent.
    const { isOpaque } = await sharp(content).stats();
    return (await (isOpaque ? picture.jpeg({ quality: 78 }) : picture.png({ palette: true })).toBuffer()).toString('base64');
  } catch {
    throw new Mistake(`${file} isn't a readable picture. Save it as .jpg or .png, and try again.`);
  }
}

/** Stores a picture and returns its id; 0 if no file was given. */
export const addPicture = async (file = '') => (file ? storePicture(await readPicture(file)) : 0);
