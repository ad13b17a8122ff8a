import { generateKeyPair } from 'jose';
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BeginSocialLogin, ChangePassword, ClaimSocialAccount, EndSocialLogin, LoginFlow } from '../../app/Gm_Profile_MCS/serverActions';
import { type Person, startProvider } from '../../e2e/standInProvider';

const provider = await startProvider();
Object.assign(process.env, provider.settings);
// Set the environment first: the server reads its settings when it starts.
const { addMember, address, callAs, phone, Token } = await import('../testServer');
const { run } = await import('../database');
const { hashPassword } = await import('./passwords');
const { peopleSeenBy } = await import('../community/people');
const logged = vi.spyOn(console, 'error').mockImplementation(() => {});

afterAll(provider.stop);
beforeEach(() => {
  callAs(0);
  phone.name = "Noor's phone";
});
afterEach(() => {
  provider.forged.claims = undefined;
  provider.forged.key = undefined;
});

const noor: Person = { given_name: 'Noor', family_name: 'Haddad', email: 'noor@example.org', email_verified: true };

/** Starts a login on the phone, agrees on the provider's page, and returns the ticket that leads back to the app. */
async function ticketOf(person: Person | undefined, { Provider = 'Google', IsInShell = false } = {}): Promise<string> {
  const { Address } = await BeginSocialLogin({ Token, Provider, IsInShell });
  return (await returnWith(provider.answerOf(person, new URL(Address).searchParams), Provider)).searchParams.get('Ticket')!;
}

async function returnWith(answer: Record<string, string>, Provider = 'Google'): Promise<URL> {
  const form = new URLSearchParams(answer);
  const request = Provider === 'Apple' ? fetch(`${address}/social-sign-in`, { method: 'POST', body: form, redirect: 'manual' }) : undefined;
  const back = await (request ?? fetch(`${address}/social-sign-in?${form}`, { redirect: 'manual' }));
  const [, link = ''] = /<a href="(.*?)"/.exec(await back.text()) ?? [];
  return new URL(back.headers.get('Location') ?? link, address);
}

const logIn = (Password: string) => LoginFlow({ Token, Request: { UserName: '', Password, Source: 'Mobile', IsTouchID: false, IsSocialLogin: true } });

/** The ids of the members whom this person's account signs in: one or none. */
const signedInBy = async (person: Person, Provider: string) =>
  (await logIn(await ticketOf(person, { Provider }))).UserLists.UserDetails.map(({ UserID }) => UserID);

test.each(['Apple', 'LinkedIn', 'Google'])(
  '%s signs in the member with the same verified address, and returns the details of anybody else',
  async (Provider) => {
    const person = { ...noor, sub: `id at ${Provider}`, email: `noor@${Provider}.example` };
    const SocialProfile = { fname: 'Noor', lname: 'Haddad', email: person.email, mediaType: Provider, IsAddressKnown: false };
    for (const _ of ['first', 'again'])
      expect(await logIn(await ticketOf(person, { Provider }))).toMatchObject({ SuccessFlag: true, SocialProfile, UserLists: { UserDetails: [] } });
    const id = addMember({ UserName: person.email.toLowerCase() });
    expect(await signedInBy({ ...person, email_verified: false }, Provider)).toEqual([]);
    expect(phone.session).toBe('');
    expect(await signedInBy(person, Provider)).toEqual([id]);
    expect(phone.session).not.toBe('');
    // The e-mail address now belongs to somebody else.
    expect(await signedInBy({ ...person, sub: 'another' }, Provider)).toEqual([]);
    expect(await signedInBy({ ...person, email: 'noor@new.example' }, Provider)).toEqual([id]);
  },
);

test.each<[string, string, Partial<Person>, boolean]>([
  ['Facebook', 'an unverified address', {}, true],
  ['Apple', 'a hidden address', { email: 'x7f3@relay.example' }, false],
  ['Google', 'no address', { email: undefined }, false],
])('%s with %s signs members in after they have linked it with their password', async (Provider, _, differences, IsAddressKnown) => {
  const Username = `noor.${Provider}@example.org`;
  const Password = 'harbour-2016';
  const id = addMember({ UserName: Username, PasswordHash: await hashPassword(Password) });
  const person = { ...noor, sub: `${Provider} 7`, email: Username, ...differences };
  const introduced = async () => (await logIn(await ticketOf(person, { Provider }))).SocialProfile;
  const { Account, ...told } = await introduced();
  expect(told).toMatchObject({ IsAddressKnown, mediaType: Provider });

  await expect(ClaimSocialAccount({ Token, Account, Username, Password: 'wrong' })).rejects.toThrow();
  await ClaimSocialAccount({ Token, Account, Username, Password });
  expect(await signedInBy(person, Provider)).toEqual([id]);

  // After the password has been changed, accounts that were linked with the stolen one no longer work.
  await ChangePassword({ Token, Request: { Username, OldPassword: Password, NewPassword: 'harbour-2017' } });
  callAs(0);
  expect(await signedInBy(person, Provider)).toEqual([]);
  const { Account: another } = await introduced();
  phone.name = 'Another phone';
  await expect(ClaimSocialAccount({ Token, Account: another, Username, Password: 'harbour-2017' })).rejects.toThrow('took too long');
});

