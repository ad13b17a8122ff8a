import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium, type FullConfig } from '@playwright/test';
import { build } from 'esbuild';
import { buildApp } from '../scripts/buildApp.mjs';
import { builtServer, freePort, GradumServer } from './gradum';
import { logIn } from './logIn';
import { Phones } from './phones';
import { keepData, keyStoreScript } from './startSignedIn';
import { waitUntilStored } from './waitUntilStored';

/** Does once what all tests need: builds the app and the server, fills its database with the demo content, and signs in. */
export default async function prepareServers({ projects }: FullConfig): Promise<() => Promise<void>> {
  buildApp();
  await build({
    entryPoints: { main: 'server/main.ts', operator: 'server/operator/main.ts' },
    inject: ['scripts/quickPasswords.mjs'],
    outdir: builtServer,
    outExtension: { '.js': '.mjs' },
    bundle: true,
    platform: 'node',
    format: 'esm',
    // Packages with native code can't be bundled.
    external: ['libsql', 'sharp'],
    banner: { js: "import { createRequire } from 'node:module'; const require = createRequire(import.meta.url);" },
    // The server looks for its other files relative to its source.
    define: { 'import.meta.url': JSON.stringify(pathToFileURL(resolve('server/main.ts'))) },
  });
  await build({ entryPoints: ['app/platform/secureKeyStore.ts'], outfile: keyStoreScript, bundle: true, format: 'iife', globalName: 'keyStore' });
  const server = new GradumServer(await freePort());
  await server.start();
  try {
    await signIn(server, projects[0]!.use);
  } finally {
    // When it stops, it leaves the database in a single file.
    await server.kill('SIGTERM');
  }
  process.env.DEMO_DATABASE = server.database;
  return () => server.remove();
}

/** Stores the data of a phone on which Mira has signed in. */
async function signIn(server: GradumServer, { launchOptions, viewport }: FullConfig['projects'][number]['use']): Promise<void> {
  const browser = await chromium.launch(launchOptions);
  const phones = new Phones(browser, server.address);
  const phone = await phones.take();
  const page = await phones.open(phone);
  await page.setViewportSize(viewport!);
  await logIn(page);
  await page.goto('/Gradum/Home', { waitUntil: 'networkidle' });
  await waitUntilStored(page);
  await page.close();
  await keepData(phone, join(server.folder, 'member.json'));
  await browser.close();
}
