import type { Page } from '@playwright/test';
import { closeFiles } from './androidShell';
import { expect, test } from './gradum';
import { logIn, logOut } from './logIn';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';
import { waitUntilStored } from './waitUntilStored';

const school = 'Harbour View';

/** The contents of all files that the app has stored, as text. */
async function storedText(page: Page): Promise<string> {
  return page.evaluate(async () => {
    const texts: string[] = [];
    for await (const handle of (await navigator.storage.getDirectory()).values()) {
      if (handle.kind === 'file') texts.push(new TextDecoder('latin1').decode(await (await (handle as FileSystemFileHandle).getFile()).arrayBuffer()));
    }
    return texts.join('');
  });
}

test('the database on the phone contains no readable text', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
  let stored = '';
  // A file can't be read while it is being written.
  await expect(async () => {
    stored = await storedText(page);
  }).toPass();
  expect(stored.length).toBeGreaterThan(100_000);
  for (const word of [school, 'SQLite format', 'CREATE TABLE', 'LocalSchools']) expect(stored).not.toContain(word);
});

test('two tabs share the database, and if its key is lost, the app starts with an empty one', async ({ page, context }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
  // With the server blocked, everything that is shown comes from the phone.
  await context.route('**/screenservices/**', (route) => route.abort());
  const other = await context.newPage();
  await other.goto('/Gradum/PreLogin');
  await expect(other.getByText(school).first()).toBeVisible();
  await other.close();

  await page.evaluate(() => indexedDB.deleteDatabase('gradum keys'));
  await page.reload();
  await expect(page.getByRole('button', { name: 'Try again' }).first()).toBeVisible();
  await context.unroute('**/screenservices/**');
  await page.reload();
  await expect(page.getByText(school).first()).toBeVisible();
});

test('the next page can read the database even if the previous one is slow to close', async ({ page, context }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
  await waitUntilStored(page);
  await page.goto('about:blank');

  const closing = await context.newPage();
  await closing.goto('/oldest-build');
  await closing.evaluate(async () => {
    const hold = async () => {
      for await (const file of (await navigator.storage.getDirectory()).values()) {
        // The page before may still hold the file for a moment.
        while (file.name.endsWith('.db') && !(await (file as FileSystemFileHandle).createSyncAccessHandle().catch(() => undefined)));
      }
      postMessage('held');
    };
    const worker = new Worker(URL.createObjectURL(new Blob([`(${hold})()`])));
    await new Promise((resolve) => {
      worker.onmessage = resolve;
    });
    setTimeout(() => worker.terminate(), 1000);
  });

  await context.route('**/screenservices/**', (route) => route.abort());
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
});

test('if a page closes in the middle of writing, the other pages find the data as it was before', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
  const [worker] = page.workers();
  const rows = await page.evaluate(async (address) => {
    const open = async () => {
      const worker = new Worker(address, { type: 'module' });
      const ask = (request: object) =>
        new Promise<string>((resolve) => {
          worker.onmessage = ({ data }) => resolve(JSON.stringify(data.result ?? data.error));
          worker.postMessage(request);
        });
      await ask({ open: { file: 'gradum-shared.db', key: '5'.repeat(96) } });
      return { ask, close: () => worker.terminate() };
    };
    const numbers = 'WITH RECURSIVE numbers(number) AS (SELECT 1 UNION ALL SELECT number + 1 FROM numbers WHERE number < 4000)';
    // With a tiny cache, data is read from the file, and changes are written to it long before the transaction ends.
    const forget = { sql: 'PRAGMA cache_size = 10' };
    const staying = await open();
    await staying.ask({
      run: [[{ sql: 'CREATE TABLE notes (text, filling)' }, { sql: `INSERT INTO notes ${numbers} SELECT 'whole', randomblob(300) FROM numbers` }, forget]],
    });

    const closing = await open();
    const endless = { sql: 'WITH RECURSIVE numbers(number) AS (SELECT 1 UNION ALL SELECT number + 1 FROM numbers) SELECT count(*) FROM numbers' };
    void closing.ask({ run: [[forget, { sql: "UPDATE notes SET text = 'half', filling = randomblob(300)" }, endless]] });
    const folder = await navigator.storage.getDirectory();
    const journal = await folder.getFileHandle('gradum-shared.db-journal');
    while ((await journal.getFile()).size < 200_000) await new Promise((resolve) => setTimeout(resolve, 10));
    closing.close();
    return staying.ask({ run: [[{ sql: 'SELECT text, count(*) FROM notes GROUP BY text UNION ALL SELECT integrity_check, 0 FROM pragma_integrity_check' }]] });
  }, worker!.url());
  expect(rows).toBe('[["whole",4000],["ok",0]]');
});

