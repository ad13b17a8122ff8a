import { randomInt } from 'node:crypto';
import { closeSync, existsSync, openSync, readSync, rmSync, statSync } from 'node:fs';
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
  if (existsSync(location) && existsSync(logOf(location)) && !isOwnLog(location)) rmSync(logOf(location));
}

/** Reads both files directly, at the positions that SQLite defines, because opening the database would already use the log. */
function isOwnLog(location: string): boolean {
  const [file, log] = [openSync(location, 'r'), openSync(logOf(location), 'r')];
  const read = (from: number, position: number, length: number) => {
    const bytes = Buffer.alloc(length);
    readSync(from, bytes, 0, length, position);
    return bytes;
  };
  try {
    const [page, header] = [read(file, 0, 72), read(log, 0, 32)];
    const hasLog = page[19] === 2;
    if (!hasLog) return false;
    const marks: number[] = [];
    const { size } = statSync(logOf(location));
    for (let position = 32; position < size; position += 24 + header.readUInt32BE(8)) {
      const entry = read(log, position, 24 + 72);
      const isLeftOver = !entry.subarray(8, 16).equals(header.subarray(16, 24));
      if (isLeftOver) break;
      const isFirstPage = entry.readUInt32BE(0) === 1;
      if (isFirstPage) marks.push(entry.readUInt16BE(24 + 68), entry.readUInt16BE(24 + 70));
    }
    // Another process may be using the database, and may have begun a new log in the meantime.
    const isInUse = !page.equals(read(file, 0, 72)) || !header.equals(read(log, 0, 32));
    return isInUse || !marks.length || marks.includes(page.readUInt16BE(70));
  } finally {
    closeSync(file);
    closeSync(log);
  }
}
