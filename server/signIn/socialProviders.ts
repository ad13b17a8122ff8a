import { createRemoteJWKSet, importPKCS8, SignJWT } from 'jose';
import { setting, webAddress } from '../settings';

const { env } = process;

interface Differences {
  /** The issuer names in the provider's tokens. */
  issuer: string | string[];
  /** The address of the login page. */
  authorization: string;
  /** The address where a code is exchanged for tokens. */
  tokens: string;
  /** The address of the public keys for the tokens' signatures. */
  keys: string;
  /** A pattern for the addresses of members' pictures. */
  pictures: string;
  scope: string;
  /** The provider includes our nonce in the token. */
  hasNonce: boolean;
  /** The provider supports PKCE: only the server that started the login can exchange its code. */
  hasChallenge: boolean;
  /** How the answer is sent, if it isn't part of the address. */
  responseMode?: string;
  /** What members are told if the login fails. By default, a sentence with the provider's name. */
  failure?: string;
  /** Creates the client secret, if it isn't the one in the settings. */
  secret?(clientId: string, key: string): Promise<string>;
}

/** The app's account and, if they differ from the usual ones, the provider's addresses come from the settings. The README lists them. */
function provider(name: string, usual: Differences) {
  const nameOf = (thing: string) => `${name.toUpperCase()}_${thing}`;
  const said = (thing: string) => env[nameOf(thing)];
  return {
    ...usual,
    name,
    clientId: said('CLIENT_ID') ?? '',
    clientSecret: said('CLIENT_SECRET') ?? '',
    /** The app's id on phones, if it differs from `clientId`. */
    appId: said('APP_ID') ?? said('CLIENT_ID') ?? '',
    issuer: said('ISSUER') ?? usual.issuer,
    authorization: webAddress(nameOf('AUTHORIZATION'), usual.authorization),
    tokens: webAddress(nameOf('TOKENS'), usual.tokens),
    pictures: setting(nameOf('PICTURES'), new RegExp(usual.pictures), 'a regular expression', (pattern) => new RegExp(pattern)),
    keySet: createRemoteJWKSet(new URL(webAddress(nameOf('KEYS'), usual.keys))),
  };
}

export type SocialProvider = ReturnType<typeof provider>;

/** All providers return a signed token, as defined by OpenID Connect. */
export const socialProviders: SocialProvider[] = [
  provider('Apple', {
    issuer: 'https://appleid.apple.com',
    authorization: 'https://appleid.apple.com/auth/authorize',
    tokens: 'https://appleid.apple.com/auth/token',
    keys: 'https://appleid.apple.com/auth/keys',
    // Apple has no pictures.
    pictures: '^$',
    scope: 'name email',
    hasNonce: true,
    hasChallenge: false,
    responseMode: 'form_post',
    failure: "Couldn't connect with apple at this moment",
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
  // Facebook doesn't say whether an address is verified, so a member must enter their password once to link the account.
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
    failure: "Couldn't connect with gmail at this moment please try again later",
  }),
];

/** Apple requires a client secret that is signed with the app's key and expires soon. */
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
