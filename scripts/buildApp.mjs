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

/** A hash of the sources, which changes whenever they do. File times would be useless: an unpacked archive has old ones. */
function stateOfSources() {
  const hash = createHash('sha256');
  for (const file of sources.flatMap(filesIn)) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

/** Any other build empties the folder, which removes this file. */
const builtFrom = 'dist/.built-from';

/** Builds the app, unless the existing build matches the sources. */
export function buildApp() {
  const state = stateOfSources();
  if (existsSync(builtFrom) && readFileSync(builtFrom, 'utf8') === state) return;
  run('npx', 'vite', 'build', '--logLevel', 'warn');
  writeFileSync(builtFrom, state);
}
