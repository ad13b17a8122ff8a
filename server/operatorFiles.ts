import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { isPicture, largestPicture } from './fileTypes';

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

/** A picture as Base64 text. */
export function readPicture(file: string): string {
  const content = read(file);
  if (!isPicture(content)) throw new Mistake(`${file} is no picture: it must be .png, .jpg or .jpeg.`);
  if (content.length > largestPicture) throw new Mistake(`${file} is too large: a picture may have ${largestPicture / 1024} kB.`);
  return content.toString('base64');
}
