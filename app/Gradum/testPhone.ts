import { beforeEach } from 'vitest';
import { address } from '../../server/testServer';
import { whatIsKnown } from '../Gm_Profile_MCS/whatIsKnown';
import { fillIn } from '../runtime/calls/call';
import { readSession, replaceSession } from '../runtime/calls/memberSession';
import { connectTo } from '../runtime/calls/serverCall';
import { run } from '../runtime/database/localDatabase';
import { prepareLocalTables } from '../runtime/database/localTable';
import { databaseInMemory } from '../runtime/database/testDatabase';
import { localTables } from './localTables';

// Whoever imports this has a phone with nothing on it, in front of a whole server.
await prepareLocalTables(databaseInMemory(), localTables);
connectTo({ address, readSession, replaceSession });
fillIn(whatIsKnown);

beforeEach(async () => {
  await run(localTables.map((table) => table.removal()));
});
