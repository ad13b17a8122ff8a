export type Row = Record<string, string | number>;

/** What is no list. */
export interface Text {
  text: string;
}

/** Members write some of these texts: nothing in them may steer the terminal. */
const harmless = (text: string) => text.replace(/\p{Cc}+/gu, ' ');

/** Longer texts push aside what follows them in their own line only. */
const widest = 40;

function table(rows: Row[]): string {
  const lines = [Object.keys(rows[0]!), ...rows.map((row) => Object.values(row).map((value) => harmless(String(value))))];
  const widths = lines[0]!.map((_, column) => lines.reduce((width, line) => Math.max(width, Math.min(line[column]!.length, widest)), 0));
  const inColumns = (line: string[]) => line.map((cell, column) => cell.padEnd(widths[column]!)).join(' | ');
  return lines.map((line) => inColumns(line).trimEnd()).join('\n');
}

/** One thing, with a line for each detail. */
export function detailsOf(row: Row): Text {
  const width = Math.max(...Object.keys(row).map((name) => name.length));
  const lines = Object.entries(row).map(([name, value]) => `${name.padEnd(width)}  ${harmless(String(value))}`.trimEnd());
  return { text: lines.join('\n') };
}

/** What a command has found, as the terminal shows it. */
export function shownText(found: Row[] | Text): string {
  if ('text' in found) return found.text.split('\n').map(harmless).join('\n');
  return found.length ? table(found) : 'There is none.';
}
