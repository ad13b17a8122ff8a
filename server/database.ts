import { randomUUID } from 'node:crypto';
import { chmodSync, closeSync, existsSync, mkdirSync, openSync, readdirSync, readFileSync, readSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import Database from 'libsql';
import { Mistake } from './mistakes';
import { settings } from './settings';

type SqlInput = string | number | boolean | Uint8Array | null;

/** A piece of a query that several queries share. */
export interface Sql {
  texts: TemplateStringsArray;
  values: (SqlInput | Sql)[];
}

export const sql = (texts: TemplateStringsArray, ...values: (SqlInput | Sql)[]): Sql => ({ texts, values });

/** Of a row, or the column that holds it. */
export type Id = number | Sql;

/** Room for the pages that are read again and again. The usual two megabytes leave most of them to the disk. */
const cacheKilobytes = 64_000;

const database = openOwn();
const prepared = new Map<string, Database.Statement>();

/** Whoever reads what is wrong with it must know which file is meant. */
function openOwn(): Database.Database {
  const path = settings.database;
  try {
    return open(path);
  } catch (error) {
    throw Object.assign(error as Error, { path });
  }
}

function open(location: string): Database.Database {
  const isFile = !/^(:memory:|\w+:\/\/)/.test(location);
  if (isFile) {
    mkdirSync(dirname(location), { recursive: true });
    forgetLogOfAnother(location);
  }
  const opened = new Database(location);
  // Nobody else on this machine reads it, nor the files that come to lie beside it and take its mode.
  if (isFile) chmodSync(location, 0o600);
  opened.exec(`
    PRAGMA busy_timeout = 5000; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON;
    PRAGMA cache_size = -${cacheKilobytes};`);
  takeSteps(opened);
  return opened;
}

/** A backup, which never had a log, may have been put in the place of a database whose log still lies there and would undo it. */
function forgetLogOfAnother(location: string): void {
  const log = `${location}-wal`;
  if (!existsSync(location) || !existsSync(log)) return;
  const header = Buffer.alloc(20);
  const file = openSync(location, 'r');
  readSync(file, header);
  closeSync(file);
  const hasLog = header[19] === 2;
  if (!hasLog) rmSync(log);
}

/** Brings the database to its present form. A step that has been released is never edited: the next change is a new one, with the highest number. */
function takeSteps(opened: Database.Database): void {
  const folder = fileURLToPath(new URL('./steps/', import.meta.url));
  const steps = readdirSync(folder).sort();
  const taken = () => (opened.prepare('PRAGMA user_version').get([]) as { user_version: number }).user_version;
  if (taken() > steps.length) {
    throw new Mistake(
      `${settings.database} comes from a newer Gradum (step ${taken()}, this one knows ${steps.length}). Update Gradum, or put a backup in its place.`,
    );
  }
  if (taken() === steps.length) return;
  opened.exec('BEGIN IMMEDIATE');
  // By now, another process may have taken them.
  for (const step of steps.slice(taken())) opened.exec(readFileSync(folder + step, 'utf8'));
  opened.exec(`PRAGMA user_version = ${steps.length}; COMMIT`);
}

/** The rows that a query finds. Values stand in the text as `${value}` and travel beside it, so none can change what it does. */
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

/** The pieces of a query in one text, with the values for its question marks. */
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

/** The same for a long list, which leaves the database in one text, in a third of the time. */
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

/** A write. It gives the rows that it is told to return. */
export const run = all;

/** All of the work is done, or none of it. Work inside of other such work can fail alone. */
export function inTransaction<T>(work: () => T): T {
  const isPart = database.inTransaction;
  database.exec(isPart ? 'SAVEPOINT part' : 'BEGIN IMMEDIATE');
  try {
    const result = work();
    database.exec(isPart ? 'RELEASE part' : 'COMMIT');
    return result;
  } catch (error) {
    // On a full disk, the database has taken everything back by itself.
    if (database.inTransaction) database.exec(isPart ? 'ROLLBACK TO part; RELEASE part' : 'ROLLBACK');
    throw error;
  }
}

/** Saves everything as it is at this moment in a new file, while others go on writing. It gets its name once it is whole. */
export function saveCopy(file: string): void {
  const part = `${file}.part`;
  const forget = () => {
    for (const rest of [part, `${part}-journal`]) rmSync(rest, { force: true });
  };
  // Of a copy that broke off.
  forget();
  try {
    // Like the database itself, for nobody else on this machine.
    writeFileSync(part, '', { mode: 0o600, flag: 'wx' });
    database.prepare('VACUUM INTO ?').run([part]);
    renameSync(part, file);
  } finally {
    forget();
  }
}

/** Brings what still lies in the log into the database's own file, unless others are at work or the disk is full: the next start finds it in the log. */
export function leaveOneFile(): void {
  try {
    database.exec('PRAGMA busy_timeout = 0; PRAGMA wal_checkpoint(TRUNCATE)');
  } catch {}
}

/** Another number after every write by another process, such as the operator's command. */
export function writesOfOthers(): number {
  return one<{ data_version: number }>`PRAGMA data_version`!.data_version;
}

const start = randomUUID();

/** Another text after every write, by this process or another one. */
export function stateOfDatabase(): string {
  const { Written } = one<{ Written: number }>`SELECT total_changes() AS Written`!;
  return `${start} ${Written} ${writesOfOthers()}`;
}

function toSql(value: SqlInput): string | bigint | number | Uint8Array | null {
  if (typeof value === 'boolean') return value ? 1n : 0n;
  // What lies beyond these is no id of ours, and would not fit into a column.
  if (Number.isSafeInteger(value)) return BigInt(value as number);
  if (value === null || typeof value === 'string' || typeof value === 'number' || value instanceof Uint8Array) return value;
  throw new TypeError(`${typeof value} is no SQL value`);
}
