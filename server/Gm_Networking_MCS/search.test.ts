import { beforeEach, expect, test } from 'vitest';
import { SearchMembersWrapper } from '../../app/Gm_Networking_MCS/serverActions';
import type { Value } from '../../app/runtime/records/record';
import { run } from '../database';
import { addMember, callAs, Token } from '../testServer';

let viewer: number;

async function find(searchstring: string, Among: Value<typeof SearchMembersWrapper.inputs>['Among'] = '', pageno = '0'): Promise<string[]> {
  callAs(viewer);
  const search = { Source: 'Mobile', searchstring, UserID: String(viewer), Authorization: Token, totalcount: '100', pageno, Among };
  return (await SearchMembersWrapper(search)).Response.Result.Data.SearchUserList.map(({ FName, LName }) => `${FName} ${LName}`);
}

beforeEach(() => {
  run`DELETE FROM Member`;
  viewer = addMember({ FName: 'Mira' });
});

test.each([
  ['soren', 'Søren Ærø'],
  ['AERO sør', 'Søren Ærø'],
  ['lukasz', 'Łukasz Wałęsa'],
  ['walesa', 'Łukasz Wałęsa'],
  ['isik', 'Işık Đurić'],
  ['ıŞIK duric', 'Işık Đurić'],
  ['strauss', 'Þóra Strauß'],
  ['thora', 'Þóra Strauß'],
  ['"zoe* -', 'Zoë Œhme'],
  ['oconnell', "Sinéad O'Connell"],
  ['jeanluc', 'Jean-Luc Moreau'],
  ['berg van', 'Anna van der Berg'],
])('%s finds %s, even right after a change of name', async (typed, name) => {
  const [FName = '', ...lastNames] = name.split(' ');
  const id = addMember({ FName: 'Nobody', LName: 'Yet' });
  addMember({ FName: 'Amara' });
  run`UPDATE Member SET FName = ${FName}, LName = ${lastNames.join(' ')} WHERE ID = ${id}`;
  expect(await find(typed)).toEqual([name]);
  expect(await find('nobody')).toEqual([]);
});

test("names that begin with the search text come before names that contain it, and the member's own school before others", async () => {
  run`UPDATE Member SET SchoolID = 1 WHERE ID = ${viewer}`;
  addMember({ FName: 'Samuel', LName: 'Reid', SchoolID: 1 });
  addMember({ FName: 'Annika', LName: 'Keller', SchoolID: 2 });
  addMember({ FName: 'Elena', LName: 'Ortega', SchoolID: 2 });
  addMember({ FName: 'Tessa', LName: 'Ellis', SchoolID: 1 });
  addMember({ FName: 'Oscar', LName: 'Nolan', SchoolID: 1 });
  expect(await find('el')).toEqual(['Tessa Ellis', 'Elena Ortega', 'Samuel Reid', 'Annika Keller']);
  expect(await find('ka kell')).toEqual(['Annika Keller']);
  expect(await find('el ree')).toEqual([]);
});

test("a search can be limited to members with something in common, but doesn't reveal a hidden country", async () => {
  run`UPDATE Member SET SchoolID = 1, BatchID = 1, CountryID = 1 WHERE ID = ${viewer}`;
  const schoolmate = addMember({ FName: 'Ada', LName: 'Schoolmate', SchoolID: 1, BatchID: 2 });
  const sameYear = addMember({ FName: 'Ada', LName: 'Year', SchoolID: 2, BatchID: 1 });
  run`UPDATE Member SET CountryID = 2 WHERE ID = ${schoolmate}`;
  expect(await find('ada')).toEqual(['Ada Schoolmate', 'Ada Year']);
  expect(await find('ada', 'school')).toEqual(['Ada Schoolmate']);
  expect(await find('ada', 'batch')).toEqual(['Ada Year']);
  expect(await find('ada', 'location')).toEqual(['Ada Year']);
  expect(await find('ada', 'network')).toEqual([]);
  expect(await find('ada', 'group')).toEqual([]);

  run`INSERT INTO Privacy (UserID, Iswidernetwork, Currentcountry) VALUES (${sameYear}, 1, 0)`;
  expect(await find('ada', 'location')).toEqual([]);
  run`UPDATE Member SET CountryID = 0`;
  expect(await find('ada', 'location')).toEqual([]);
});

test('paging through a search finds everybody once', async () => {
  run`UPDATE Member SET SchoolID = 1 WHERE ID = ${viewer}`;
  const names = Array.from({ length: 230 }, (_, place) => `${place % 3 ? 'Ada' : 'Mercada'} N${place}`);
  for (const [place, name] of names.entries()) addMember({ FName: name.split(' ')[0]!, LName: name.split(' ')[1]!, SchoolID: 1 + (place % 2) });
  const pages = [await find('ada', '', '0'), await find('ada', '', '1'), await find('ada', '', '2')];
  expect(pages.map(({ length }) => length)).toEqual([100, 100, 30]);
  expect(pages.flat().toSorted()).toEqual(names.toSorted());
  for (const tooLate of ['3', '1e999']) expect(await find('ada', '', tooLate)).toEqual([]);
});