test('a damaged database is replaced by an empty one at the next start', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
  await page.waitForLoadState('networkidle');
  await page.goto('/oldest-build');
  const damageFile = () =>
    page.evaluate(async () => {
      for await (const file of (await navigator.storage.getDirectory()).values()) {
        if (!file.name.endsWith('.db')) continue;
        const { size } = await (file as FileSystemFileHandle).getFile();
        const writing = await (file as FileSystemFileHandle).createWritable({ keepExistingData: true });
        await writing.write({ type: 'write', position: Math.floor(size * 0.43), data: new Uint8Array(size / 2) });
        await writing.close();
      }
    });
  // The previous page keeps the file open for a moment.
  await expect(damageFile).toPass();
  await page.goto('/Gradum/PreLogin');
  await expect(
    page
      .getByText(school)
      .or(page.getByRole('button', { name: 'Try again' }))
      .first(),
  ).toBeVisible();
  await page.reload();
  await expect(page.getByText(school).first()).toBeVisible();
});

test('members can log out even if the phone has closed the files of the database', async ({ page, context }) => {
  await startSignedIn(page);
  await closeFiles(page);
  await logOut(page);
  await openScreen(page, '/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
  await context.route('**/screenservices/**', (route) => route.abort());
  await page.goto('/Gradum/Home');
  await expect(page).toHaveURL(/Login$/);
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
});

test('while the disk is full, members stay logged in, and can post and log out', async ({ page, context, baseURL }) => {
  await startSignedIn(page);
  const browser = await context.newCDPSession(page);
  await browser.send('Storage.overrideQuotaForOrigin', { origin: baseURL!, quotaSize: 1000 });
  for (const screen of ['Groups', 'Events', 'Network', 'CreateFeed']) {
    await openScreen(page, `/Gradum/${screen}`);
    await page.waitForLoadState('networkidle');
  }
  await page.getByLabel('Your post').fill('Low tide at six');
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(page.getByRole('listitem').filter({ hasText: 'Low tide at six' })).toBeVisible();
  await page.goto('/Gradum/Home');
  await expect(page.getByText('Hello, Mira')).toBeVisible();
  await logOut(page);
  await page.goto('/Gradum/Home');
  await expect(page).toHaveURL(/Login$/);
  await browser.send('Storage.overrideQuotaForOrigin', { origin: baseURL! });
});

test('members can log in and out in a private window, where the browser stores nothing', async ({ page }) => {
  await page.addInitScript(() => {
    const refuse = () => Promise.reject(new DOMException('The operation is insecure.', 'SecurityError'));
    Object.assign(CacheStorage.prototype, { open: refuse, delete: refuse });
    LockManager.prototype.request = refuse;
  });
  await logIn(page);
  await logOut(page);
});

test('a page that the browser keeps for the way back releases the database, and starts afresh when it is back', async ({ page }) => {
  await logIn(page);
  const held = () => page.evaluate(async () => (await navigator.locks.query()).held!.filter(({ name }) => name!.endsWith('.db')).length);
  await expect.poll(held).toBe(1);
  await page.evaluate(() => dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true })));
  await expect.poll(held).toBe(0);
  const reloaded = page.waitForEvent('load');
  await page.evaluate(() => dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })));
  await reloaded;
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});
