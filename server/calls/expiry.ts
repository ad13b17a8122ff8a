import { run, type Sql, sql } from '../database';

const deletions: Sql[] = [];

/** Declares which rows of a table have expired. The condition needs an index, because it is checked with every change. */
export function expire(table: Sql, key: Sql, condition: Sql, atOnce = 10): void {
  deletions.push(sql`DELETE FROM ${table} WHERE ${key} IN (SELECT ${key} FROM ${table} WHERE ${condition} LIMIT ${atOnce})`);
}

/** Deletes only a few rows of each table. After a long time without changes, deleting all of them could block the server for seconds. */
export function deleteExpired(): void {
  for (const deletion of deletions) run`${deletion}`;
}
