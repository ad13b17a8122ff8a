import { secureKeyStore } from '../../platform/secureKeyStore';
import { logError } from '../log';
import type { LocalDatabase } from './localDatabase';

/** Where the database lies and what opens it. A new key always comes with a new file. */
export interface DatabaseKey {
  file: string;
  /** 32 bytes of key and 16 of salt, in hexadecimal. */
  key: string;
}

type Request = { load: true } | { open: DatabaseKey | null } | { run: Parameters<LocalDatabase['run']> };
export type WorkerRequest = { id: number } & Request;
export type WorkerAnswer = { id: number; result: any } | { id: number; error: string; isDamaged: boolean };

/** Some of the file can never be read again. */
class Damaged extends Error {}

const keyName = 'local database';

let tellLoaded: () => void;

/** Until the program of the database is there, which takes a slow network long, or has failed to come. */
export const databaseLoaded = new Promise<void>((resolve) => {
  tellLoaded = resolve;
});

/**
 * Opens the encrypted database of this installation. Only a key or a file that can never be read
 * again gives way to an empty one. Whatever else fails leaves the rows for the next start, and this
 * page gets a database that lasts as long as the page.
 */
export async function openEncryptedDatabase(): Promise<LocalDatabase> {
  const send = startWorker();
  await send({ load: true }).finally(tellLoaded);
  let file = '';
  const open = (key: DatabaseKey) => {
    file = key.file;
    return send({ open: key });
  };
  const run: LocalDatabase['run'] = (...request) =>
    send({ run: request }).catch(async (error) => {
      if (error instanceof Damaged) await forgetKeyOf(file);
      throw error;
    });
  try {
    await navigator.locks.request(keyName, async () => {
      const known = await readKey();
      if (known && (await open(known))) return;
      const fresh = newKey();
      await secureKeyStore.write(keyName, JSON.stringify(fresh));
      await open(fresh);
    });
  } catch (error) {
    logError('local database', error);
    await send({ open: null });
  }
  return { run };
}

const pausesAfterFailures = [100, 500, 2000, 0];

/** Where only the reading fails for long, the key is damaged; where the whole key store does, no new key can be written either. */
async function readKey(): Promise<DatabaseKey | undefined> {
  for (const pause of pausesAfterFailures) {
    try {
      return JSON.parse((await secureKeyStore.read(keyName)) ?? 'null') ?? undefined;
    } catch (error) {
      logError('local database', error);
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return undefined;
}

/** The next start then begins with an empty database, unless another tab has begun one already. */
async function forgetKeyOf(file: string): Promise<void> {
  await navigator.locks.request(keyName, async () => {
    if ((await readKey())?.file === file) await secureKeyStore.remove(keyName);
  });
}

function newKey(): DatabaseKey {
  const bytes = crypto.getRandomValues(new Uint8Array(48));
  return { file: `gradum-${crypto.randomUUID()}.db`, key: Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('') };
}

function startWorker() {
  const worker = new Worker(new URL('./encryptedDatabase.worker.ts', import.meta.url), { type: 'module' });
  const waiting = new Map<number, { resolve(result: any): void; reject(error: Error): void }>();
  let last = 0;
  let hasAnswered = false;
  let failure: Error | undefined;
  worker.onmessage = ({ data }: MessageEvent<WorkerAnswer>) => {
    hasAnswered = true;
    const call = waiting.get(data.id);
    waiting.delete(data.id);
    if ('error' in data) call?.reject(new (data.isDamaged ? Damaged : Error)(data.error));
    else call?.resolve(data.result);
  };
  worker.onerror = ({ message }) => {
    const error = new Error(message || 'The worker of the local database did not start');
    if (!hasAnswered) failure = error;
    for (const call of waiting.values()) call.reject(error);
    waiting.clear();
  };
  return (request: Request) =>
    new Promise<any>((resolve, reject) => {
      if (failure) throw failure;
      last += 1;
      waiting.set(last, { resolve, reject });
      worker.postMessage({ id: last, ...request } satisfies WorkerRequest);
    });
}
