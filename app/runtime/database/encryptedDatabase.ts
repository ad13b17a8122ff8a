import { secureKeyStore } from '../../platform/secureKeyStore';
import { logError } from '../log';
import type { LocalDatabase } from './localDatabase';

/** The database's file and its key. A new key always comes with a new file. */
export interface DatabaseKey {
  file: string;
  /** 32 bytes of key and 16 bytes of salt, in hexadecimal. */
  key: string;
}

type Request = { load: true } | { open: DatabaseKey | null } | { run: Parameters<LocalDatabase['run']> };
export type WorkerRequest = { id: number } & Request;
/** 'damaged': part of the file can never be read again. 'closed': the system has closed it. */
export type FileFault = 'damaged' | 'closed';
export type WorkerAnswer = { id: number; result: any } | { id: number; error: string; fault?: FileFault };

class DatabaseError extends Error {
  constructor(
    message: string,
    readonly fault?: FileFault,
  ) {
    super(message);
  }
}

const keyName = 'local database';

/**
 * Whether this phone has a database. Without one, nobody can be signed in, so there is no need to wait until the database's code has
 * loaded. If the key store can't be read, there may be one.
 */
export const hasDatabase = (): Promise<boolean> =>
  secureKeyStore.read(keyName).then(
    (known) => known !== undefined,
    () => true,
  );

let tellLoaded: () => void;

/** Resolves once the database's code has loaded, which can take long on a slow network, or has failed to load. */
export const databaseLoaded = new Promise<void>((resolve) => {
  tellLoaded = resolve;
});

/**
 * Opens this installation's encrypted database. It is replaced with an empty one only if its key or file is permanently damaged.
 * After any other error, the file is left for the next start, and this page uses a temporary database.
 */
export async function openEncryptedDatabase(): Promise<LocalDatabase> {
  const first = startWorker();
  await first.send({ load: true }).finally(tellLoaded);
  let opened: DatabaseKey;
  const open = (key: DatabaseKey) => {
    opened = key;
    return first.send({ open: key });
  };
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
    await first.send({ open: null });
  }

  let current = Promise.resolve(first);

  /** iPhones close the files of an app in the background. Only a new worker can open them again. */
  async function reopen(closed: DatabaseWorker): Promise<DatabaseWorker> {
    closed.end();
    const next = startWorker();
    await next.send({ open: opened }).catch((error) => {
      logError('local database', error);
      next.end();
    });
    return next;
  }

  return {
    async run(...request) {
      const asked = current;
      const worker = await asked;
      try {
        return await worker.send({ run: request });
      } catch (error) {
        const { fault } = error as DatabaseError;
        if (fault === 'damaged') await forgetKeyOf(opened.file);
        if (fault !== 'closed') throw error;
        // The first call to notice this reopens the database for all.
        if (current === asked) current = reopen(worker);
        return (await current).send({ run: request });
      }
    },
  };
}

const pausesAfterFailures = [100, 500, 2000, 0];

/**
 * Retries for a while, then treats the key as lost and returns `undefined`. If the whole key store has failed, storing a new key fails
 * too, so the old one isn't replaced.
 */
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

/** Makes the next start create an empty database. Does nothing if another tab has already replaced this one. */
async function forgetKeyOf(file: string): Promise<void> {
  await navigator.locks.request(keyName, async () => {
    if ((await readKey())?.file === file) await secureKeyStore.remove(keyName);
  });
}

function newKey(): DatabaseKey {
  const bytes = crypto.getRandomValues(new Uint8Array(48));
  return { file: `gradum-${crypto.randomUUID()}.db`, key: Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('') };
}

interface DatabaseWorker {
  send(request: Request): Promise<any>;
  /** Stops the worker. Pending and later requests fail with the fault 'closed'. */
  end(): void;
}

function startWorker(): DatabaseWorker {
  const worker = new Worker(new URL('./encryptedDatabase.worker.ts', import.meta.url), { type: 'module' });
  // Safari keeps a page after the user has left it, and its worker would keep the file open, so the app couldn't start again in the same
  // tab. If the user comes back, the page is reloaded.
  addEventListener('pagehide', ({ persisted }) => persisted && worker.terminate());
  const waiting = new Map<number, { resolve(result: any): void; reject(error: Error): void }>();
  let last = 0;
  let hasAnswered = false;
  let failure: Error | undefined;
  worker.onmessage = ({ data }: MessageEvent<WorkerAnswer>) => {
    hasAnswered = true;
    const call = waiting.get(data.id);
    waiting.delete(data.id);
    if ('error' in data) call?.reject(new DatabaseError(data.error, data.fault));
    else call?.resolve(data.result);
  };
  const rejectWaiting = (error: Error) => {
    for (const call of waiting.values()) call.reject(error);
    waiting.clear();
  };
  worker.onerror = ({ message }) => {
    const error = new Error(message || 'The worker of the local database did not start');
    if (!hasAnswered) failure = error;
    rejectWaiting(error);
  };
  return {
    send: (request) =>
      new Promise((resolve, reject) => {
        if (failure) throw failure;
        last += 1;
        waiting.set(last, { resolve, reject });
        worker.postMessage({ id: last, ...request } satisfies WorkerRequest);
      }),
    end() {
      worker.terminate();
      failure = new DatabaseError('The file of the local database is closed', 'closed');
      rejectWaiting(failure);
    },
  };
}
