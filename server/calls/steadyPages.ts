import { createHash } from 'node:crypto';
import type { Caller } from './caller';

type Place = Record<string, string | number>;

interface AskedPage<Start extends Place> {
  /** Names the list, with what its rows depend on, such as the id of a group. */
  list: string;
  /** As the phone sent it, counted from 0. */
  page: string | number;
  size: number;
  /** The fields by which the list is in order, each with a value that comes before all rows. Together they tell rows apart. */
  start: Start;
}

const mostPlaces = 100_000;

/** The row after which a page begins, for each phone, list and page. The newest stand last. */
const places = new Map<string, Place>();

/**
 * A page of a list that others may change while somebody reads on: no row comes twice, and none is
 * left out, since a page begins after the last row of the one before. `read` gives the rows after a
 * place. Where no place is known, as after a restart, it skips as many rows as the earlier pages hold.
 */
export function pageFor<Start extends Place, Row extends Partial<Start>>(
  caller: Caller,
  { list, page, size, start }: AskedPage<Start>,
  read: (after: Start, skipped: number) => Row[],
): Row[] {
  const number = Math.min(Math.max(Math.trunc(Number(page)) || 0, 0), 1_000_000);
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

/** So many rows after a place as fit; `read` gives as many of them at once, those that do not fit included. */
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
  if (places.size > mostPlaces) places.delete(places.keys().next().value!);
}
