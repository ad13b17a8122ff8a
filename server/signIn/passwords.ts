import { randomBytes, randomInt, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { takeTurns } from '../calls/turns';

const derive = promisify<string, Buffer, number, object, Buffer>(scrypt);
const cost = { N: 2 ** 14, r: 8, p: 5 };
const keyLength = 32;

// Hashing shares a few threads with file access and compression, so it must never use all of them.
const inTurn = takeTurns({ atOnce: 2, waiting: 100 });

// Phones may encode the same accented letter in different ways.
const keyOf = (password: string, salt: Buffer, site: string) => inTurn(site, () => derive(password.normalize('NFKC'), salt, keyLength, cost));

/** A salted hash of the password. `site` is the caller's network; callers from the same network take turns. */
export async function hashPassword(password: string, site = ''): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('base64url')}.${(await keyOf(password, salt, site)).toString('base64url')}`;
}

/** Takes just as long if there is no hash, so that the response time doesn't reveal whether the member exists. */
export async function isPassword(password: string, hash = '', site = ''): Promise<boolean> {
  const [salt = '', key = ''] = hash.split('.');
  const expected = Buffer.from(key, 'base64url');
  const given = await keyOf(password, Buffer.from(salt, 'base64url'), site);
  return expected.length === given.length && timingSafeEqual(expected, given);
}

const randomOf = (letters: string) => letters[randomInt(letters.length)]!;

/** A first password that is easy to read and type, such as "bado-rimu-wole-nisa". */
export function randomPassword(): string {
  const syllable = () => randomOf('bdghlmnrstvw') + randomOf('aeiou');
  return Array.from({ length: 4 }, () => syllable() + syllable()).join('-');
}

/** Four digits, not starting with 0. */
export const randomCode = () => String(randomInt(1000, 10_000));
