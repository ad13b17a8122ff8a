import { randomInt } from 'node:crypto';
import { closeSync, existsSync, openSync, readFileSync, readSync, rmSync, statSync } from 'node:fs';
import type Database from 'libsql';

// SQLite writes changes to a log first, and moves them into the database file later. If a backup replaces the file after a crash, the log
// of the replaced file is still there, and SQLite would apply it to the backup.
//
// To prevent that, the first page of the database contains two random marks: the current one and the one before. A new current mark is the
// first entry of each new log. So every log contains the mark of its own file, but not the marks of other files and older copies.

/** In bytes. When the log gets longer, its contents are moved into the database file. */
const maxLength = 4_000_000;

const logOf = (location: string) => `${location}-wal`;

export function useLog(database: Database.Database): void {
  // Without a log, this changes the file itself. So a backup that somebody has opened no longer has the marks of its original.
  attempt(() => changeMark(database));
  database.exec(`PRAGMA journal_mode = WAL; PRAGMA wal_autocheckpoint = 0; PRAGMA journal_size_limit = ${maxLength}`);
  attempt(() => beginNewLog(database));
}

export function limitLog(database: Database.Database, location: string): void {
  const log = statSync(logOf(location), { throwIfNoEntry: false });
  if (log && log.size > maxLength) attempt(() => beginNewLog(database));
}

/** This may fail, for example if the disk is full. Nothing is lost then, and the log is only longer. */
function attempt(work: () => void): void {
  try {
    work();
  } catch {}
}

function beginNewLog(database: Database.Database): void {
  database.exec('PRAGMA wal_checkpoint');
  changeMark(database);
}

function changeMark(database: Database.Database): void {
  const change = database.transaction(() => {
    const { application_id: marks } = database.prepare('PRAGMA application_id').get([]) as { application_id: number };
    database.exec(`PRAGMA application_id = ${(marks << 16) | randomInt(2 ** 16)}`);
  });
  change.immediate();
}

/** Deletes the log if it belongs to a database that has been replaced. */
export function forgetLogOfAnother(location: string): void {
  if (existsSync(logOf(location)) && !isOwnLog(location)) rmSync(logOf(location), { force: true });
}

/** Reads both files directly, at the positions that SQLite defines, because opening the database would already use the log. */
function isOwnLog(location: string): boolean {
  try {
    const page = beginningOf(location, 72);
    const hasLog = page[19] === 2;
    if (!hasLog) return false;
    const log = readFileSync(logOf(location));
    const marks: number[] = [];
    for (let position = 32; position + 96 < log.length; position += 24 + log.readUInt32BE(8)) {
      const isLeftOver = !log.subarray(position + 8, position + 16).equals(log.subarray(16, 24));
      if (isLeftOver) break;
      const isFirstPage = log.readUInt32BE(position) === 1;
      if (isFirstPage) marks.push(log.readUInt16BE(position + 24 + 68), log.readUInt16BE(position + 24 + 70));
    }
    // Another process may be using the database, and may have begun a new log in the meantime.
    const isInUse = !page.equals(beginningOf(location, 72)) || !log.subarray(0, 32).equals(beginningOf(logOf(location), 32));
    return isInUse || !marks.length || marks.includes(page.readUInt16BE(70));
  } catch {
    // Another process has just deleted the log, or SQLite will report what is wrong with the files.
    return true;
  }
}

function beginningOf(path: string, length: number): Buffer {
  const bytes = Buffer.alloc(length);
  const file = openSync(path, 'r');
  readSync(file, bytes);
  closeSync(file);
  return bytes;
}
