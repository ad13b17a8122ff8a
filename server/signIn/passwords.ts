import { randomBytes, randomInt, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { takeTurns } from '../calls/turns';

const derive = promisify<string, Buffer, number, object, Buffer>(scrypt);
const cost = { N: 2 ** 14, r: 8, p: 5 };
const keyLength = 32;

// Files and packed answers need the same few threads, so passwords never take them all.
const inTurn = takeTurns({ atOnce: 2, waiting: 100 });

// Two phones may write one letter with an accent in two ways.
const keyOf = (password: string, salt: Buffer, site: string) => inTurn(site, () => derive(password.normalize('NFKC'), salt, keyLength, cost));

/** A salted hash, which tells nobody the password. `site` is where the caller is, with whom others there take turns. */
export async function hashPassword(password: string, site = ''): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('base64url')}.${(await keyOf(password, salt, site)).toString('base64url')}`;
}

/** Takes as long where there is no hash, so that nobody learns from the time whether there is one. */
export async function isPassword(password: string, hash = '', site = ''): Promise<boolean> {
  const [salt = '', key = ''] = hash.split('.');
  const expected = Buffer.from(key, 'base64url');
  const given = await keyOf(password, Buffer.from(salt, 'base64url'), site);
  return expected.length === given.length && timingSafeEqual(expected, given);
}

const randomOf = (letters: string) => letters[randomInt(letters.length)]!;

/** A first password, easy to read and to type: "bado-rimu-wole-nisa". */
export function randomPassword(): string {
  const syllable = () => randomOf('bdghlmnrstvw') + randomOf('aeiou');
  return Array.from({ length: 4 }, () => syllable() + syllable()).join('-');
}

/** Four digits, the first of them no zero. */
export const randomCode = () => String(randomInt(1000, 10_000));
