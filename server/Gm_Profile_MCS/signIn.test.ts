import { beforeEach, expect, test, vi } from 'vitest';
import { ChangePassword, GetProfileComplet, LoginFlow } from '../../app/Gm_Profile_MCS/serverActions';
import { isSuccessful } from '../../app/runtime/records/reply';
import { Caller } from '../calls/caller';
import { run } from '../database';
import { hashPassword } from '../signIn/passwords';
import { addMember, callAs, phone, Token } from '../testServer';
import { memberWithPassword } from './signIn';

const Password = 'correct horse';
const PasswordHash = await hashPassword(Password);

const signIn = (UserName: string, given: Partial<Parameters<typeof LoginFlow>[0]['Request']> = {}) =>
  LoginFlow({ Request: { UserName, Password, Source: 'Mobile', IsTouchID: false, IsSocialLogin: false, ...given }, Token });

const isSignedInAs = (id: number) =>
  GetProfileComplet({ userid: String(id), source: 'Mobile', Authorization: Token }).then(
    () => true,
    () => false,
  );

beforeEach(() => callAs(0));

test('the right password signs the member in, whatever the capitals of the user name', async () => {
  const id = addMember({ UserName: 'amara@example.org', PasswordHash });
  const { SuccessFlag, IsChangePassword, UserLists } = await signIn(' Amara@Example.org');
  expect({ SuccessFlag, IsChangePassword, member: UserLists.UserDetails[0] }).toMatchObject({
    SuccessFlag: true,
    IsChangePassword: false,
    member: { UserID: id, FName: 'Amara', PrimaryEmail: 'amara@example.org' },
  });
  expect(await isSignedInAs(id)).toBe(true);
});

test("a refused sign-in doesn't reveal who is a member", async () => {
  addMember({ UserName: 'ben@example.org', PasswordHash });
  const wrong = await signIn('ben@example.org', { Password: 'Correct horse' });
  expect(wrong).toMatchObject({ SuccessFlag: false, Message: expect.stringContaining("don't match"), UserLists: { UserDetails: [] } });
  expect(await signIn('nobody@example.org')).toEqual(wrong);
  expect(phone.session).toBe('');
});

test('biometric and social sign-ins are refused without proof', async () => {
  const carla = addMember({ UserName: 'carla@example.org', PasswordHash });
  addMember({ UserName: 'daniel@example.org', PasswordHash });
  await signIn('carla@example.org');
  const earlier = phone.session;
  callAs(0);
  expect((await signIn('carla@example.org', { IsTouchID: true, Password: '' })).SuccessFlag).toBe(false);
  expect((await signIn('carla@example.org', { IsTouchID: true })).SuccessFlag).toBe(false);
  expect((await signIn('daniel@example.org', { IsTouchID: true, Password: earlier })).SuccessFlag).toBe(false);
  await expect(signIn('carla@example.org', { IsSocialLogin: true })).rejects.toThrow();
  expect(phone.session).toBe('');
  expect((await signIn('carla@example.org', { IsTouchID: true, Password: earlier })).SuccessFlag).toBe(true);
  expect(await isSignedInAs(carla)).toBe(true);
});

test('a first password can only be used to choose a new one, which ends all other sessions', async () => {
  const id = addMember({ UserName: 'elif@example.org', PasswordHash });
  callAs(id);
  const elsewhere = phone.session;
  callAs(0);
  run`UPDATE Member SET MustChangePassword = 1 WHERE ID = ${id}`;
  // People often copy a password from a mail together with the spaces around it.
  expect(await signIn('elif@example.org', { Password: ` ${Password}\n` })).toMatchObject({ SuccessFlag: true, IsChangePassword: true });
  expect(phone.session).toBe('');

  const change = async (OldPassword: string, NewPassword: string) =>
    isSuccessful((await ChangePassword({ Token, Request: { Username: 'elif@example.org', OldPassword, NewPassword } })).Response);
  expect(await change('a guess', 'battery staple')).toBe(false);
  expect(await change(Password, 'staple')).toBe(false);
  expect(await change(Password, Password)).toBe(false);
  expect(await change(Password, 'battery staple')).toBe(true);

  expect((await signIn('elif@example.org')).SuccessFlag).toBe(false);
  expect(await signIn('elif@example.org', { Password: 'battery staple' })).toMatchObject({ SuccessFlag: true, IsChangePassword: false });
  phone.session = elsewhere;
  expect(await isSignedInAs(id)).toBe(false);
});

test('a member who changes the password stays signed in on that phone', async () => {
  const id = addMember({ UserName: 'farid@example.org', PasswordHash });
  await signIn('farid@example.org');
  await ChangePassword({ Token, Request: { Username: 'farid@example.org', OldPassword: Password, NewPassword: 'battery staple' } });
  expect(await isSignedInAs(id)).toBe(true);
});

test.each<[event: string, happen: (id: number) => unknown]>([
  ['is deleted', (id) => run`DELETE FROM Member WHERE ID = ${id}`],
  ['gets a new password', (id) => run`UPDATE Member SET PasswordHash = 'new' WHERE ID = ${id}`],
])('a password no longer counts if the member %s while it is being checked', async (event, happen) => {
  const UserName = `${event.replaceAll(' ', '.')}@example.org`;
  const id = addMember({ UserName, PasswordHash });
  const check = memberWithPassword(UserName, Password, new Caller('', '::1'));
  happen(id);
  expect(await check).toBeUndefined();
});

test('of two password changes at the same time, only one succeeds', async () => {
  addMember({ UserName: 'hana@example.org', PasswordHash });
  const change = async (NewPassword: string) =>
    isSuccessful((await ChangePassword({ Token, Request: { Username: 'hana@example.org', OldPassword: Password, NewPassword } })).Response);
  expect((await Promise.all([change('battery staple'), change('staple battery')])).toSorted()).toEqual([false, true]);
});

test("too many wrong passwords lock other phones out for a while, but never the member's own", async () => {
  const id = addMember({ UserName: 'gita@example.org', PasswordHash });
  phone.name = 'the phone of Gita';
  await signIn('gita@example.org');
  callAs(0);
  phone.name = 'another phone';
  await Promise.all(Array.from({ length: 10 }, (_, times) => signIn('gita@example.org', { Password: `guess ${times}` })));
  await expect(signIn('gita@example.org')).rejects.toMatchObject({ failure: 'too many' });
  phone.name = 'the phone of Gita';
  expect((await signIn('gita@example.org')).SuccessFlag).toBe(true);
  callAs(0);
  phone.name = 'another phone';
  vi.setSystemTime(Date.now() + 15 * 60_000);
  await signIn('gita@example.org');
  expect(await isSignedInAs(id)).toBe(true);
  vi.useRealTimers();
});
