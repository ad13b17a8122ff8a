import { createHash } from 'node:crypto';
import type { Caller } from './caller';

type Place = Record<string, string | number>;

interface AskedPage<Start extends Place> {
  /** The list's name. It must include everything that the rows depend on, such as the id of a group. */
  list: string;
  /** The page number as the phone sent it, counted from 0. */
  page: string | number;
  size: number;
  /** The fields by which the list is sorted, with values that come before all rows. Together, they identify a row. */
  start: Start;
}

/** The number of the page that the phone asked for, counted from 0. Impossible numbers are corrected. */
export const pageNumber = (page: string | number) => Math.min(Math.max(Math.trunc(Number(page)) || 0, 0), 1_000_000);

const maxPlaces = 100_000;

/** For each phone, list and page: the row after which the page begins. The newest come last. */
const places = new Map<string, Place>();

/**
 * Returns a page of a list that may change while somebody is reading it. No row is repeated or left out, because each page starts
 * after the last row of the one before. `read` returns the rows after a position. If the position is unknown, for example after a
 * restart, it skips the rows of the earlier pages.
 */
export function pageFor<Start extends Place, Row extends Partial<Start>>(
  caller: Caller,
  { list, page, size, start }: AskedPage<Start>,
  read: (after: Start, skipped: number) => Row[],
): Row[] {
  const number = pageNumber(page);
  const keyOf = (wanted: number) =>
    createHash('sha256')
      .update(JSON.stringify([caller.session || caller.address, list, wanted]))
      .digest('base64');
  const after = number ? (places.get(keyOf(number)) as Start | undefined) : start;
  const rows = after ? read(after, 0) : read(start, number * size);
  const last = rows.at(-1) ?? after;
  if (last) remember(keyOf(number + 1), Object.fromEntries(Object.keys(start).map((field) => [field, last[field]!])));
  return rows;
}

/** Reads batches of rows until `size` matching ones have been found. `read` returns the batch after a row, including rows that don't match. */
export function fitting<Start, Row extends Start>(after: Start, size: number, read: (after: Start) => Row[], fits: (row: Row) => boolean): Row[] {
  const found: Row[] = [];
  for (let place: Start | undefined = after; place && found.length < size; ) {
    const rows = read(place);
    found.push(...rows.filter(fits));
    place = rows.at(-1);
  }
  return found.slice(0, size);
}

function remember(key: string, place: Place): void {
  places.delete(key);
  places.set(key, place);
  if (places.size > maxPlaces) places.delete(places.keys().next().value!);
}
