/*
 * Runs `divide` on a list, changes the list, runs it again with the same `homes`, and compares the
 * group ids of the rows that remain.
 */
import { expect, test } from 'vitest';
import { divide } from './stretches';

const rows = Array.from({ length: 25 }, (_, place) => `row ${place}`);

// The last value is how many surviving rows change their group. 25 marks the case without
// survivors, where the expected count is 0.
test.each([
  ['are added at the top', ['new 1', 'new 2', ...rows], 0],
  ['are added at the end', [...rows, ...Array.from({ length: 20 }, (_, place) => `new ${place}`)], 0],
  ['are removed, including the first of a group', rows.filter((row) => !['row 0', 'row 3', 'row 10'].includes(row)), 0],
  ['are moved to the top', ['row 17', ...rows.toSpliced(17, 1)], 1],
  ['are removed, except for one', ['row 12'], 0],
  ['are all replaced', rows.map((row) => `other ${row}`), 25],
])('if rows %s, the others stay in their groups, and no row is missing or repeated', (_, after, moved) => {
  // Each case needs its own map. The ids still go on counting across cases, so they are compared
  // with each other, not with fixed numbers.
  const homes = new Map<string, number>();
  const before = new Map(divide(rows, homes).flatMap(({ id, start, length }) => rows.slice(start, start + length).map((row) => [row, id])));
  const stretches = divide(after, homes);
  const homeOf = new Map(stretches.flatMap(({ id, start, length }) => after.slice(start, start + length).map((row) => [row, id])));
  expect([...homeOf.keys()]).toEqual(after);
  expect(after.filter((row) => before.has(row) && homeOf.get(row) !== before.get(row))).toHaveLength(moved === 25 ? 0 : moved);
  expect(new Set(stretches.map(({ id }) => id)).size).toBe(stretches.length);
});
