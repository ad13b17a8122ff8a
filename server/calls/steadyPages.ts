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

/**
 * Like `pageFor`, for a list that can be searched. `read` returns up to `count` rows after a position, and `fits` tells which of them
 * match the search. Without `fits`, all of them do.
 */
export function searchedPage<Start extends Place, Row extends Start>(
  caller: Caller,
  asked: AskedPage<Start>,
  read: (after: Start, count: number) => Row[],
  fits?: (row: Row) => boolean,
): Row[] {
  return pageFor(caller, asked, (after, skipped) => {
    const count = skipped + asked.size;
    if (!fits) return read(after, count).slice(skipped);
    const found: Row[] = [];
    // Most searches find enough among the first rows. The others soon read thousands at a time.
    for (let place: Start | undefined = after, most = 2 * count; place && found.length < count; most *= 10) {
      const rows = read(place, most);
      found.push(...rows.filter(fits));
      place = rows.length === most ? rows.at(-1) : undefined;
    }
    return found.slice(skipped, count);
  });
}

function remember(key: string, place: Place): void {
  places.delete(key);
  places.set(key, place);
  if (places.size > maxPlaces) places.delete(places.keys().next().value!);
}
