import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium, type FullConfig } from '@playwright/test';
import { build } from 'esbuild';
import { builtServer, freePort, GradumServer } from './gradum';
import { logIn } from './logIn';
import { Phones } from './phones';
import { keepData, keyStoreScript } from './startSignedIn';

/** What every test would wait for is done once for all of them: building the server, filling its database with the demo content, and signing in. */
export default async function prepareServers({ projects }: FullConfig): Promise<() => Promise<void>> {
  await build({
    entryPoints: { main: 'server/main.ts', operator: 'server/operator/main.ts' },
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
  await build({ entryPoints: ['app/platform/secureKeyStore.ts'], outfile: keyStoreScript, bundle: true, format: 'iife', globalName: 'keyStore' });
  const server = new GradumServer(await freePort());
  await server.start();
  await signIn(server, projects[0]!.use);
  // It leaves everything in one file.
  await server.kill('SIGTERM');
  process.env.DEMO_DATABASE = server.database;
  return () => server.remove();
}

/** Keeps what a phone has once Mira has signed in on it. */
async function signIn(server: GradumServer, { launchOptions, viewport }: FullConfig['projects'][number]['use']): Promise<void> {
  const browser = await chromium.launch(launchOptions);
  const phones = new Phones(browser, server.address);
  const phone = await phones.take();
  const page = await phones.open(phone);
  await page.setViewportSize(viewport!);
  await logIn(page);
  await page.waitForLoadState('networkidle');
  await page.close();
  await keepData(phone, join(server.folder, 'member.json'));
  await browser.close();
}
