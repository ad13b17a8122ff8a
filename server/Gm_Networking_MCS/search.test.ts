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
  ['na van', 'Anna van der Berg'],
  ['rg', 'Anna van der Berg'],
  ['Сергей', 'Сергей Фёдоров'],
  ['γιώρ', 'Γιώργος Παππάς'],
  ['ΠΑΠΠΑΣ γιωργος', 'Γιώργος Παππάς'],
  ['παΐσ', 'Παΐσιος Χαϊδεμένος'],
  ['παισ χαιδεμ', 'Παΐσιος Χαϊδεμένος'],
  ['федоров', 'Сергей Фёдоров'],
  ['田', '太郎 山田'],
  ['ngu', 'Thị Nguyễn'],
])('%s finds %s, even right after a change of name', async (typed, name) => {
  const [FName = '', ...lastNames] = name.split(' ');
  const id = addMember({ FName: 'Nobody', LName: 'Yet' });
  addMember({ FName: 'Amara' });
  run`UPDATE Member SET FName = ${FName}, LName = ${lastNames.join(' ')} WHERE ID = ${id}`;
  // A search among a few members reads their names, and a search among all uses an index.
  for (const Among of ['', 'school'] as const) {
    expect(await find(typed, Among)).toEqual([name]);
    expect(await find('nobody', Among)).toEqual([]);
  }
});

test.each(['%', '_', '*', '"', "'", '(', 'NEAR(', 'a" OR "m', '-', '\\'])('%s in a search has no special meaning', async (typed) => {
  addMember({ FName: 'Amara' });
  for (const Among of ['', 'school'] as const) expect(await find(typed, Among)).toEqual([]);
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

test('a search with thousands of results has the same order as a search with a few', async () => {
  run`
    WITH RECURSIVE Number AS (SELECT 5000 AS N UNION ALL SELECT N - 1 FROM Number WHERE N > 1)
    INSERT INTO Member (UserName, PasswordHash, MustChangePassword, FName, LName, SchoolID)
    SELECT N, '', 0, iif(N % 50, 'Mercada', 'Ada'), printf('N%04d', N), 1 + (N <= 4900) FROM Number`;
  run`INSERT INTO MemberGroup (ID, Name, FounderID) VALUES (1, 'Everybody', ${viewer})`;
  run`INSERT INTO Standing (GroupID, MemberID, State) SELECT 1, ID, 'member' FROM Member`;
  run`UPDATE Member SET SchoolID = 1 WHERE ID = ${viewer}`;
  const numbers = Array.from({ length: 5000 }, (_, place) => place + 1);
  const listed = (isAda: boolean) => numbers.filter((n) => (n % 50 === 0) === isAda).map((n) => `${isAda ? 'Ada' : 'Mercada'} N${String(n).padStart(4, '0')}`);
  const ownFirst = (names: string[]) => [...names.filter((name) => name.slice(-4) > '4900'), ...names.filter((name) => name.slice(-4) <= '4900')];
  const expected = [...ownFirst(listed(true)), ...ownFirst(listed(false))];
  for (const Among of ['', 'group'] as const) {
    expect([...(await find('ada', Among)), ...(await find('ada', Among, '1')), ...(await find('ada', Among, '2'))]).toEqual(expected.slice(0, 300));
    expect(await find('n49', Among)).toEqual(ownFirst(expected.filter((name) => name.includes('N49')).toSorted()));
  }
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
