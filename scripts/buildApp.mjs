import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { run } from './install.mjs';

const sources = ['app', 'public', 'index.html', 'package.json', 'package-lock.json', 'tsconfig.json', 'vite.config.ts'];

const filesIn = (path) =>
  statSync(path).isDirectory()
    ? readdirSync(path)
        .sort()
        .flatMap((name) => filesIn(join(path, name)))
    : [path];

/** Returns a hash of the sources. File times wouldn't show every change, because files from an archive keep their old ones. */
function stateOfSources() {
  const hash = createHash('sha256');
  for (const file of sources.flatMap(filesIn)) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

/** Holds the hash of the sources that were built. Other builds delete this file, because they empty the folder. */
const builtFrom = 'dist/.built-from';

/** Builds the app, unless the existing build matches the sources. */
export function buildApp() {
  const state = stateOfSources();
  if (existsSync(builtFrom) && readFileSync(builtFrom, 'utf8') === state) return;
  run('npx', 'vite', 'build', '--logLevel', 'warn');
  writeFileSync(builtFrom, state);
}
