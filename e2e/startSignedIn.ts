import { readFileSync, writeFileSync } from 'node:fs';
import type { BrowserContext, Page } from '@playwright/test';

/** The app's key store as a script, for pages without the app. */
export const keyStoreScript = 'node_modules/.cache/gradum/keyStore.js';

declare const keyStore: typeof import('../app/platform/secureKeyStore');

/** The data that the app stores on a phone: its local database, as a data URL, and the key. */
interface KeptData {
  database: string;
  key: string;
}

/** Returns a page with access to the app's data, but without the app itself. */
async function besideApp(phone: BrowserContext): Promise<Page> {
  const page = phone.pages()[0]!;
  await page.addScriptTag({ path: keyStoreScript });
  return page;
}

/** Writes the phone's database and key into a file, for `startSignedIn`. The app must not be running. */
export async function keepData(phone: BrowserContext, file: string): Promise<void> {
  const page = await besideApp(phone);
  const data = await page.evaluate(async (): Promise<KeptData> => {
    const key = (await keyStore.secureKeyStore.read('local database'))!;
    const folder = await navigator.storage.getDirectory();
    const database = await folder.getFileHandle(JSON.parse(key).file);
    const reader = new FileReader();
    reader.readAsDataURL(await database.getFile());
    await new Promise((resolve) => reader.addEventListener('load', resolve));
    return { database: reader.result as string, key };
  });
  writeFileSync(file, JSON.stringify(data));
  process.env.DATA_OF_MEMBER = file;
}

/**
 * Starts the app on a phone where Mira has signed in before, and waits for the home screen. This takes half as long as `logIn`. Only
 * one phone per test can do this, and none with the simulated Android shell, which stores its secrets elsewhere.
 */
export async function startSignedIn(page: Page): Promise<void> {
  const data: KeptData = JSON.parse(readFileSync(process.env.DATA_OF_MEMBER!, 'utf8'));
  await (await besideApp(page.context())).evaluate(async ({ database, key }) => {
    const folder = await navigator.storage.getDirectory();
    const file = await (await folder.getFileHandle(JSON.parse(key).file, { create: true })).createWritable();
    await file.write(await (await fetch(database)).blob());
    await file.close();
    await keyStore.secureKeyStore.write('local database', key);
  }, data);
  await page.goto('/Gradum/Home');
  await page.getByText('Hello, ').waitFor();
}
