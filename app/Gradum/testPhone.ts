import Database from 'libsql';
import { beforeEach } from 'vitest';
import { address } from '../../server/testServer';
import type { LocalDatabase, SqlValue, Statement } from '../runtime/localDatabase';
import { prepareLocalTables } from '../runtime/localTable';
import { keepSession, readSession } from '../runtime/memberSession';
import { connectTo } from '../runtime/serverCall';
import { localTables } from './localTables';

// Whoever imports this has a phone with nothing on it, in front of a whole server.
const database = new Database(':memory:');

function execute({ sql, values = [[]] }: Statement): SqlValue[][] {
  const prepared = database.prepare(sql);
  if (prepared.reader) prepared.raw();
  return values.flatMap((row) => prepared.all(row) as SqlValue[][]);
}

const phoneDatabase: LocalDatabase = {
  async run(statements, condition) {
    return database.transaction(() => (condition && !execute(condition).length ? [] : statements.flatMap(execute)))();
  },
};

await prepareLocalTables(phoneDatabase, localTables);
connectTo({ address, readSession, keepSession });

beforeEach(() => {
  for (const { name } of localTables) database.exec(`DELETE FROM "${name}"`);
});
