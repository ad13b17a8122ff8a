import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { installPackages, run } from './install.mjs';

installPackages();
run('npx', 'tsc');
run('npx', 'biome', 'check', '--error-on-warnings', '.');
run('npx', 'vitest', 'run');
run('npx', 'vite', 'build', '--logLevel', 'warn');
process.env.CHROMIUM ||= findChromium() ?? installChromium() ?? '';
run('npx', 'playwright', 'test', ...process.argv.slice(2));

function findChromium() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(existsSync);
}

/** From the system's packages where we may, else Playwright's own, which it finds by itself. */
function installChromium() {
  const isRoot = process.getuid?.() === 0;
  const apt = (...parameters) =>
    spawnSync('apt-get', parameters, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } }).status === 0;
  if (isRoot && apt('update', '-qq') && apt('install', '-y', '-qq', 'chromium')) return findChromium();
  run('npx', 'playwright', 'install', 'chromium');
  return undefined;
}
