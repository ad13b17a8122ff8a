import { createChallenge, type Payload, randomInt, verifySolution } from 'altcha-lib';
import { deriveKey } from 'altcha-lib/algorithms/pbkdf2';
import { expire } from '../calls/expiry';
import { one, run, sql } from '../database';
import { secret } from '../secret';

const hmacSignatureSecret = secret('captcha secret');
const lifetimeMinutes = 20;
expire(sql`UsedCaptcha`, sql`Hash`, sql`UsedOn < datetime('now', '-1 day')`);

/** A new captcha for the form, as JSON text. */
export async function newChallenge(): Promise<string> {
  const expiresAt = new Date(Date.now() + lifetimeMinutes * 60_000);
  // Takes a phone about a second.
  const effort = { algorithm: 'PBKDF2/SHA-256', cost: 5000, counter: randomInt(400, 100) };
  return JSON.stringify(await createChallenge({ ...effort, expiresAt, deriveKey, hmacSignatureSecret }));
}

/** Returns an identifier of the solution if it is correct and hasn't expired. */
async function solved(response: string): Promise<string | undefined> {
  try {
    const { challenge, solution } = JSON.parse(atob(response)) as Payload;
    const { verified } = await verifySolution({ challenge, solution, deriveKey, hmacSignatureSecret });
    return verified ? challenge.signature : undefined;
  } catch {
    return undefined;
  }
}

export async function isSolved(response: string): Promise<boolean> {
  const name = await solved(response);
  return name !== undefined && !one`SELECT 1 FROM UsedCaptcha WHERE Hash = ${name}`;
}

/** Like `isSolved`, but returns true only once for each solution. */
export async function useSolution(response: string): Promise<boolean> {
  const name = await solved(response);
  if (!name) return false;
  return run`INSERT OR IGNORE INTO UsedCaptcha (Hash) VALUES (${name}) RETURNING Hash`.length > 0;
}
