import { randomUUID } from 'node:crypto';
import { chmodSync, closeSync, existsSync, mkdirSync, openSync, readdirSync, readFileSync, readSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import Database from 'libsql';
import { Mistake } from './mistakes';
import { settings } from './settings';

type SqlInput = string | number | boolean | Uint8Array | null;

/** Part of a query that can be used in several queries. */
export interface Sql {
  texts: TemplateStringsArray;
  values: (SqlInput | Sql)[];
}

export const sql = (texts: TemplateStringsArray, ...values: (SqlInput | Sql)[]): Sql => ({ texts, values });

/** A member's id, or the column that contains it. */
export type Id = number | Sql;

/** The cache size. SQLite's default of two megabytes means that most pages are read from disk again and again. */
const cacheKilobytes = 64_000;

const database = openOwn();
const prepared = new Map<string, Database.Statement>();

/** SQLite's errors don't contain the file's name, so it is added for the operator. */
function openOwn(): Database.Database {
  try {
    return open(settings.database);
  } catch (error) {
    throw Object.assign(error as Error, { path: (error as NodeJS.ErrnoException).path ?? settings.database });
  }
}

function open(location: string): Database.Database {
  const isFile = !/^(:memory:|\w+:\/\/)/.test(location);
  if (isFile) {
    mkdirSync(dirname(location), { recursive: true });
    forgetLogOfAnother(location);
  }
  const opened = new Database(location);
  // Other users of this machine must not read the database. The files beside it get the same permissions.
  if (isFile) chmodSync(location, 0o600);
  opened.exec(`
    PRAGMA busy_timeout = 5000; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON;
    PRAGMA cache_size = -${cacheKilobytes};`);
  takeSteps(opened);
  return opened;
}

/**
 * After a crash, the log of a database is still beside it. If a backup has replaced the database since, SQLite would apply that log to the
 * backup and damage it. The header of a database that was closed, and of a backup, says that it has no log.
 */
function forgetLogOfAnother(location: string): void {
  const log = `${location}-wal`;
  if (!existsSync(location) || !existsSync(log)) return;
  const header = Buffer.alloc(20);
  const file = openSync(location, 'r');
  readSync(file, header);
  closeSync(file);
  const hasLog = header[19] === 2;
  // Another process may have just closed the database, and deleted the log itself.
  if (!hasLog) rmSync(log, { force: true });
}

/** Updates the database to the current version. Never edit a step that has been released: add a new one with the next number. */
function takeSteps(opened: Database.Database): void {
  const folder = fileURLToPath(new URL('./steps/', import.meta.url));
  const steps = readdirSync(folder).sort();
  const taken = () => (opened.prepare('PRAGMA user_version').get([]) as { user_version: number }).user_version;
  if (taken() > steps.length) {
    throw new Mistake(
      `${settings.database} comes from a newer Gradum (step ${taken()}, but this one knows only ${steps.length}). Update Gradum, or replace the file with an older backup.`,
    );
  }
  if (taken() === steps.length) return;
  opened.exec('BEGIN IMMEDIATE');
  // Another process may have run some steps in the meantime.
  for (const step of steps.slice(taken())) opened.exec(readFileSync(folder + step, 'utf8'));
  opened.exec(`PRAGMA user_version = ${steps.length}; COMMIT`);
}

/** Runs a query and returns its rows. Values in `${…}` are passed separately from the text, so they can't change the query. */
export function all<Row>(texts: TemplateStringsArray, ...values: (SqlInput | Sql)[]): Row[] {
  const { text, inputs } = whole({ texts, values });
  return statementOf(text).all(inputs.map(toSql)) as Row[];
}

function statementOf(text: string): Database.Statement {
  const known = prepared.get(text);
  if (known) return known;
  const statement = database.prepare(text);
  prepared.set(text, statement);
  return statement;
}

/** Joins the parts of a query into one text, with its values in order. */
function whole({ texts, values }: Sql): { text: string; inputs: SqlInput[] } {
  let text = texts[0]!;
  const inputs: SqlInput[] = [];
  for (const [index, value] of values.entries()) {
    const piece = isSql(value) ? whole(value) : { text: '?', inputs: [value] };
    text += piece.text + texts[index + 1]!;
    inputs.push(...piece.inputs);
  }
  return { text, inputs };
}

const isSql = (value: SqlInput | Sql): value is Sql => typeof value === 'object' && value !== null && 'texts' in value;

export function one<Row>(texts: TemplateStringsArray, ...values: (SqlInput | Sql)[]): Row | undefined {
  return all<Row>(texts, ...values)[0];
}

/** Like `all`, but faster for long lists. The rows come from the database as one JSON text, which takes a third of the time. */
export function many<Row>(texts: TemplateStringsArray, ...values: (SqlInput | Sql)[]): Row[] {
  const query = { texts, values };
  const names = statementOf(whole(query).text)
    .columns()
    .map(({ name }) => name);
  const columns = { texts: [names.map((name) => `"${name}"`).join()] as unknown as TemplateStringsArray, values: [] };
  const found = one<{ Rows: string }>`SELECT json_group_array(json_array(${columns})) AS Rows FROM (${query})`!;
  return JSON.parse(found.Rows).map((row: unknown[]) => {
    const named: Record<string, unknown> = {};
    for (let index = 0; index < names.length; index += 1) named[names[index]!] = row[index];
    return named;
  });
}

/** Changes the database. Returns rows if the statement has `RETURNING`. */
export const run = all;

/** Runs the work in a transaction: it succeeds completely or changes nothing. A nested call can fail without undoing the rest. */
export function inTransaction<T>(work: () => T): T {
  const isPart = database.inTransaction;
  database.exec(isPart ? 'SAVEPOINT part' : 'BEGIN IMMEDIATE');
  try {
    const result = work();
    database.exec(isPart ? 'RELEASE part' : 'COMMIT');
    return result;
  } catch (error) {
    // If the disk is full, SQLite has already rolled back.
    if (database.inTransaction) database.exec(isPart ? 'ROLLBACK TO part; RELEASE part' : 'ROLLBACK');
    throw error;
  }
}

/** Saves a copy of the database in a new file, even while it is being used. The file gets its final name only once it is complete. */
export function saveCopy(file: string): void {
  const part = `${file}.part`;
  const forget = () => {
    for (const rest of [part, `${part}-journal`]) rmSync(rest, { force: true });
  };
  // Deletes the remains of an interrupted copy.
  forget();
  try {
    // Like the database itself, not readable for other users of this machine.
    writeFileSync(part, '', { mode: 0o600, flag: 'wx' });
    database.prepare('VACUUM INTO ?').run([part]);
    renameSync(part, file);
  } finally {
    forget();
  }
}

/** Moves the log into the database file, whose header then says that it has none. If another process uses the database or the disk is full, the log stays, and the next start reads it. */
export function leaveOneFile(): void {
  try {
    database.exec('PRAGMA busy_timeout = 0; PRAGMA journal_mode = DELETE');
  } catch {}
}

/** A number that changes after every write by another process, such as the operator's command. */
export function writesOfOthers(): number {
  return one<{ data_version: number }>`PRAGMA data_version`!.data_version;
}

/** How many rows this process has written so far. */
export function rowsWritten(): number {
  return one<{ Rows: number }>`SELECT total_changes() AS Rows`!.Rows;
}

const start = randomUUID();

/** A text that changes after every write, by any process. */
export function stateOfDatabase(): string {
  return `${start} ${rowsWritten()} ${writesOfOthers()}`;
}

function toSql(value: SqlInput): string | bigint | number | Uint8Array | null {
  if (typeof value === 'boolean') return value ? 1n : 0n;
  // Fractions and numbers too large for an integer column are passed as floating-point numbers.
  if (Number.isSafeInteger(value)) return BigInt(value as number);
  if (value === null || typeof value === 'string' || typeof value === 'number' || value instanceof Uint8Array) return value;
  throw new TypeError(`${typeof value} isn't an SQL value`);
}
