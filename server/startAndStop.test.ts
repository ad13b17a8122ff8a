import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'gradum-start-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

test('a server that npm has started ends if the shell between them is killed', async () => {
  const waiting = `import('./scripts/endWithNpm.mjs').then(({ endWithNpm }) => { endWithNpm(); console.log('waits'); })`;
  const env = { ...process.env, npm_lifecycle_event: 'start', SERVER: process.execPath, WAITING: waiting };
  const shell = spawn('sh', ['-c', '"$SERVER" -e "$WAITING"; true'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
  await once(shell.stdout, 'data');
  shell.kill('SIGKILL');
  // 'close' comes after the last process that could write to the output has ended.
  await once(shell, 'close');
  expect(shell.signalCode).toBe('SIGKILL');
});

test('a stopped server answers the request in progress first, even if it is told twice, and leaves a database without a log', async () => {
  const env = { ...process.env, PORT: '0', DEMO: 'off', APP: folder, DATABASE: join(folder, 'gradum.db') };
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
  const port = /localhost:(\d+)/.exec(String(await once(server.stdout, 'data')))![1];
  const phone = connect(Number(port), 'localhost');
  const [start, end] = ['POST /screenservices/Gm_Profile_MCS/ActionPostAccessToken HTTP/1.1\r\nHost: gradum.example\r\n', '{}'];
  phone.write(`${start}Content-Type: application/json\r\nContent-Length: ${end.length}\r\nExpect: 100-continue\r\n\r\n`);
  expect(String(await once(phone, 'data'))).toContain('100 Continue');
  server.kill();
  await vi.waitFor(() => expect(fetch(`http://localhost:${port}`)).rejects.toThrow(), 10_000);
  server.kill();
  phone.end(end);
  expect(String(await once(phone, 'data'))).toContain('outdated');
  expect(await once(server, 'exit')).toEqual([0, null]);
  expect(existsSync(`${env.DATABASE}-wal`)).toBe(false);
});

// Other systems may have no `flock`.
test.runIf(process.platform === 'linux')('if two commands find no packages, one installs them, and the other one waits', async () => {
  writeFileSync(join(folder, 'package-lock.json'), '');
  const npm = 'echo begins >> log; sleep 1; mkdir node_modules; touch node_modules/.package-lock.json; echo ends >> log';
  writeFileSync(join(folder, 'npm'), `#!/bin/sh\n${npm}\n`, { mode: 0o700 });
  const command = `import('${import.meta.resolve('../scripts/install.mjs')}').then(({ installPackages }) => installPackages())`;
  const options = { cwd: folder, env: { ...process.env, PATH: `${folder}:${process.env.PATH}` } };
  await Promise.all([1, 2].map(() => promisify(execFile)(process.execPath, ['-e', command], options)));
  expect(readFileSync(join(folder, 'log'), 'utf8')).toBe('begins\nends\n');
});
