import { Mistake } from './mistakes';

/** Reads a UTF-8 text, with or without a byte-order mark. Invalid text is an error, so that members never see replacement characters. */
export function textOf(content: Uint8Array, file: string): string {
  try {
    const text = new TextDecoder('utf-8', { fatal: true }).decode(content);
    if (!text.includes('\0')) return text;
  } catch {}
  throw new Mistake(`${file} isn't a plain text file in UTF-8. Save it in that format, and try again.`);
}
