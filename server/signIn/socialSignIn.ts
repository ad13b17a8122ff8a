import { createHash, randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { type JWTPayload, jwtVerify } from 'jose';
import type { Caller } from '../calls/caller';
import { expire } from '../calls/expiry';
import { demand } from '../calls/replies';
import { upTo } from '../calls/requestSize';
import { one, run, sql } from '../database';
import { pageBackToApp } from '../pages';
import { settings } from '../settings';
import { oneTimeKeys } from './oneTimeKeys';
import type { SocialAccount } from './socialAccounts';
import type { SocialProvider } from './socialProviders';

/** A login in progress on a provider's page. */
interface Visit {
  provider: SocialProvider;
  phone: string;
  isInShell: boolean;
  nonce: string;
  verifier: string;
}

/** What the provider has sent back. If the member has cancelled, there is neither a code nor a proof. */
interface Answer {
  /** The server exchanges it for a token that says who has logged in. */
  code?: string;
  /** The token itself, if the phone got it directly from the provider. */
  proof?: string;
  /** Apple sends the name only with the first login, and only here. */
  user: string;
}

type Return = Visit & Answer;

// A visit's key is sent to the provider, which returns it. The key of a return is sent to the app, and works only on the phone where the login began.
const visits = oneTimeKeys<Visit>(20);
const returns = oneTimeKeys<Return>(5);

const returnPath = '/social-sign-in';
const returnAddress = () => settings.address + returnPath;

/** Returns the address of the provider's login page. */
export function beginVisit(provider: SocialProvider, isInShell: boolean, { phone }: Caller): string {
  const [nonce, verifier] = [randomBytes(32).toString('base64url'), randomBytes(32).toString('base64url')];
  const query = new URLSearchParams({
    client_id: provider.clientId,
    redirect_uri: returnAddress(),
    response_type: 'code',
    scope: provider.scope,
    state: visits.keep({ provider, phone, isInShell, nonce, verifier }),
    ...(provider.hasNonce && { nonce }),
    ...(provider.hasChallenge && { code_challenge: createHash('sha256').update(verifier).digest('base64url'), code_challenge_method: 'S256' }),
    ...(provider.responseMode && { response_mode: provider.responseMode }),
  });
  // Some providers don't read "+" as a space.
  return `${provider.authorization}?${query.toString().replaceAll('+', '%20')}`;
}

/** Returns the ticket with which the app finds out who has logged in; `undefined` if there was no such login. */
export function endVisit(key: string, answer: Answer) {
  const visit = visits.take(key);
  return visit && { isInShell: visit.isInShell, ticket: returns.keep({ ...visit, ...answer }) };
}

/** The address that providers send members back to. It leads straight on to the app. */
export const socialReturn = new Hono().on(['GET', 'POST'], returnPath, upTo(10_000), async ({ req, redirect, html }) => {
  const given = new URLSearchParams(req.method === 'POST' ? await req.text() : new URL(req.url).search);
  const ended = endVisit(given.get('state') ?? '', { code: given.get('code') ?? '', user: given.get('user') ?? '' });
  const screen = `/Gradum/SocialSignIn?Ticket=${ended?.ticket ?? ''}`;
  return ended?.isInShell ? html(await pageBackToApp(`gradum://app${screen}`)) : redirect(screen, 303);
});

/** Finds out from the provider who has logged in with this ticket. */
export async function accountOfReturn(ticket: string, { phone }: Caller): Promise<SocialAccount> {
  const back = returns.take(ticket);
  demand(back && back.phone === phone, 'That took too long. Please try again.');
  const { provider, code, proof, user } = back;
  demand(code || proof, provider.name === 'LinkedIn' ? 'You have cancelled Login in Linkedin' : `You cancelled logging in with ${provider.name}.`);
  const claims = await claimsOf(back).catch((error: Error) => {
    // Log only the message: the rest could contain personal data.
    console.error(`${provider.name} login failed: ${error.message}`);
  });
  demand(claims, provider.failure ?? `${provider.name} couldn't tell us who you are. Try again, or use your e-mail address and password.`);
  const { sub: SocialID = '', email, email_verified, given_name, family_name, picture } = claims;
  const { FName, LName } = provider.responseMode ? GetAppleDetails(SocialID, user) : { FName: given_name, LName: family_name };
  return {
    provider,
    profile: { SocialID, email: textOf(email), fname: textOf(FName), lname: textOf(LName) },
    isVerified: String(email_verified) === 'true',
    picture: textOf(picture),
  };
}

async function claimsOf(back: Return): Promise<JWTPayload> {
  const { keySet, issuer, clientId, appId, hasNonce } = back.provider;
  const requirements = { issuer, audience: back.proof ? [clientId, appId] : clientId, algorithms: ['RS256'], requiredClaims: ['sub', 'exp'] };
  const { payload } = await jwtVerify(back.proof || (await Token_Authorize(back)), keySet, requirements);
  // Without this check, a phone could use any token that it has ever received.
  if ((hasNonce || back.proof) && payload.nonce !== back.nonce) throw new Error('the token belongs to another login');
  return payload;
}

async function Token_Authorize({ provider, code = '', verifier }: Return): Promise<string> {
  const { clientId, clientSecret, secret, tokens, hasChallenge } = provider;
  const body = new URLSearchParams({
    grant_type: 'authorization_code',
    code,
    redirect_uri: returnAddress(),
    client_id: clientId,
    client_secret: secret ? await secret(clientId, clientSecret) : clientSecret,
    ...(hasChallenge && { code_verifier: verifier }),
  });
  const answer = await fetch(tokens, { method: 'POST', body, headers: { Accept: 'application/json' }, redirect: 'error', signal: AbortSignal.timeout(10_000) });
  if (!answer.ok) throw new Error(`the code was answered with status ${answer.status}`);
  return ((await answer.json()) as { id_token: string }).id_token;
}

const textOf = (claim: unknown) => (typeof claim === 'string' ? claim : '');

expire(sql`AppleName`, sql`SocialID`, sql`ToldOn < date('now', '-90 days')`);

/** The name from this login or an earlier one. */
function GetAppleDetails(id: string, user: string): { FName?: string; LName?: string } {
  const { firstName, lastName } = nameIn(user);
  if (firstName || lastName) run`INSERT OR REPLACE INTO AppleName (SocialID, FName, LName) VALUES (${id}, ${textOf(firstName)}, ${textOf(lastName)})`;
  return one`SELECT FName, LName FROM AppleName WHERE SocialID = ${id}` ?? {};
}

function nameIn(user: string): { firstName?: unknown; lastName?: unknown } {
  try {
    return JSON.parse(user).name ?? {};
  } catch {
    return {};
  }
}
