/** Capitals and accents aside, letter for letter: a place in it is the same place in the text. */
function bare(text: string): string {
  const withoutAccent = (letter: string) => {
    const base = letter.normalize('NFD').replace(/\p{M}/gu, '');
    return base.length === 1 ? base : letter;
  };
  return text.replace(/[^\0-\x7f]/g, withoutAccent).toLowerCase();
}

/** Whether a typed text occurs anywhere in one of the fields. A phone's keyboard ends its suggestions with a space, which says nothing. */
export function occursIn(typed: string, ...fields: string[]): boolean {
  const sought = bare(typed.normalize().trimEnd());
  return fields.some((field) => bare(field.normalize()).includes(sought));
}

/** Where in a text something sought may begin. */
export type Beginning = 'anywhere' | 'word';

/** The text before, in and after the first place where it contains what somebody typed. */
export function cutAround(typed: string, text: string, from: Beginning = 'anywhere'): [before: string, found: string, after: string] {
  const sought = bare(typed.normalize().trim());
  const whole = text.normalize();
  const searched = bare(whole);
  let start = searched.indexOf(sought);
  while (from === 'word' && start > 0 && /[\p{L}\p{N}]/u.test(searched.charAt(start - 1))) start = searched.indexOf(sought, start + 1);
  if (start < 0) return [whole, '', ''];
  const end = start + sought.length;
  return [whole.slice(0, start), whole.slice(start, end), whole.slice(end)];
}
