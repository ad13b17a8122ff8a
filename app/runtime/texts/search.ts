/** Letters that aren't just a plain letter with an accent, and what people type if their keyboard doesn't have them. Phones type ’ for '. */
const plainLetters: Record<string, string> = { '’': "'", ς: 'σ', ø: 'o', ł: 'l', ı: 'i', ß: 'ss', æ: 'ae', œ: 'oe', đ: 'd', ð: 'd', þ: 'th', ħ: 'h' };

function plainLetter(letter: string): string {
  if (letter <= '\x7f') return letter.toLowerCase();
  const base = letter.normalize('NFD').replace(/\p{M}/gu, '').normalize().toLowerCase() || letter;
  return plainLetters[base] ?? base;
}

/** A text as a search compares it: without capitals, accents and letters that only some keyboards have. */
export const plain = (text: string) =>
  text
    .normalize()
    .replace(/[^ -~]/gu, plainLetter)
    .toLowerCase();

/** Whether the search text occurs in any of the fields. Phone keyboards add a space after a suggestion, so spaces around it are ignored. */
export const occursIn = (typed: string, ...fields: string[]): boolean => plain(fields.join('\n')).includes(plain(typed.trim()));

export const wordsIn = (text: string): string[] => text.match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** Whether the words of a typed text begin those of a name, in any order and without apostrophes and hyphens. */
export function beginsNameOf(typed: string, name: string): boolean {
  const words = wordsIn(plain(`${name} ${name.replace(/['’-]/g, '')}`));
  const typedWords = wordsIn(plain(typed));
  return typedWords.length > 0 && typedWords.every((typedWord) => words.some((word) => word.startsWith(typedWord)));
}

/** Whether a typed text matches a name: it occurs anywhere in the name, or its words begin those of the name. */
export const isNameOf = (typed: string, name: string): boolean => occursIn(typed, name) || beginsNameOf(typed, name);

/** Where a match may start: anywhere, or only at the start of a word. */
export type Beginning = 'anywhere' | 'word';

/** Splits a text at the first match of the search text: before, match, after. */
export function cutAround(typed: string, text: string, from: Beginning = 'anywhere'): [before: string, found: string, after: string] {
  const searchText = plain(typed.trim());
  const letters = Array.from(text.normalize());
  const searched = letters.map(plainLetter);
  const whole = searched.join('');
  let start = whole.indexOf(searchText);
  while (from === 'word' && start > 0 && /[\p{L}\p{N}]/u.test(whole.charAt(start - 1))) start = whole.indexOf(searchText, start + 1);
  if (!searchText || start < 0) return [letters.join(''), '', ''];

  // One letter may become two, as in "Strauß".
  const places = searched.flatMap((letter, place) => Array.from({ length: letter.length }, () => place));
  const [first, last] = [places[start]!, places[start + searchText.length - 1]!];
  return [letters.slice(0, first), letters.slice(first, last + 1), letters.slice(last + 1)].map((part) => part.join('')) as [string, string, string];
}
