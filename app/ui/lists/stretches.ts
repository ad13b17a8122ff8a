import type { Key } from 'react';

/** A group of consecutive rows in a long list. */
interface Stretch {
  id: number;
  start: number;
  length: number;
}

/** Rows are added to a group until it has this many. */
const together = 10;

let newest = 0;

/**
 * Divides a list into groups of rows. Rows that were in the same group stay together, whatever was added or removed before them.
 * `homes` remembers each row's group.
 */
export function divide(keys: Key[], homes: Map<Key, number>): Stretch[] {
  const stretches: Stretch[] = [];
  const taken = new Set<number>();
  const ends = new Map(keys.map((key, place) => [homes.get(key), place]));
  for (const [start, key] of keys.entries()) {
    const last = stretches.at(-1);
    const home = homes.get(key);
    if (last && home === last.id) {
      last.length += 1;
      continue;
    }
    // If a single row has moved, the rest of its group keeps the id.
    const isMoved = ends.get(home) !== start && home !== homes.get(keys[start + 1]!);
    const isAtHome = home !== undefined && !taken.has(home) && !isMoved;
    if (!isAtHome && last && last.length < together) last.length += 1;
    else stretches.push({ id: isAtHome ? home : ++newest, start, length: 1 });
    const { id } = stretches.at(-1)!;
    taken.add(id);
    homes.set(key, id);
  }
  return stretches;
}
