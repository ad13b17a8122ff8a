import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';
import { type Challenge, solveChallenge } from 'altcha-lib';
import { deriveKey } from 'altcha-lib/algorithms/pbkdf2';
import { beforeEach, expect, test, vi } from 'vitest';
import { ChangePassword, LoginFlow, PostProfileWrapper } from '../../app/Gm_Profile_MCS/serverActions';
import { GetCaptchaSiteKey, Validate } from '../../app/Gm_Profile_MCW/serverActions';
import { isSuccessful } from '../../app/runtime/records/reply';
import { Caller } from '../calls/caller';
import { one, run } from '../database';
import { settings } from '../settings';
import { addMember, callAs, phone, Token, takeMail } from '../testServer';
import { justRegistered } from './registration';

run`INSERT INTO School (ID, ShortName, Name) VALUES (3, 'HV', 'Harbour View')`;
run`INSERT INTO Choice (List, ID, Name) VALUES ('Batch', 7, '2016')`;
run`INSERT INTO Country (ID, Name, CallCode, Iso2) VALUES (44, 'United Kingdom', '+44', 'GB')`;

const mira = {
  Email: 'mira@example.org',
  FName: 'Mira',
  LName: 'Lind',
  SchoolID: 3,
  BatchID: 7,
  DOB: '1998-05-14 00:00:00',
  CountryID: 44,
  MobNo: '7700900123',
};

/** Solves a captcha as the form does, and returns what it sends. */
async function solveCaptcha(): Promise<string> {
  const challenge: Challenge = JSON.parse((await GetCaptchaSiteKey()).SiteKey);
  return btoa(JSON.stringify({ challenge, solution: await solveChallenge({ challenge, deriveKey }) }));
}

const register = async (given: Partial<typeof mira>, CaptchaResponse: string) =>
  (await PostProfileWrapper({ Authorization: Token, Request: { ...mira, ...given, CaptchaResponse } })).Response;

beforeEach(() => callAs(0));

test('a new member gets a first password by mail, and must change it', async () => {
  phone.name = 'of Mira';
  const { Result } = await register({}, await solveCaptcha());
  const id = Number(Result.Userid);
  expect(one`SELECT SchoolID, BatchID FROM SchoolEntry WHERE UserID = ${id}`).toEqual({ SchoolID: 3, BatchID: 7 });
  const Password = /^\w{4}(-\w{4}){3}$/m.exec(await takeMail('mira@example.org'))![0];
  const Request = { UserName: 'mira@example.org', Password, Source: 'Mobile', IsTouchID: false, IsSocialLogin: false };
  expect(await LoginFlow({ Token, Request })).toMatchObject({ SuccessFlag: true, IsChangePassword: true });
  // A neighbour's phone has the same IP address.
  expect(['of Mira', 'of a neighbour', ''].map((name) => justRegistered(new Caller('', '::1', name), id))).toEqual([true, false, false]);
  // Somebody else may have entered this e-mail address. Once its owner has logged in, only they can change anything.
  await ChangePassword({ Token, Request: { Username: 'mira@example.org', OldPassword: Password, NewPassword: 'battery staple' } });
  expect(justRegistered(new Caller('', '::1', 'of Mira'), id)).toBe(false);
});

test.each([
  ['550 5.1.2 Recipient address rejected: Domain not found', "We can't send mail to this e-mail address"],
  ['550 relay not permitted', 'server failed'],
  ['451 Try again later', 'server failed'],
])('if the mail server says "%s", a new member reads "%s", and can try again', async (reply, sentence) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const Email = `${crypto.randomUUID()}@gmial.example`;
  const mailServer = createServer((socket) => {
    socket.write('220 mail.example\r\n');
    socket.on('data', (line) => socket.write(`${/^RCPT/.test(String(line)) ? reply : '250 OK'}\r\n`));
  }).listen(0);
  await once(mailServer, 'listening');
  settings.mailServer = `smtp://localhost:${(mailServer.address() as AddressInfo).port}`;
  await expect(register({ Email }, await solveCaptcha())).rejects.toThrow(sentence);
  settings.mailServer = '';
  mailServer.close();
  expect(isSuccessful(await register({ Email }, await solveCaptcha()))).toBe(true);
});

test('a solved captcha is valid for one registration, and a forged one for none', async () => {
  const solution = await solveCaptcha();
  const isValid = async (CaptchaResponse: string) => (await Validate({ SecretKey: '', CaptchaResponse })).IsValid;
  expect(await isValid(solution)).toBe(true);
  expect(isSuccessful(await register({ Email: 'one@example.org' }, solution))).toBe(true);
  expect(await isValid(solution)).toBe(false);
  expect(isSuccessful(await register({ Email: 'two@example.org' }, solution))).toBe(false);

  const easier = JSON.parse(atob(await solveCaptcha()));
  easier.challenge.parameters.keyPrefix = easier.solution.derivedKey.slice(0, 2);
  for (const forged of ['', 'no Base64', btoa('null'), btoa('{}'), btoa(JSON.stringify(easier))]) expect(await isValid(forged)).toBe(false);
});

test('an e-mail address that is already in use is refused, whatever its capitals', async () => {
  addMember({ UserName: 'taken@example.org' });
  const { Result } = await register({ Email: 'Taken@Example.org' }, await solveCaptcha());
  expect(Result).toMatchObject({ SuccessFlag: 'False', ErrorMsg: expect.stringContaining('already has an account'), Userid: '' });
});

test.each([
  [{ Email: 'mira@harbour' }, 'e-mail address'],
  [{ Email: 'mira@example.org,other@example.org' }, 'e-mail address'],
  [{ FName: '  ' }, 'first name'],
  [{ LName: '' }, 'last name'],
  [{ FName: 'Cheap pills at www.pills.example' }, 'web addresses'],
  [{ LName: 'PILLS.COM' }, 'web addresses'],
  [{ LName: 'таблетки.рф' }, 'web addresses'],
  [{ SchoolID: 99 }, 'school'],
  [{ BatchID: 0 }, 'year'],
  [{ DOB: '' }, 'date of birth'],
  [{ DOB: '1899-12-31 00:00:00' }, 'date of birth'],
  [{ DOB: '2999-01-01 00:00:00' }, 'date of birth'],
  [{ CountryID: 0 }, 'country code'],
  [{ MobNo: '+44 7700' }, 'mobile number'],
])('%j is refused with a message about the %s', async (given, subject) => {
  const { Result } = await register(given, '');
  expect(Result).toMatchObject({ SuccessFlag: 'False', ErrorMsg: expect.stringContaining(subject) });
});

test.each(['Dr. Ana-Maria', "O'Neill jr.", 'J.R.R.', 'MD.KHAN', 'St.John', 'எஸ்.ரமேஷ்', '李小龍'])('"%s" is accepted as a name', async (name) => {
  const { Result } = await register({ FName: name, LName: name, MobNo: '' }, '');
  expect(Result.ErrorMsg).toContain('mobile number');
});
