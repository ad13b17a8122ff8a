import { expect, test } from 'vitest';
import { all, run } from '../database';
import { addMember } from '../testServer';
import { Caller } from './caller';
import { pageFor } from './steadyPages';

const size = 5;
const start = { FName: '', ID: 0 };

const namesOn = (page: number, session = "Mira's phone") =>
  pageFor(
    new Caller(session, ''),
    { list: 'members', page: String(page), size, start },
    ({ FName, ID }, skipped) => all<typeof start>`
      SELECT FName, ID FROM Member WHERE (FName, ID) > (${FName}, ${ID}) ORDER BY FName, ID LIMIT ${size} OFFSET ${skipped}`,
  ).map((row) => row.FName);

test('a list shows every member once, even if members join and leave between its pages', () => {
  const add = (...names: string[]) => names.forEach((FName) => void addMember({ FName }));
  add('Ada', 'Ben', 'Ben', 'Cleo', 'Dan', 'Eve', 'Finn', 'Gus', 'Hana', 'Ida', 'Jon', 'Kim');
  expect(namesOn(0)).toEqual(['Ada', 'Ben', 'Ben', 'Cleo', 'Dan']);
  add('Abe', 'Amy', 'Eli');
  expect(namesOn(1)).toEqual(['Eli', 'Eve', 'Finn', 'Gus', 'Hana']);
  run`DELETE FROM Member WHERE FName IN ('Dan', 'Hana')`;
  // The phone requests the page again because the answer was lost.
  expect(namesOn(1)).toEqual(['Eli', 'Eve', 'Finn', 'Gus', 'Ida']);
  expect(namesOn(2)).toEqual(['Jon', 'Kim']);
  expect(namesOn(3)).toEqual([]);

  // If nothing is known about a phone, for example after a restart, the page is found by counting rows.
  expect(namesOn(1, "Ben's phone")).toEqual(['Cleo', 'Eli', 'Eve', 'Finn', 'Gus']);
  expect(namesOn(2, "Ben's phone")).toEqual(['Ida', 'Jon', 'Kim']);
  expect(namesOn(1)).toEqual(['Eli', 'Eve', 'Finn', 'Gus', 'Ida']);
});
