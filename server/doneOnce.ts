import { createCipheriv, createDecipheriv, createHash, randomBytes } from 'node:crypto';
import type { Caller } from './caller';
import { inTransaction, one, run } from './database';

export interface Outcome {
  /** The answer as JSON text. */
  text: string;
  /** What was refused has changed nothing: the next try is judged anew. */
  isRefused: boolean;
}

interface KeptAnswer {
  text: string;
  /** The session that was opened with it. */
  session: string;
}

/** Writes under way, by the hash of their draft. */
const running = new Map<string, Promise<KeptAnswer>>();

/**
 * Does the work of a draft once. Whoever sends it again, because the answer got lost, gets the first
 * answer, also after a restart. `work` that is done at once is in one transaction with its answer.
 */
export async function doOnce(draft: string, caller: Caller, work: () => Outcome | Promise<Outcome>): Promise<string> {
  const name = hashOf('name', draft).toString('base64url');
  let answer = running.get(name) ?? read(name, draft);
  if (!answer) {
    answer = act();
    running.set(name, answer);
    const end = () => running.delete(name);
    answer.then(end, end);
  }
  const { text, session } = await answer;
  caller.openedSession = session;
  return text;

  async function act(): Promise<KeptAnswer> {
    return inTransaction(() => {
      const outcome = work();
      return outcome instanceof Promise ? outcome.then(keep) : keep(outcome);
    });
  }

  function keep({ text, isRefused }: Outcome): KeptAnswer {
    const kept = { text, session: caller.openedSession };
    if (!isRefused) {
      run`DELETE FROM KeptAnswer WHERE KeptOn < datetime('now', '-15 minutes')`;
      run`INSERT INTO KeptAnswer (Draft, Content) VALUES (${name}, ${encrypt(draft, JSON.stringify(kept))})`;
    }
    return kept;
  }
}

function read(name: string, draft: string): KeptAnswer | undefined {
  const kept = one<{ Content: ArrayBuffer }>`SELECT Content FROM KeptAnswer WHERE Draft = ${name} AND KeptOn >= datetime('now', '-15 minutes')`;
  return kept && JSON.parse(decrypt(draft, Buffer.from(kept.Content)));
}

const hashOf = (purpose: string, draft: string) => createHash('sha256').update(`${purpose} ${draft}`).digest();

const cipher = 'aes-256-gcm';
const [ivLength, tagLength] = [12, 16];

/** Nobody but the phone that made the draft knows the key: an answer may hold a session. */
function encrypt(draft: string, text: string): Buffer {
  const iv = randomBytes(ivLength);
  const encryption = createCipheriv(cipher, hashOf('key', draft), iv);
  const content = Buffer.concat([encryption.update(text, 'utf8'), encryption.final()]);
  return Buffer.concat([iv, encryption.getAuthTag(), content]);
}

function decrypt(draft: string, encrypted: Buffer): string {
  const decryption = createDecipheriv(cipher, hashOf('key', draft), encrypted.subarray(0, ivLength));
  decryption.setAuthTag(encrypted.subarray(ivLength, ivLength + tagLength));
  return Buffer.concat([decryption.update(encrypted.subarray(ivLength + tagLength)), decryption.final()]).toString('utf8');
}
