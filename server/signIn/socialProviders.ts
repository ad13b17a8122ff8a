import { createRemoteJWKSet, importPKCS8, SignJWT } from 'jose';
import { setting, webAddress } from '../settings';

const { env } = process;

interface Differences {
  /** The names under which it signs its tokens. */
  issuer: string | string[];
  /** The page where a member says who he is. */
  authorization: string;
  /** Where a code is exchanged for tokens. */
  tokens: string;
  /** Where it publishes the keys that it signs with. */
  keys: string;
  /** The addresses under which it shows its members' pictures, as a pattern. */
  pictures: string;
  scope: string;
  /** Repeats in the token what the server made up for this one login. */
  hasNonce: boolean;
  /** Gives the tokens only to whoever asked for the code (PKCE). */
  hasChallenge: boolean;
  /** In which form the answer comes, where it is not an address. */
  responseMode?: string;
  /** What the app proves itself with, where it is not the secret itself. */
  secret?(clientId: string, key: string): Promise<string>;
}

/** The app's account there, and other endpoints than the usual ones, are settings. The README lists their names. */
function provider(name: string, usual: Differences) {
  const nameOf = (thing: string) => `${name.toUpperCase()}_${thing}`;
  const said = (thing: string) => env[nameOf(thing)];
  return {
    ...usual,
    name,
    clientId: said('CLIENT_ID') ?? '',
    clientSecret: said('CLIENT_SECRET') ?? '',
    /** As which it knows the app on phones, where that is not the same. */
    appId: said('APP_ID') ?? said('CLIENT_ID') ?? '',
    issuer: said('ISSUER') ?? usual.issuer,
    authorization: webAddress(nameOf('AUTHORIZATION'), usual.authorization),
    tokens: webAddress(nameOf('TOKENS'), usual.tokens),
    pictures: setting(nameOf('PICTURES'), new RegExp(usual.pictures), 'a regular expression', (pattern) => new RegExp(pattern)),
    keySet: createRemoteJWKSet(new URL(webAddress(nameOf('KEYS'), usual.keys))),
  };
}

export type SocialProvider = ReturnType<typeof provider>;

/** All of them sign who has logged in, as OpenID Connect describes it. */
export const socialProviders: SocialProvider[] = [
  provider('Apple', {
    issuer: 'https://appleid.apple.com',
    authorization: 'https://appleid.apple.com/auth/authorize',
    tokens: 'https://appleid.apple.com/auth/token',
    keys: 'https://appleid.apple.com/auth/keys',
    // It has none.
    pictures: '^$',
    scope: 'name email',
    hasNonce: true,
    hasChallenge: false,
    responseMode: 'form_post',
    secret: appleSecret,
  }),
  provider('LinkedIn', {
    issuer: ['https://www.linkedin.com/oauth', 'https://www.linkedin.com'],
    authorization: 'https://www.linkedin.com/oauth/v2/authorization',
    tokens: 'https://www.linkedin.com/oauth/v2/accessToken',
    keys: 'https://www.linkedin.com/oauth/openid/jwks',
    pictures: '^https://media\\.licdn\\.com/',
    scope: 'openid profile email',
    hasNonce: false,
    hasChallenge: false,
  }),
  // It never says that it has verified an address, so a member's password must tell once whose account it is.
  provider('Facebook', {
    issuer: 'https://www.facebook.com',
    authorization: 'https://www.facebook.com/dialog/oauth',
    tokens: 'https://graph.facebook.com/oauth/access_token',
    keys: 'https://www.facebook.com/.well-known/oauth/openid/jwks/',
    pictures: '^https://[\\w.-]+\\.(fbsbx\\.com|fbcdn\\.net)/',
    scope: 'openid public_profile email',
    hasNonce: true,
    hasChallenge: true,
  }),
  provider('Google', {
    issuer: ['https://accounts.google.com', 'accounts.google.com'],
    authorization: 'https://accounts.google.com/o/oauth2/v2/auth',
    tokens: 'https://oauth2.googleapis.com/token',
    keys: 'https://www.googleapis.com/oauth2/v3/certs',
    pictures: '^https://[\\w-]+\\.googleusercontent\\.com/',
    scope: 'openid profile email',
    hasNonce: true,
    hasChallenge: true,
  }),
];

/** Apple knows the app by a secret that the app's own key has just signed. */
async function appleSecret(clientId: string, key: string): Promise<string> {
  return new SignJWT()
    .setProtectedHeader({ alg: 'ES256', kid: env.APPLE_KEY_ID })
    .setIssuer(env.APPLE_TEAM_ID ?? '')
    .setSubject(clientId)
    .setAudience('https://appleid.apple.com')
    .setIssuedAt()
    .setExpirationTime('5 minutes')
    .sign(await importPKCS8(key.replaceAll('\\n', '\n'), 'ES256'));
}
