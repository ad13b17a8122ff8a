import { one, run } from '../database';
import { settings } from '../settings';

const name = 'invitation';

/** The text with which members invite their friends. */
export function invitation(): string {
  const written = one<{ Value: string }>`SELECT Value FROM Setting WHERE Name = ${name}`?.Value;
  return written ?? `Join me on Gradum, where the graduates of our schools meet: ${settings.address}`;
}

export function changeInvitation(text: string): void {
  run`INSERT OR REPLACE INTO Setting (Name, Value) VALUES (${name}, ${text})`;
}
