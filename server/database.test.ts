import { execFile } from 'node:child_process';
import { copyFileSync, existsSync, mkdtempSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'gradum-database-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

const place = (name: string) => join(folder, name);

/** Opens the database as a separate process would. */
function openDatabase(name: string) {
  vi.stubEnv('DATABASE', place(name));
  vi.resetModules();
  return import('./database');
}

const namesIn = async (name: string) => (await openDatabase(name)).all<{ Name: string }>`SELECT Name FROM School`.map(({ Name }) => Name);

/** Makes a backup as the operator does, while the server is running. */
async function backUp(): Promise<void> {
  const { saveCopy, leaveOneFile } = await openDatabase('gradum.db');
  saveCopy(place('copy.db'));
  leaveOneFile();
}

test.each<[name: string, makeCopy: (server: Awaited<ReturnType<typeof openDatabase>>) => Promise<unknown>]>([
  ['a backup', backUp],
  ['a backup that somebody has looked into', () => backUp().then(async () => (await openDatabase('copy.db')).leaveOneFile())],
  [
    'a copy made while the server was stopped',
    async ({ leaveOneFile }) => {
      leaveOneFile();
      copyFileSync(place('gradum.db'), place('copy.db'));
      await openDatabase('gradum.db');
    },
  ],
])('after a crash, %s can replace the database, whose log is ignored', async (_, makeCopy) => {
  const server = await openDatabase('gradum.db');
  server.run`INSERT INTO School (Name, ShortName) VALUES ('Alder', 'AL')`;
  await makeCopy(server);
  server.run`INSERT INTO School (Name, ShortName) VALUES ('Birch', 'BI')`;
  for (const end of ['', '-wal']) copyFileSync(place(`gradum.db${end}`), place(`crashed.db${end}`));
  copyFileSync(place('copy.db'), place('restored.db'));
  copyFileSync(place('gradum.db-wal'), place('restored.db-wal'));
  expect(await namesIn('restored.db')).toEqual(['Alder']);
  expect(await namesIn('crashed.db')).toEqual(['Alder', 'Birch']);
});

test('a backup is complete, private and leaves nothing else behind, and a database that was closed needs no log', async () => {
  const { run, saveCopy, leaveOneFile } = await openDatabase('gradum.db');
  run`INSERT INTO School (Name, ShortName) VALUES ('Alder', 'AL')`;
  // Left over from a backup that was interrupted.
  writeFileSync(place('backup.db.part'), 'half');
  saveCopy(place('backup.db'));
  expect(statSync(place('backup.db')).mode & 0o077).toBe(0);
  expect(existsSync(place('backup.db.part'))).toBe(false);
  leaveOneFile();
  copyFileSync(place('gradum.db'), place('closed.db'));
  expect(await namesIn('closed.db')).toEqual(['Alder']);
});

test('a database from a newer version is left alone', async () => {
  const { run } = await openDatabase('newer.db');
  run`PRAGMA user_version = 1000`;
  await expect(openDatabase('newer.db')).rejects.toThrow(/comes from a newer Gradum .* Update/);
});

test('a damaged database ends a command with a sentence, not a stack trace', async () => {
  writeFileSync(place('letter.db'), 'Dear members, '.repeat(1000));
  const env = { ...process.env, DATABASE: place('letter.db') };
  const ended = promisify(execFile)(process.execPath, ['--import', 'tsx', 'server/operator/main.ts', 'members'], { env });
  await expect(ended).rejects.toMatchObject({ code: 1, stdout: '', stderr: expect.stringMatching(/^.*letter.db is damaged, or isn't a database\..*\n$/) });
});
