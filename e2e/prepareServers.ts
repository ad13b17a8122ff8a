import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';
import { builtServer, freePort, GradumServer } from './gradum';

/** What every server would do by itself at its start is done once for all of them: reading its source, and filling its database with the demo content. */
export default async function prepareServers(): Promise<() => Promise<void>> {
  await build({
    entryPoints: ['server/main.ts', 'server/operator.ts'],
    inject: ['scripts/quickPasswords.mjs'],
    outdir: builtServer,
    outExtension: { '.js': '.mjs' },
    bundle: true,
    platform: 'node',
    format: 'esm',
    // Only what is no script.
    external: ['libsql', 'sharp'],
    banner: { js: "import { createRequire } from 'node:module'; const require = createRequire(import.meta.url);" },
    // It looks for its other files beside its source.
    define: { 'import.meta.url': JSON.stringify(pathToFileURL(resolve('server/main.ts'))) },
  });
  const server = new GradumServer(await freePort());
  await server.start();
  // It leaves everything in one file.
  await server.kill('SIGTERM');
  process.env.DEMO_DATABASE = server.database;
  return () => server.remove();
}
