import { beforeEach } from 'vitest';
import { hashPassword } from '../../server/signIn/passwords';
import { address } from '../../server/testServer';
import { Login } from '../Gm_Profile_MCS/account';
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

const Password = 'harbour-2016';
/** Of every member who signs in here. */
export const PasswordHash = await hashPassword(Password);

export const signInAs = (UserName: string, isRemembered = false) => Login({ UserName, Password, IsTouchID: false, IsSocialLogin: false }, isRemembered);
