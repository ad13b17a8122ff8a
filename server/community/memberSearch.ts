import { beginsNameOf, isNameOf, wordsIn } from '../../app/runtime/texts/search';
import { pageNumber } from '../calls/steadyPages';
import { all, many, one, type Sql, sql } from '../database';
import { isSeenBy, type Person, peopleSeenBy } from './people';

type Named = Pick<Person, 'ID' | 'FName' | 'LName'>;

/** A query for members who have, for each of the words, a name that begins with it. */
const beginners = (words: string[]) => sql`SELECT rowid FROM MemberName WHERE MemberName MATCH ${words.map((word) => `"${word}"*`).join(' ')}`;

const lastLetter = String.fromCodePoint(0x10ffff);

/** A query for members whose names contain the word. `NamePart` is an index of groups of three letters, so it can't find shorter words. */
const containers = (word: string) =>
  [...word].length < 3
    ? sql`SELECT doc FROM NameLetters WHERE term >= ${word} AND term <= ${word + lastLetter}`
    : sql`SELECT rowid FROM NamePart WHERE NamePart MATCH ${`"${word}"`}`;

/** Conditions on rows of `Member`. */
interface Wanted {
  /** A condition that few members meet. It is applied before the names are searched. */
  among?: Sql;
  /** A condition that many members meet. It is checked member by member, until enough have been found. */
  fits?: Sql;
  /** At most a few thousand members meet the conditions. Reading all their names is then quicker than searching the index of all members. */
  isAmongFew?: boolean;
}

/** If more members than this match, the first of them are found sooner by reading all members in order than by sorting the matches. */
const frequent = 4000;

/**
 * Members who match the search text and the conditions. Names that begin with the text come first. Other matches follow only if
 * those don't fill the page. The viewer's own school comes before the others. Pages are counted from 0.
 */
export function findMembers(viewerId: number, typed: string, { among, fits = sql`true`, isAmongFew }: Wanted, size: number, page = '0'): Person[] {
  const skipped = size * pageNumber(page);
  const most = skipped + size;
  const words = wordsIn(typed);
  if (!words.length) return [];
  const SchoolID = one<{ SchoolID: number }>`SELECT SchoolID FROM Member WHERE ID = ${viewerId}`?.SchoolID ?? -1;
  const isWanted = sql`${among ?? sql`true`} AND ${isSeenBy(viewerId)}`;
  const inOrder = sql`ORDER BY SchoolID = ${SchoolID} DESC, FName, LName, ID`;

  /** Reads all members in order, and stops when enough of them match. The `+` keeps SQLite from starting with the matches, which it would have to sort. */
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
