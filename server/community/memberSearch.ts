import { beginsNameOf, isNameOf, wordsIn } from '../../app/runtime/texts/search';
import { all, many, one, type Sql, sql } from '../database';
import { isSeenBy, type Person, peopleSeenBy } from './people';

type Named = Pick<Person, 'ID' | 'FName' | 'LName'>;

/** A query for those of whom each of the words begins one of the names. */
const beginners = (words: string[]) => sql`SELECT rowid FROM MemberName WHERE MemberName MATCH ${words.map((word) => `"${word}"*`).join(' ')}`;

const lastLetter = String.fromCodePoint(0x10ffff);

/** A query for those in whose names the word occurs. The index holds three letters each. */
const containers = (word: string) =>
  [...word].length < 3
    ? sql`SELECT doc FROM NameLetters WHERE term >= ${word} AND term <= ${word + lastLetter}`
    : sql`SELECT rowid FROM NamePart WHERE NamePart MATCH ${`"${word}"`}`;

/** Conditions on rows of `Member`. */
interface Wanted {
  /** A condition that few members meet. It is applied before the names. */
  among?: Sql;
  /** A condition that many members meet. It is checked member by member, until enough have been found. */
  fits?: Sql;
  /** Those among whom to look are a few thousand at most: it is quicker to read their names than to look through those of all. */
  isAmongFew?: boolean;
}

/** When so many are found, the first of them stand soon in a list of all. */
const frequent = 4000;

/**
 * Members who match the search text and the conditions. Names that begin with the text come first; other matches are searched only
 * if there are few of those. The viewer's own school comes before the others. Pages are counted from 0.
 */
export function findMembers(viewerId: number, typed: string, { among, fits = sql`true`, isAmongFew }: Wanted, size: number, page = '0'): Person[] {
  const skipped = size * Math.max(Math.trunc(Number(page)) || 0, 0);
  const most = skipped + size;
  const words = wordsIn(typed);
  if (!words.length) return [];
  const SchoolID = one<{ SchoolID: number }>`SELECT SchoolID FROM Member WHERE ID = ${viewerId}`?.SchoolID ?? -1;
  const isWanted = sql`${among ?? sql`true`} AND ${isSeenBy(viewerId)}`;
  const inOrder = sql`ORDER BY SchoolID = ${SchoolID} DESC, FName, LName, ID`;

  /** The `+` keeps SQLite from sorting all who are found. */
  const inList = (found: Sql, count: number) => {
    const part = (isOfPart: Sql) => sql`
      SELECT * FROM (
        SELECT ID, FName, LName FROM Member WHERE ${isOfPart} AND ${isWanted} AND +ID IN (${found}) AND ${fits} ORDER BY FName, LName, ID LIMIT ${count})`;
    return all<Named>`${part(sql`SchoolID = ${SchoolID}`)} UNION ALL ${part(sql`+SchoolID <> ${SchoolID}`)} LIMIT ${count}`;
  };
  const sorted = (found: Sql, count: number) =>
    all<Named>`
      WITH Named AS MATERIALIZED (SELECT ID AS NamedID FROM Member WHERE ID IN (${found}) AND ${isWanted} ${inOrder})
      SELECT ID, FName, LName FROM Named CROSS JOIN Member ON ID = NamedID WHERE ${fits} LIMIT ${count}`;
  const find = (found: Sql, count: number) => (!among && one`${found} LIMIT 1 OFFSET ${frequent}` ? inList : sorted)(found, count);

  function findAny(): Named[] {
    const beginning = find(beginners(words), most);
    if (beginning.length === most) return beginning;
    // Only the first word may match inside a name.
    const [first = '', ...rest] = words;
    const containing = rest.length ? sql`${containers(first)} INTERSECT ${beginners(rest)}` : containers(first);
    return [...beginning, ...find(sql`${containing} EXCEPT ${beginners(words)}`, most - beginning.length)];
  }

  function findAmongFew(): Named[] {
    const named = many<Named>`SELECT ID, FName, LName FROM Member WHERE ${isWanted} AND ${fits} ${inOrder}`.filter(isFound);
    const isBegun = ({ FName, LName }: Named) => beginsNameOf(typed, `${FName} ${LName}`);
    return [...named.filter(isBegun), ...named.filter((person) => !isBegun(person))];
  }

  const isFound = ({ FName, LName }: Named) => isNameOf(typed, `${FName} ${LName}`);
  const found = isAmongFew ? findAmongFew() : findAny().filter(isFound);
  return peopleSeenBy(
    viewerId,
    found.slice(skipped, most).map(({ ID }) => ID),
  );
}
