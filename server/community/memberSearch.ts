import { isNameOf, wordsIn } from '../../app/runtime/texts/search';
import { all, type Sql, sql } from '../database';
import { isSeenBy, type Person, peopleSeenBy } from './people';

type Named = Pick<Person, 'ID' | 'FName' | 'LName'>;

/** A condition on rows of `Member`: each of the words begins one of the names. */
const beginWith = (words: string[]) => sql`
  ID IN (SELECT rowid FROM MemberName WHERE MemberName MATCH ${words.map((word) => `"${word}"*`).join(' ')})`;

/** Conditions on rows of `Member`. */
interface Wanted {
  /** Leaves few, so that it comes before the names. */
  among?: Sql;
  /** True of many: it is asked of one after the other until enough are found. */
  fits?: Sql;
}

/**
 * Members who are wanted and in whose names occurs what was typed. Those whose names begin with
 * it come first, and only where they are few are the others looked for. The viewer's own school precedes the rest. Pages
 * count from 0.
 */
export function findMembers(viewerId: number, typed: string, wanted: Wanted, size: number, page = '0'): Person[] {
  const { among = sql`true`, fits = sql`true` } = wanted;
  const skipped = size * Math.max(Math.trunc(Number(page)) || 0, 0);
  const most = skipped + size;
  const words = wordsIn(typed);
  if (!words.length) return [];
  const find = (named: Sql, count: number) =>
    all<Named>`
      WITH Named AS MATERIALIZED (
        SELECT ID AS NamedID FROM Member WHERE ${among} AND ${named} AND ${isSeenBy(viewerId)}
        ORDER BY SchoolID = (SELECT SchoolID FROM Member AS Viewer WHERE Viewer.ID = ${viewerId}) DESC, FName, LName, ID)
      SELECT ID, FName, LName FROM Named CROSS JOIN Member ON ID = NamedID WHERE ${fits} LIMIT ${count}`;

  const beginning = find(beginWith(words), most);
  // Only the first word may have been typed from its middle.
  const [first = '', ...rest] = words;
  const contains = sql`ID IN (SELECT doc FROM NameWord WHERE instr(term, ${first})) AND ${rest.length ? beginWith(rest) : sql`true`}`;
  const others = beginning.length < most ? find(sql`${contains} AND NOT ${beginWith(words)}`, most - beginning.length) : [];
  const found = [...beginning, ...others].filter(({ FName, LName }) => isNameOf(typed, `${FName} ${LName}`));
  return peopleSeenBy(
    viewerId,
    found.slice(skipped).map(({ ID }) => ID),
  );
}
