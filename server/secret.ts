import { randomBytes } from 'node:crypto';
import { one, run } from './database';

/** A secret of this installation, which nobody ever has to choose. */
export function secret(name: string): string {
  run`INSERT OR IGNORE INTO Setting (Name, Value) VALUES (${name}, ${randomBytes(32).toString('hex')})`;
  return one<{ Value: string }>`SELECT Value FROM Setting WHERE Name = ${name}`!.Value;
}
