import * as SQLite from '@journeyapps/wa-sqlite';
import startSqlite from '@journeyapps/wa-sqlite/dist/mc-wa-sqlite.mjs';
import sqliteWasm from '@journeyapps/wa-sqlite/dist/mc-wa-sqlite.wasm?url';
import { isClosedBySystem, openStorage } from './databaseStorage';
import type { DatabaseKey, FileFault, WorkerAnswer, WorkerRequest } from './encryptedDatabase';
import type { SqlValue, Statement } from './localDatabase';

const starting = startSqlite({ locateFile: () => sqliteWasm }).then((module) => ({ module, sqlite: SQLite.Factory(module) }));

let database: number | undefined;
let storage: ReturnType<typeof prepareStorage> | undefined;

/** Returns whether the file could be read with its key. */
async function open(opened: DatabaseKey | null): Promise<boolean> {
  const { sqlite } = await starting;
  if (!opened) {
    database = await sqlite.open_v2(':memory:');
    return true;
  }
  storage ??= prepareStorage();
  await storage;
  const candidate = await sqlite.open_v2(opened.file, SQLite.SQLITE_OPEN_CREATE | SQLite.SQLITE_OPEN_READWRITE, `multipleciphers-${storageName}`);
  try {
    await sqlite.exec(
      candidate,
      `PRAGMA cipher = 'sqlcipher'; PRAGMA key = "x'${opened.key}'"; PRAGMA cache_size = -${cacheSize}; PRAGMA temp_store = MEMORY; SELECT count(*) FROM sqlite_schema;`,
    );
  } catch (error) {
    await sqlite.close(candidate);
    if (unreadable.includes((error as SQLite.SQLiteError).code)) return false;
    throw error;
  }
  database = candidate;
  removeOtherFiles(opened.file).catch(console.error);
  return true;
}

/** In KiB. Pages that don't fit are decrypted again at every read, which is slow. */
const cacheSize = 16 * 1024;

const unreadable = [SQLite.SQLITE_NOTADB, SQLite.SQLITE_CORRUPT];

const storageName = 'gradum';

async function prepareStorage() {
  const { module, sqlite } = await starting;
  const files = await openStorage(storageName, module);
  sqlite.vfs_register(files);
  if (module.ccall('sqlite3mc_vfs_create', 'int', ['string', 'int'], [storageName, 0]) !== SQLite.SQLITE_OK) {
    throw new Error('The encryption of the local database did not start');
  }
  return files;
}

/** Deletes earlier databases. Their keys are lost, so nobody can read them any more. */
async function removeOtherFiles(kept: string): Promise<void> {
  const directory = await navigator.storage.getDirectory();
  for await (const name of directory.keys()) {
    if (name.startsWith('gradum-') && !name.startsWith(kept)) await directory.removeEntry(name).catch(() => {});
  }
}

async function run(statements: Statement[], condition?: Statement): Promise<SqlValue[][]> {
  if (database === undefined) throw new Error('The local database is not open');
  const { sqlite } = await starting;
  const isWrite = statements.length > 1 || !/^SELECT/.test(statements[0]?.sql ?? '');
  if (!isWrite) return execute(statements[0]!);
  try {
    return await inTransaction(statements, condition);
  } catch (error) {
    if ((error as SQLite.SQLiteError).code !== SQLite.SQLITE_IOERR) throw error;
    // The disk may be too full for a journal. Without one, changes that fit into the file still work, such as logging out.
    await sqlite.exec(database, 'PRAGMA journal_mode = MEMORY');
    return await inTransaction(statements, condition).finally(() => sqlite.exec(database!, 'PRAGMA journal_mode = DELETE'));
  }
}

async function inTransaction(statements: Statement[], condition?: Statement): Promise<SqlValue[][]> {
  const { sqlite } = await starting;
  await sqlite.exec(database!, 'BEGIN IMMEDIATE');
  try {
    const rows: SqlValue[][] = [];
    if (!condition || (await execute(condition)).length) {
      for (const statement of statements) rows.push(...(await execute(statement)));
    }
    await sqlite.exec(database!, 'COMMIT');
    return rows;
  } catch (error) {
    // After some errors, the database has already rolled back by itself.
    await sqlite.exec(database!, 'ROLLBACK').catch(() => {});
    throw error;
  }
}

async function execute({ sql, values = [[]] }: Statement): Promise<SqlValue[][]> {
  const { sqlite } = await starting;
  const rows: SqlValue[][] = [];
  for await (const prepared of sqlite.statements(database!, sql)) {
    for (const bindings of values) {
      await sqlite.reset(prepared);
      sqlite.bind_collection(prepared, bindings);
      while ((await sqlite.step(prepared)) === SQLite.SQLITE_ROW) rows.push(sqlite.row(prepared) as SqlValue[]);
    }
  }
  return rows;
}

/** The fault in the file that caused an error; `undefined` if the file is fine. */
async function faultBehind(error: unknown): Promise<FileFault | undefined> {
  if (storage && isClosedBySystem(await storage)) return 'closed';
  if (!unreadable.includes((error as SQLite.SQLiteError).code)) return undefined;
  const check = execute({ sql: 'PRAGMA quick_check(1)' });
  return check.then(
    ([row]) => (row?.[0] === 'ok' ? undefined : 'damaged'),
    () => 'damaged',
  );
}

async function answer(request: WorkerRequest): Promise<unknown> {
  if ('run' in request) return run(...request.run);
  if ('open' in request) return open(request.open);
  await starting;
}

// Requests run one after the other, so that no statement ends up in another request's transaction.
let previous: Promise<unknown> = Promise.resolve();

addEventListener('message', ({ data }: MessageEvent<WorkerRequest>) => {
  previous = previous.then(async () => {
    try {
      postMessage({ id: data.id, result: await answer(data) } satisfies WorkerAnswer);
    } catch (error) {
      const fault = 'run' in data ? await faultBehind(error) : undefined;
      postMessage({ id: data.id, error: String((error as Error).message ?? error), fault } satisfies WorkerAnswer);
    }
  });
});
