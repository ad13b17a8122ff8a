import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { secret } from './secret';

export const tokenLifetimeSeconds = 24 * 60 * 60;

const key = secret('access token secret');

const sign = (content: string) => createHmac('sha256', key).update(content).digest('base64url');

/** A token of an installation. It names no member, and lets nobody do what only members may. */
export function issueAccessToken(now = Date.now()): string {
  const content = `${Math.floor(now / 1000) + tokenLifetimeSeconds}.${randomBytes(9).toString('base64url')}`;
  return `${content}.${sign(content)}`;
}

export function isAccessToken(token: string, now = Date.now()): boolean {
  const [expiry = '', salt = '', signature = ''] = token.split('.');
  const expected = Buffer.from(sign(`${expiry}.${salt}`));
  const given = Buffer.from(signature);
  return given.length === expected.length && timingSafeEqual(given, expected) && Number(expiry) * 1000 > now;
}
