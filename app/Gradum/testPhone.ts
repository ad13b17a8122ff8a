import { beforeEach } from 'vitest';
import { address } from '../../server/testServer';
import { prepareLocalTables } from '../runtime/localTable';
import { keepSession, readSession } from '../runtime/memberSession';
import { connectTo } from '../runtime/serverCall';
import { databaseInMemory } from '../runtime/testDatabase';
import { localTables } from './localTables';

// Whoever imports this has a phone with nothing on it, in front of a whole server.
const database = databaseInMemory();

await prepareLocalTables(database, localTables);
connectTo({ address, readSession, keepSession });

beforeEach(async () => {
  await database.run(localTables.map(({ name }) => ({ sql: `DELETE FROM "${name}"` })));
});
