import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const running = new Set();

/** Makes this process report a failure when it ends, and stops the commands that run in parallel. */
function fail(status) {
  process.exitCode ||= status ?? 1;
  for (const other of running) other.kill('SIGINT');
}

/** Runs a command in the project's folder. If it fails, this process ends too. */
export function run(command, ...parameters) {
  const { status } = spawnSync(command, parameters, { stdio: 'inherit', shell: process.platform === 'win32' });
  if (status === 0) return;
  fail(status);
  process.exit();
}

/** Starts a command that runs in parallel with others. If it fails, they are stopped too. */
export async function start(command, ...parameters) {
  const started = spawn(command, parameters, { stdio: 'inherit', shell: process.platform === 'win32' });
  running.add(started);
  const [status] = await once(started, 'exit');
  running.delete(started);
  if (status !== 0) fail(status);
}

/**
 * Installs the packages if they are missing or out of date. The server and an operator's command may both want that. They would delete
 * each other's files, so on Linux, which has `flock`, the second one waits, and then finds everything done.
 */
export function installPackages() {
  const installed = 'node_modules/.package-lock.json';
  const isCurrent = existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs;
  if (isCurrent) return;
  const install = 'npm ci --no-fund --no-audit';
  const canWait = !spawnSync('flock', ['--version']).error;
  if (canWait) run('flock', 'package-lock.json', 'sh', '-c', `[ ${installed} -nt package-lock.json ] || ${install}`);
  else run(...install.split(' '));
}

/**
 * Installs the browser for the tests if it is missing: Chromium's headless version. The normal one asks before it opens another app,
 * and nobody would answer.
 */
export function provideChromium() {
  if (!findChromium()) installChromium();
}

/** The path of Chromium on this machine; `undefined` if Playwright should use its own. */
export function findChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return process.env.CHROMIUM || folders.map((folder) => join(folder, 'chromium-headless-shell')).find(existsSync);
}

/** Installs the system's package if possible, otherwise Playwright's own, with the libraries it needs. */
function installChromium() {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const apt = (...parameters) => spawnSync('apt-get', parameters, { stdio: 'inherit', env }).status === 0;
  const hasPackages = process.getuid?.() === 0 && apt('update', '-qq');
  if (hasPackages && apt('install', '-y', '-qq', 'chromium-headless-shell')) return;
  run('npx', 'playwright', 'install', ...(hasPackages ? ['--with-deps'] : []), 'chromium-headless-shell');
}
