import type { Key } from 'react';

/** Some rows of a long list that follow each other, by the place of the first. */
export interface Stretch {
  id: number;
  start: number;
  length: number;
}

const together = 10;

let newest = 0;

/**
 * Divides a list by the keys of its rows. Those that stood together go on doing so, whatever has come in before them or has
 * left: `homes` remembers the stretch of each row.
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
    // A row that has moved by itself does not take its stretch along.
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
