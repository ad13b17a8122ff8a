import { expect, test, vi } from 'vitest';
import { memberOfSession } from '../../server/calls/caller';
import { run } from '../../server/database';
import { addMember, address } from '../../server/testServer';
import { localTables } from '../Gradum/localTables';
import { PasswordHash, signInAs } from '../Gradum/testPhone';
import { readSession, replaceSession } from '../runtime/calls/memberSession';
import { connectTo } from '../runtime/calls/serverCall';
import { isSignedIn, Login, LogoutLocal, sessionInReserve } from './account';
import { endLeftSessions, LeftSession } from './leftSessions';
import { LocalLoginDetails } from './localTables';

test('signing out deletes everything except a remembered user name', async () => {
  const id = addMember({ UserName: 'amara@example.org', FName: 'Amara', PasswordHash });
  const ofMember = localTables.filter((table) => table.ofMember);

  for (const isRemembered of [true, false]) {
    expect(await signInAs('amara@example.org', isRemembered)).toEqual({ IsChangePassword: false });
    expect(await LocalLoginDetails.first()).toMatchObject({ userID: id, fname: 'Amara', isLogout: false });
    for (const table of ofMember) await table.CreateOrUpdate(table.blank() as never);

    await LogoutLocal();
    for (const table of ofMember) expect(await table.read(), table.name).toEqual([]);
    const left = { ...LocalLoginDetails.blank(), Id: 1, username: 'amara@example.org', isRememberMe: true, isLogout: true };
    expect(await LocalLoginDetails.read()).toEqual(isRemembered ? [left] : []);
    expect(await isSignedIn()).toBe(false);
  }
});

test("signing in deletes the previous member's data", async () => {
  addMember({ UserName: 'kofi@example.org', FName: 'Kofi', PasswordHash });
  addMember({ UserName: 'lena@example.org', FName: 'Lena', PasswordHash });
  await signInAs('kofi@example.org');
  const kofisSession = await readSession();
  await signInAs('lena@example.org');
  expect(await LocalLoginDetails.read()).toMatchObject([{ fname: 'Lena' }]);
  expect(await readSession()).not.toBe(kofisSession);
});

test('a wrong password signs nobody in, and neither does a first password that must be changed', async () => {
  const id = addMember({ UserName: 'noor@example.org', PasswordHash });
  const refused = Login({ UserName: 'noor@example.org', Password: 'wrong', IsTouchID: false, IsSocialLogin: false }, true);
  await expect(refused).rejects.toThrow("don't match");
  run`UPDATE Member SET MustChangePassword = 1 WHERE ID = ${id}`;
  expect(await signInAs('noor@example.org', true)).toEqual({ IsChangePassword: true });
  expect(await LocalLoginDetails.read()).toEqual([]);
  expect(await readSession()).toBe('');
});

test('signing out ends the session on the server, even if the phone was offline, but not the one kept for biometric sign-in', async () => {
  const id = addMember({ UserName: 'priya@example.org', PasswordHash });
  addMember({ UserName: 'omar@example.org', PasswordHash });
  await signInAs('priya@example.org', true);
  const inReserve = await sessionInReserve('priya@example.org');
  const session = await readSession();
  connectTo({ address: 'http://nowhere.invalid', readSession, replaceSession });
  await LogoutLocal();
  await endLeftSessions();
  expect([session, inReserve].map(memberOfSession)).toEqual([id, id]);
  connectTo({ address, readSession, replaceSession });
  await signInAs('omar@example.org');
  await vi.waitFor(() => expect([session, inReserve].map(memberOfSession)).toEqual([0, id]), { timeout: 20_000 });
  await vi.waitFor(async () => expect(await LeftSession.read()).toEqual([]));
});
