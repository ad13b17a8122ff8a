import { createCipheriv, createDecipheriv, createHash, randomBytes } from 'node:crypto';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import { inTransaction, one, rowsWritten, run, sql } from '../database';
import { keysTaken } from '../signIn/oneTimeKeys';
import type { Caller } from './caller';
import { deleteExpired, expire } from './expiry';

export interface Outcome {
  /** The answer as JSON text. */
  text: string;
  /** A refusal isn't stored, so that the next attempt is checked again. */
  isRefused: boolean;
}

/** Answers are kept for two weeks, because a phone may be offline for days before it repeats a request. */
const isKept = sql`KeptOn > datetime('now', '-14 days')`;
expire(sql`KeptAnswer`, sql`Deed`, sql`KeptOn <= datetime('now', '-14 days')`);

interface KeptAnswer {
  text: string;
  /** The session that was opened by the request, if any. */
  session: string;
}

/** In characters, for each member, and for all guests of a network together: more than anybody needs, but too little to fill the disk. */
const maxKeptADay = 20_000_000;
const keptToday = { day: '', sizes: new Map<string, number>() };

const keeperOf = ({ memberId, site }: Caller) => (memberId ? String(memberId) : site);

function hasRoom(caller: Caller): boolean {
  const day = new Date().toISOString().slice(0, 10);
  if (keptToday.day !== day) Object.assign(keptToday, { day, sizes: new Map() });
  return (keptToday.sizes.get(keeperOf(caller)) ?? 0) <= maxKeptADay;
}

function countKept(caller: Caller, size: number): void {
  const keeper = keeperOf(caller);
  keptToday.sizes.set(keeper, (keptToday.sizes.get(keeper) ?? 0) + size);
}

/** If a call hasn't changed this, its answer isn't stored, because the work can simply be done again. */
const stateOfServer = () => `${rowsWritten()} ${keysTaken()}`;

/** Requests in progress, by the hash of their deed's id. */
const running = new Map<string, Promise<KeptAnswer>>();

/**
 * Does the work only once for each deed. If the phone repeats the request because it got no answer, it gets the first answer again,
 * even after a restart of the server. If `work` is synchronous, it shares a transaction with its stored answer.
 */
export async function doOnce(deed: string, caller: Caller, work: () => Outcome | Promise<Outcome>): Promise<string> {
  const name = hashOf('name', deed).toString('base64url');
  let answer = running.get(name) ?? read(name, deed);
  if (!answer) {
    // Without a stored answer, a repeated request would do the work twice, so members are refused. Guests aren't: they share a limit, and
    // one of them could keep a whole school from logging in.
    if (caller.memberId && !hasRoom(caller)) throw new CallFailed('too many', 'No more changes today');
    answer = act();
    running.set(name, answer);
    const end = () => running.delete(name);
    answer.then(end, end);
  }
  const { text, session } = await answer;
  caller.openedSession = session;
  return text;

  async function act(): Promise<KeptAnswer> {
    const before = stateOfServer();
    return inTransaction(() => {
      const outcome = work();
      return outcome instanceof Promise ? outcome.then((late) => keep(late, before)) : keep(outcome, before);
    });
  }

  function keep({ text, isRefused }: Outcome, before: string): KeptAnswer {
    const kept = { text, session: caller.openedSession };
    if (!isRefused && stateOfServer() !== before && hasRoom(caller)) {
      countKept(caller, text.length + 500);
      deleteExpired();
      run`INSERT INTO KeptAnswer (Deed, Content) VALUES (${name}, ${encrypt(deed, JSON.stringify(kept))})`;
    }
    return kept;
  }
}

function read(name: string, deed: string): KeptAnswer | undefined {
  const kept = one<{ Content: ArrayBuffer }>`SELECT Content FROM KeptAnswer WHERE Deed = ${name} AND ${isKept}`;
  return kept && JSON.parse(decrypt(deed, Buffer.from(kept.Content)));
}

const hashOf = (purpose: string, deed: string) => createHash('sha256').update(`${purpose} ${deed}`).digest();

const cipher = 'aes-256-gcm';
const [ivLength, tagLength] = [12, 16];

/** Encrypts an answer with the deed's id, which only the phone knows. The answer may contain a session. */
function encrypt(deed: string, text: string): Buffer {
  const iv = randomBytes(ivLength);
  const encryption = createCipheriv(cipher, hashOf('key', deed), iv);
  const content = Buffer.concat([encryption.update(text, 'utf8'), encryption.final()]);
  return Buffer.concat([iv, encryption.getAuthTag(), content]);
}

function decrypt(deed: string, encrypted: Buffer): string {
  const decryption = createDecipheriv(cipher, hashOf('key', deed), encrypted.subarray(0, ivLength));
  decryption.setAuthTag(encrypted.subarray(ivLength, ivLength + tagLength));
  return Buffer.concat([decryption.update(encrypted.subarray(ivLength + tagLength)), decryption.final()]).toString('utf8');
}
