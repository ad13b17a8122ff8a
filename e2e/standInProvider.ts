import { createHash, randomUUID } from 'node:crypto';
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { type CryptoKey, exportJWK, exportPKCS8, generateKeyPair, jwtVerify, SignJWT } from 'jose';

export interface Person {
  /** The person's permanent id at the provider, which stays the same if the e-mail address changes. */
  sub?: string;
  given_name: string;
  family_name: string;
  /** Missing if the person doesn't share it with the app. */
  email?: string;
  email_verified?: boolean | string;
}

interface Forgery {
  claims?: object;
  key?: CryptoKey;
}

/** A picture of a single pixel. */
const picture = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==', 'base64');
const clientSecret = 'known to both';
const names = ['Apple', 'LinkedIn', 'Facebook', 'Google'];
const clientIdAt = (name: string) => `gradum at ${name}`;

/** Starts a sign-in provider on this machine that behaves like the real ones. On its page, the test chooses who logs in. */
export async function startProvider(people: Person[] = []) {
  const [own, ofApp] = await Promise.all([generateKeyPair('RS256'), generateKeyPair('ES256', { extractable: true })]);
  const published = { keys: [{ ...(await exportJWK(own.publicKey)), kid: 'own', alg: 'RS256' }] };
  const codes = new Map<string, { person: Person; asked: URLSearchParams }>();
  const forged: Forgery = {};
  const known = new Set<Person>();
  const web = new Hono();
  const server = serve({ fetch: web.fetch, port: 0 });
  await once(server, 'listening');
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;

  /** What the provider's page sends back; an error if nobody has logged in. */
  function answerOf(person: Person | undefined, asked: URLSearchParams): Record<string, string> {
    const state = asked.get('state')!;
    if (!person) return { error: 'access_denied', state };
    const code = randomUUID();
    codes.set(code, { person, asked });
    if (!asked.has('response_mode') || known.has(person)) return { code, state };
    const { given_name: firstName, family_name: lastName } = person;
    return { code, state, user: JSON.stringify({ name: { firstName, lastName } }) };
  }

  function formOf(person: Person | undefined, asked: URLSearchParams): string {
    const fields = Object.entries(answerOf(person, asked)).map(([name, value]) => `<input type="hidden" name="${name}" value='${value}'>`);
    const method = asked.has('response_mode') ? 'post' : 'get';
    return `<form method="${method}" action="${asked.get('redirect_uri')}">${fields.join('')}<button>${person ? (person.email ?? person.given_name) : 'Cancel'}</button></form>`;
  }

  web.get('/authorization', ({ req, html }) => {
    const asked = new URL(req.url).searchParams;
    return html([...people, undefined].map((person) => formOf(person, asked)).join(''));
  });

  web.get('/keys', ({ json }) => json(published));
  web.get('/picture', ({ body }) => body(new Uint8Array(picture)));

  async function isApp(secret: string): Promise<boolean> {
    if (secret === clientSecret) return true;
    const isSignedByApp = jwtVerify(secret, ofApp.publicKey, { issuer: 'team', subject: clientIdAt('Apple'), audience: 'https://appleid.apple.com' });
    return isSignedByApp.then(
      () => true,
      () => false,
    );
  }

  /** The signed token that says who has logged in. */
  async function tokenOf(person: Person, asked: URLSearchParams): Promise<string> {
    const now = Math.floor(Date.now() / 1000);
    // Apple sends the name beside the token, and only the first time, so it isn't in the token itself.
    const { given_name, family_name, email_verified, ...account } = person;
    const isFacebook = asked.get('client_id') === clientIdAt('Facebook');
    const claims = {
      iss: address,
      aud: asked.get('client_id')!,
      sub: `id of ${person.given_name}`,
      iat: now,
      exp: now + 300,
      ...(asked.has('nonce') && { nonce: asked.get('nonce') }),
      ...account,
      // Facebook never says whether an address is verified.
      ...(!isFacebook && { email_verified }),
      ...(!asked.has('response_mode') && { given_name, family_name, picture: `${address}/picture` }),
      ...forged.claims,
    };
    return new SignJWT(claims).setProtectedHeader({ alg: 'RS256', kid: 'own' }).sign(forged.key ?? own.privateKey);
  }

  web.post('/tokens', async ({ req, json }) => {
    const given = new URLSearchParams(await req.text());
    const { person, asked } = codes.get(given.get('code')!) ?? {};
    codes.delete(given.get('code')!);
    const challenge = asked?.get('code_challenge');
    const isSamePhone = !challenge || challenge === createHash('sha256').update(given.get('code_verifier')!).digest('base64url');
    const isSameApp = asked?.get('redirect_uri') === given.get('redirect_uri') && (await isApp(given.get('client_secret')!));
    if (!person || !asked || !isSamePhone || !isSameApp) return json({ error: 'invalid_grant' }, 400);
    known.add(person);
    return json({ access_token: randomUUID(), token_type: 'Bearer', id_token: await tokenOf(person, asked) });
  });

  const settingsOf = (name: string) => ({
    CLIENT_ID: clientIdAt(name),
    CLIENT_SECRET: clientSecret,
    ISSUER: address,
    AUTHORIZATION: `${address}/authorization`,
    TOKENS: `${address}/tokens`,
    KEYS: `${address}/keys`,
    PICTURES: `^${address}/picture$`,
  });
  const settings: Record<string, string> = {
    ...Object.fromEntries(names.flatMap((name) => Object.entries(settingsOf(name)).map(([thing, value]) => [`${name.toUpperCase()}_${thing}`, value]))),
    APPLE_CLIENT_SECRET: await exportPKCS8(ofApp.privateKey),
    APPLE_TEAM_ID: 'team',
    APPLE_KEY_ID: 'key',
  };

  return { settings, answerOf, tokenOf, forged, stop: () => server.close() };
}
