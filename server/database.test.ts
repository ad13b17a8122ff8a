import { execFile } from 'node:child_process';
import { copyFileSync, existsSync, mkdtempSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { afterAll, expect, test, vi } from 'vitest';

const folder = mkdtempSync(join(tmpdir(), 'gradum-database-'));
afterAll(() => rmSync(folder, { recursive: true }));

/** Opens the database as a separate process would. */
function openDatabase(name: string) {
  vi.stubEnv('DATABASE', join(folder, name));
  vi.resetModules();
  return import('./database');
}

const namesIn = async (name: string) => (await openDatabase(name)).all<{ Name: string }>`SELECT Name FROM School`.map(({ Name }) => Name);

test('a backup can replace the database of a server that was killed, and one that was shut down needs no log', async () => {
  const place = (name: string) => join(folder, name);
  const { run, saveCopy, leaveOneFile } = await openDatabase('gradum.db');
  run`INSERT INTO School (Name, ShortName) VALUES ('Alder', 'AL')`;
  // Left over from a backup that was interrupted.
  writeFileSync(place('backup.db.part'), 'half');
  saveCopy(place('backup.db'));
  expect(statSync(place('backup.db')).mode & 0o077).toBe(0);
  expect(existsSync(place('backup.db.part'))).toBe(false);
  run`INSERT INTO School (Name, ShortName) VALUES ('Birch', 'BI')`;
  copyFileSync(place('gradum.db-wal'), place('killed.db-wal'));
  copyFileSync(place('backup.db'), place('killed.db'));
  expect(await namesIn('killed.db')).toEqual(['Alder']);
  leaveOneFile();
  copyFileSync(place('gradum.db'), place('ended.db'));
  expect(await namesIn('ended.db')).toEqual(['Alder', 'Birch']);
});

test('a database from a newer version is left alone', async () => {
  const { run } = await openDatabase('newer.db');
  run`PRAGMA user_version = 1000`;
  await expect(openDatabase('newer.db')).rejects.toThrow(/comes from a newer Gradum .* Update/);
});

test('a damaged database ends a command with a sentence, not a stack trace', async () => {
  writeFileSync(join(folder, 'letter.db'), 'Dear members, '.repeat(1000));
  const env = { ...process.env, DATABASE: join(folder, 'letter.db') };
  const ended = promisify(execFile)(process.execPath, ['--import', 'tsx', 'server/operator/main.ts', 'members'], { env });
  await expect(ended).rejects.toMatchObject({ code: 1, stdout: '', stderr: expect.stringMatching(/^.*letter.db is damaged, or isn't a database\..*\n$/) });
});
