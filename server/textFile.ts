import { Mistake } from './mistakes';

/** The text that a file holds, with or without a byte-order mark. Nobody shall read the signs that stand for what is none. */
export function textOf(content: Uint8Array, file: string): string {
  try {
    const text = new TextDecoder('utf-8', { fatal: true }).decode(content);
    if (!text.includes('\0')) return text;
  } catch {}
  throw new Mistake(`${file} is no plain text in UTF-8. Save it as such in your editor, and try again.`);
}
