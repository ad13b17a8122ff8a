import { beforeEach, expect, test } from 'vitest';
import { ChangePasswordAfterOTP, LoginFlow, OTPValidationWrapper, PostGetOTPWrapper } from '../../app/Gm_Profile_MCS/serverActions';
import { isSuccessful } from '../../app/runtime/records/reply';
import { issueAccessToken } from '../calls/accessToken';
import { Caller, hashOf } from '../calls/caller';
import { run } from '../database';
import { addMember, callAs, phone, Token, takeMail } from '../testServer';

const NewPassword = 'battery staple';
let Username: string;
let memberId: number;

beforeEach(() => {
  callAs(0);
  phone.name = '';
  Username = `${crypto.randomUUID()}@example.org`;
  memberId = addMember({ UserName: Username });
});

const askForCode = async () => {
  await PostGetOTPWrapper({ Token, Username });
  return /^\d{4}/m.exec(await takeMail(Username))![0];
};
const isAccepted = async (Otp: string) => isSuccessful((await OTPValidationWrapper({ Token, Request: { Otp, Username } })).Response);
const wrongFor = (code: string) => (code === '1234' ? '4321' : '1234');
const change = async (given = {}) =>
  isSuccessful((await ChangePasswordAfterOTP({ Token, Request: { Username, OldPassword: '', NewPassword }, ...given })).Response);
const canSignIn = async (Password = NewPassword) =>
  (await LoginFlow({ Token, Request: { UserName: Username, Password, Source: '', IsTouchID: false, IsSocialLogin: false } })).SuccessFlag;

test('an accepted code allows one new password, even after too many wrong passwords', async () => {
  await Promise.all(Array.from({ length: 10 }, () => canSignIn('a guess')));
  await expect(canSignIn()).rejects.toMatchObject({ failure: 'too many' });
  const code = await askForCode();
  expect(await change()).toBe(false);
  expect(await isAccepted(code)).toBe(true);
  expect(await change({ Request: { Username, OldPassword: '', NewPassword: 'short' } })).toBe(false);
  expect(await change()).toBe(true);
  expect(await change()).toBe(false);
  expect(await canSignIn()).toBe(true);
});

test('an accepted code is of no use on another phone or for another member', async () => {
  const Stranger = `${crypto.randomUUID()}@example.org`;
  addMember({ UserName: Stranger });
  await isAccepted(await askForCode());
  expect(await change({ Token: issueAccessToken() })).toBe(false);
  expect(await change({ Request: { Username: Stranger, OldPassword: '', NewPassword } })).toBe(false);
});

test('only the latest code works, and only once', async () => {
  const first = await askForCode();
  const second = await askForCode();
  if (first !== second) expect(await isAccepted(first)).toBe(false);
  expect(await isAccepted(second)).toBe(true);
  expect(await isAccepted(second)).toBe(false);
});

test('a code expires after ten minutes', async () => {
  const late = await askForCode();
  run`UPDATE OneTimePassword SET CreatedOn = datetime('now', '-11 minutes') WHERE MemberID = ${memberId}`;
  expect(await isAccepted(late)).toBe(false);
});

test('after five wrong codes, new ones only work on phones that the member has used', async () => {
  const code = await askForCode();
  const guesses = Array.from({ length: 5 }, () => isAccepted(wrongFor(code)));
  expect(await Promise.all(guesses)).not.toContain(true);
  await expect(isAccepted(code)).rejects.toMatchObject({ failure: 'too many' });
  phone.name = 'of the member';
  new Caller('', '', phone.name).openSession(memberId);
  expect(await isAccepted(code)).toBe(false);
  expect(await isAccepted(await askForCode())).toBe(true);
});

test('all phones that the member has used share a limit on wrong codes, and a new password makes the other phones unknown', async () => {
  const names = Array.from({ length: 12 }, (_, place) => `phone ${place}`);
  for (const name of [...names, 'own']) new Caller('', '', name).openSession(memberId);
  /** Sends five wrong codes from each of four phones, and returns how many were checked before the limit was reached. */
  const judged = async () => {
    let count = 0;
    for (phone.name of names.slice(-4)) {
      run`INSERT OR REPLACE INTO OneTimePassword (MemberID, CodeHash) VALUES (${memberId}, '')`;
      const guesses = Array.from({ length: 5 }, () =>
        isAccepted('1234').then(
          () => true,
          () => false,
        ),
      );
      count += (await Promise.all(guesses)).filter(Boolean).length;
    }
    return count;
  };
  const isKnown = (name: string) => new Caller('', '', name).phoneKnownTo(Username) !== undefined;
  expect(names.filter(isKnown)).toEqual(names.slice(-9));
  expect(await judged()).toBe(10);

  phone.name = 'own';
  run`INSERT OR REPLACE INTO OneTimePassword (MemberID, CodeHash, AcceptedOn, AcceptedFrom) VALUES (${memberId}, '', datetime('now'), ${hashOf(Token)})`;
  expect(await change()).toBe(true);
  expect([...names, 'own'].filter(isKnown)).toEqual(['own']);
  expect(await judged()).toBe(5);
});

test("asking for a code doesn't reveal who is a member, and is limited", async () => {
  const ask = (name: string) => PostGetOTPWrapper({ Token, Username: name });
  expect(await ask('nobody@example.org')).toEqual(await ask(Username));
  await Promise.all([ask(Username), ask(Username), ask(Username), ask(Username)]);
  await expect(ask(Username)).rejects.toMatchObject({ failure: 'too many' });
  // Waits for the mails, which are sent in the background: the outbox is deleted after the tests.
  for (let mail = 1; mail <= 5; mail += 1) await takeMail(Username);
});
