import { beginsNameOf, isNameOf, plain, wordsIn } from '../../app/runtime/texts/search';
import { pageNumber } from '../calls/steadyPages';
import { all, many, one, type Sql, sql } from '../database';
import { isSeenBy, type Person, peopleSeenBy } from './people';

type Named = Pick<Person, 'ID' | 'FName' | 'LName'>;

/** Among whom to search, as a condition on `Member`. For few members, all names are read; for many, an index is used. */
export type SearchScope = { few: Sql } | { many: Sql };

export const fewMembers = 3000;

export const scopeOf = (condition: Sql): SearchScope =>
  one`SELECT 1 FROM Member WHERE ${condition} LIMIT 1 OFFSET ${fewMembers}` ? { many: condition } : { few: condition };

/**
 * Members in the scope who match the search text. Names that begin with the text come before names that contain it, and the
 * viewer's own school comes before the others. Pages are counted from 0.
 */
export function findMembers(viewerId: number, typed: string, scope: SearchScope, size: number, page = '0'): Person[] {
  if (!wordsIn(typed).length) return [];
  const skipped = size * pageNumber(page);
  const SchoolID = one<{ SchoolID: number }>`SELECT SchoolID FROM Member WHERE ID = ${viewerId}`?.SchoolID ?? -1;
  const found =
    'few' in scope
      ? findByReading(typed, sql`${scope.few} AND ${isSeenBy(viewerId)}`, SchoolID)
      : findInIndex(typed, sql`${scope.many} AND ${isSeenBy(viewerId)}`, SchoolID, skipped + size);
  return peopleSeenBy(
    viewerId,
    found.slice(skipped, skipped + size).map(({ ID }) => ID),
  );
}

function findByReading(typed: string, isWanted: Sql, firstSchool: number): Named[] {
  const members = many<Named>`SELECT ID, FName, LName FROM Member WHERE ${isWanted} ORDER BY SchoolID = ${firstSchool} DESC, FName, LName, ID`;
  const found = members.filter(({ FName, LName }) => isNameOf(typed, `${FName} ${LName}`));
  const isBegun = ({ FName, LName }: Named) => beginsNameOf(typed, `${FName} ${LName}`);
  return [...found.filter(isBegun), ...found.filter((member) => !isBegun(member))];
}

/** If more members than this match, reading all members in order finds the first matches sooner than sorting them. */
const frequent = 4000;

function findInIndex(typed: string, isWanted: Sql, firstSchool: number, count: number): Named[] {
  const find = (matches: Sql, most: number) => {
    // The `+` keeps SQLite from starting with the matches.
    const id = one`${matches} LIMIT 1 OFFSET ${frequent}` ? sql`+ID` : sql`ID`;
    const from = (school: Sql) => sql`
      SELECT * FROM (SELECT ID, FName, LName FROM Member WHERE ${school} AND ${id} IN (${matches}) AND ${isWanted} ORDER BY FName, LName, ID LIMIT ${most})`;
    return all<Named>`${from(sql`SchoolID = ${firstSchool}`)} UNION ALL ${from(sql`+SchoolID <> ${firstSchool}`)} LIMIT ${most}`;
  };
  const { beginning, containing } = matchesOf(typed);
  const found = find(beginning, count);
  return found.length === count ? found : [...found, ...find(sql`${containing} EXCEPT ${beginning}`, count - found.length)];
}

const lastLetter = String.fromCodePoint(0x10ffff);

/** Queries for the ids of members whose names begin with the text, in any order of its words, and of those whose names contain it. */
function matchesOf(typed: string): Record<'beginning' | 'containing', Sql> {
  // `SoughtName` has no accents on these letters either.
  const text = typed
    .trim()
    .normalize()
    .replace(/[\p{Script=Latin}\p{Script=Greek}ёЁ]+/gu, plain)
    .toLowerCase();
  const beginnings = wordsIn(text).map((word) => `"${word}"*`);
  return {
    beginning: sql`SELECT rowid FROM MemberName WHERE MemberName MATCH ${beginnings.join(' ')}`,
    // `NamePart` consists of groups of three letters, so shorter texts are the beginnings of its entries.
    containing:
      [...text].length < 3
        ? sql`SELECT doc FROM NameLetters WHERE term BETWEEN ${text} AND ${text + lastLetter}`
        : sql`SELECT rowid FROM NamePart WHERE NamePart MATCH ${`"${text.replaceAll('"', '""')}"`}`,
  };
}
