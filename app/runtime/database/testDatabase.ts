import Database from 'libsql';
import type { LocalDatabase, SqlValue, Statement } from './localDatabase';

/** An unencrypted database in memory, for tests outside a browser. */
export function databaseInMemory(): LocalDatabase {
  const database = new Database(':memory:');

  function execute({ sql, values = [[]] }: Statement): SqlValue[][] {
    const prepared = database.prepare(sql);
    if (prepared.reader) prepared.raw();
    return values.flatMap((row) => prepared.all(row) as SqlValue[][]);
  }

  return {
    async run(statements, condition) {
      return database.transaction(() => (condition && !execute(condition).length ? [] : statements.flatMap(execute)))();
    },
  };
}
