import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Runs a command in the project's folder and ends with it when it fails. */
export function run(command, ...parameters) {
  const { status } = spawnSync(command, parameters, { stdio: 'inherit', shell: process.platform === 'win32' });
  if (status !== 0) process.exit(status ?? 1);
}

/** Installs the packages where none are, or where others are wanted since. */
export function installPackages() {
  const installed = 'node_modules/.package-lock.json';
  const isCurrent = existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs;
  if (!isCurrent) run('npm', 'ci', '--no-fund', '--no-audit');
}

/** Finds a Chromium for the browser tests, or installs one, and leaves its path in CHROMIUM. */
export function provideChromium() {
  process.env.CHROMIUM ||= findChromium() ?? installChromium() ?? '';
}

function findChromium() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(existsSync);
}

/** From the system's packages where we may, else Playwright's own, which it finds by itself. */
function installChromium() {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const apt = (...parameters) => spawnSync('apt-get', parameters, { stdio: 'inherit', env }).status === 0;
  if (process.getuid?.() === 0 && apt('update', '-qq') && apt('install', '-y', '-qq', 'chromium')) return findChromium();
  run('npx', 'playwright', 'install', 'chromium');
  return undefined;
}
