import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { one, run } from './database';

/** A secret of this installation. It is generated at random on first use. */
export function secret(name: string): string {
  run`INSERT OR IGNORE INTO Setting (Name, Value) VALUES (${name}, ${randomBytes(32).toString('hex')})`;
  return one<{ Value: string }>`SELECT Value FROM Setting WHERE Name = ${name}`!.Value;
}

/** Returns functions that sign texts with the secret of this name, and check such signatures. */
export function signatures(name: string) {
  const key = secret(name);
  const sign = (text: string) => createHmac('sha256', key).update(text).digest('base64url');
  return {
    sign,
    isOf(text: string, signature: string): boolean {
      const [expected, given] = [Buffer.from(sign(text)), Buffer.from(signature)];
      return given.length === expected.length && timingSafeEqual(given, expected);
    },
  };
}
