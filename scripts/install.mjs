import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const running = new Set();

/** Whoever waits hears at once that something has failed, and nothing goes on beside it. */
function fail(status) {
  process.exitCode ||= status ?? 1;
  for (const other of running) other.kill('SIGINT');
}

/** Runs a command in the project's folder and ends with it when it fails. */
export function run(command, ...parameters) {
  const { status } = spawnSync(command, parameters, { stdio: 'inherit', shell: process.platform === 'win32' });
  if (status === 0) return;
  fail(status);
  process.exit();
}

/** Starts a command beside the others, and ends with them when it fails. */
export async function start(command, ...parameters) {
  const started = spawn(command, parameters, { stdio: 'inherit', shell: process.platform === 'win32' });
  running.add(started);
  const [status] = await once(started, 'exit');
  running.delete(started);
  if (status !== 0) fail(status);
}

/** Installs the packages where none are, or where others are wanted since. */
export function installPackages() {
  const installed = 'node_modules/.package-lock.json';
  const isCurrent = existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs;
  if (!isCurrent) run('npm', 'ci', '--no-fund', '--no-audit');
}

/**
 * Installs the browser of the tests where it is missing: Chromium without a window. One with a window asks there before it
 * opens another app, and nobody would answer.
 */
export function provideChromium() {
  if (!findChromium()) installChromium();
}

/** The path of this machine's browser for the tests; none where Playwright has to look for its own. */
export function findChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return process.env.CHROMIUM || folders.map((folder) => join(folder, 'chromium-headless-shell')).find(existsSync);
}

/** From the system's packages where we may and they have it, else Playwright's own, with what it needs of the system. */
function installChromium() {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const apt = (...parameters) => spawnSync('apt-get', parameters, { stdio: 'inherit', env }).status === 0;
  const hasPackages = process.getuid?.() === 0 && apt('update', '-qq');
  if (hasPackages && apt('install', '-y', '-qq', 'chromium-headless-shell')) return;
  run('npx', 'playwright', 'install', ...(hasPackages ? ['--with-deps'] : []), 'chromium-headless-shell');
}
