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

// Importing this file gives a test an empty phone and a complete server.
await prepareLocalTables(databaseInMemory(), localTables);
connectTo({ address, readSession, replaceSession });
fillIn(whatIsKnown);

beforeEach(async () => {
  await run(localTables.map((table) => table.removal()));
});

const Password = 'harbour-2016';
/** The hash of the password that `signInAs` uses. */
export const PasswordHash = await hashPassword(Password);

export const signInAs = (UserName: string, isRemembered = false) => Login({ UserName, Password, IsTouchID: false, IsSocialLogin: false }, isRemembered);
