export type Row = Record<string, string | number>;

/** A result that is printed as text, not as a table. */
export interface Text {
  text: string;
}

/** Removes control characters: members have written some of these texts, and could otherwise control the terminal. */
const harmless = (text: string) => text.replace(/\p{Cc}+/gu, ' ');

/** The maximum width of a column. A longer text shifts only the rest of its own line. */
const widest = 40;

function table(rows: Row[]): string {
  const lines = [Object.keys(rows[0]!), ...rows.map((row) => Object.values(row).map((value) => harmless(String(value))))];
  const widths = lines[0]!.map((_, column) => lines.reduce((width, line) => Math.max(width, Math.min(line[column]!.length, widest)), 0));
  const inColumns = (line: string[]) => line.map((cell, column) => cell.padEnd(widths[column]!)).join(' | ');
  return lines.map((line) => inColumns(line).trimEnd()).join('\n');
}

/** Formats a single row, with one detail per line. */
export function detailsOf(row: Row): Text {
  const width = Math.max(...Object.keys(row).map((name) => name.length));
  const lines = Object.entries(row).map(([name, value]) => `${name.padEnd(width)}  ${harmless(String(value))}`.trimEnd());
  return { text: lines.join('\n') };
}

/** Formats the result of a command for the terminal. */
export function shownText(found: Row[] | Text): string {
  if ('text' in found) return found.text.split('\n').map(harmless).join('\n');
  return found.length ? table(found) : 'Nothing found.';
}