test('new members can log in with Google instead of choosing a password, and the password from their mail stops working', async () => {
  const UserName = 'newcomer@example.org';
  const id = addMember({ UserName, PasswordHash: await hashPassword('from the mail') });
  run`UPDATE Member SET MustChangePassword = 1 WHERE ID = ${id}`;
  await logIn(await ticketOf({ ...noor, email: UserName }));
  const friend = addMember();
  expect(peopleSeenBy(friend, [id])).toHaveLength(1);
  const change = () => ChangePassword({ Token, Request: { Username: UserName, OldPassword: 'from the mail', NewPassword: 'harbour-2017' } });
  expect((await change()).Response.Result.ErrorMsg).toContain("You don't have a password yet");
  callAs(0);
  expect((await change()).Response.Result.ErrorMsg).toBe("Your current password isn't right.");
  const Request = { UserName, Password: 'from the mail', Source: 'Mobile', IsTouchID: false, IsSocialLogin: false };
  expect((await LoginFlow({ Token, Request })).SuccessFlag).toBe(false);
});

test.each<[string, () => Promise<typeof provider.forged>]>([
  ['signing key', async () => ({ key: (await generateKeyPair('RS256')).privateKey })],
  ['app', async () => ({ claims: { aud: 'another app' } })],
  ['issuer', async () => ({ claims: { iss: 'https://accounts.example' } })],
  ['login', async () => ({ claims: { nonce: 'of another login' } })],
  ['expiry time', async () => ({ claims: { exp: Math.floor(Date.now() / 1000) - 3600 } })],
])("a token with the wrong %s signs nobody in, and isn't logged", async (_, forge) => {
  Object.assign(provider.forged, await forge());
  await expect(logIn(await ticketOf(noor))).rejects.toThrow("Couldn't connect with gmail at this moment please try again later");
  expect(JSON.stringify(logged.mock.lastCall)).not.toMatch(/noor|eyJ/);
});

test('a login can be completed only once, and only on the phone where it began', async () => {
  const ofOther = await ticketOf(noor);
  phone.name = 'Another phone';
  await expect(logIn(ofOther)).rejects.toThrow('took too long');
  const { Address } = await BeginSocialLogin({ Token, Provider: 'Google', IsInShell: true });
  const answer = provider.answerOf(noor, new URL(Address).searchParams);
  const back = await returnWith(answer);
  expect(back.href).toMatch(/^gradum:\/\/app\/Gradum\/SocialSignIn\?Ticket=[\w-]{43}$/);
  expect((await returnWith(answer)).searchParams.get('Ticket')).toBe('');
  await logIn(back.searchParams.get('Ticket')!);
  await expect(logIn(back.searchParams.get('Ticket')!)).rejects.toThrow('took too long');
  await expect(logIn(await ticketOf(undefined))).rejects.toThrow('You cancelled logging in with Google.');
});

test('a token that the phone got from the provider itself is valid for one login only', async () => {
  const id = addMember({ UserName: 'proven@example.org' });
  const person = { ...noor, sub: 'proven', email: 'proven@example.org' };
  const begin = async () => new URL((await BeginSocialLogin({ Token, Provider: 'Google', IsInShell: true })).Address).searchParams;
  const end = async (visit: URLSearchParams, Proof: string) =>
    logIn((await EndSocialLogin({ Token, Visit: visit.get('state')!, Proof, FirstName: '', LastName: '' })).Ticket);
  const visit = await begin();
  const proof = await provider.tokenOf(person, visit);
  expect((await end(visit, proof)).UserLists.UserDetails).toMatchObject([{ UserID: id }]);
  await expect(end(visit, proof)).rejects.toThrow('took too long');
  await expect(end(await begin(), proof)).rejects.toThrow("Couldn't connect with gmail at this moment please try again later");
  await expect(end(await begin(), '')).rejects.toThrow('You cancelled logging in with Google.');
});
