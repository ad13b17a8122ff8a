import { randomBytes } from 'node:crypto';
import { signatures } from '../secret';

export const tokenLifetimeSeconds = 24 * 60 * 60;

const { sign, isOf } = signatures('access token secret');

/** Creates an access token for one installation. It doesn't identify a member, so it isn't enough for actions that only members may call. */
export function issueAccessToken(now = Date.now()): string {
  const content = `${Math.floor(now / 1000) + tokenLifetimeSeconds}.${randomBytes(9).toString('base64url')}`;
  return `${content}.${sign(content)}`;
}

export function isAccessToken(token: string, now = Date.now()): boolean {
  const [expiry = '', salt = '', signature = ''] = token.split('.');
  return isOf(`${expiry}.${salt}`, signature) && Number(expiry) * 1000 > now;
}
