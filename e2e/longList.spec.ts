import { mkdtempSync, rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { build, type PreviewServer, preview } from 'vite';
import { expect, test } from './gradum';

const pageSize = 20;

let outDir: string;
let pages: PreviewServer;
/** The address of a page that has only long lists. */
let address: string;

// Run these tests one after the other, because they share that page.
test.describe.configure({ mode: 'default' });

test.beforeAll(async () => {
  outDir = mkdtempSync(join(tmpdir(), 'gradum-list-'));
  await build({ mode: 'test', logLevel: 'error', build: { outDir, emptyOutDir: true, rolldownOptions: { input: 'e2e/longList/index.html' } } });
  pages = await preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } });
  address = `http://localhost:${(pages.httpServer.address() as AddressInfo).port}/e2e/longList/index.html`;
});

test.afterAll(async () => {
  await pages.close();
  rmSync(outDir, { recursive: true });
});

/** Simulates a server with this many neighbours. Both streets show all of them. */
async function serve(page: Page, neighbours: number) {
  const server = { ids: Array.from({ length: neighbours }, (_, index) => index + 1), connected: [] as number[], isDown: false, askedFor: [] as number[] };
  await page.route(/neighbours|connect/, async (route) => {
    const last = Number(route.request().url().split('/').at(-1));
    if (server.isDown) return route.abort();
    if (route.request().url().includes('connect')) {
      server.connected.push(last);
      return route.fulfill({ json: {} });
    }
    server.askedFor.push(last);
    const ids = server.ids.slice(last * pageSize, (last + 1) * pageSize);
    return route.fulfill({ json: ids.map((ID) => ({ ID, Name: `Neighbour ${ID}`, IsConnected: server.connected.includes(ID) })) });
  });
  return server;
}

const rowsOf = (page: Page) => page.getByRole('listitem');

/**
 * Checks the length that the list reports to screen readers, which is -1 while there are more rows to load. Counting the rows wouldn't
 * work, because those far from the screen aren't rendered.
 */
const expectLength = (page: Page, rows: number) => expect(rowsOf(page).first()).toHaveAttribute('aria-setsize', String(rows));

/** The position of the last rendered row. */
const lastPlace = async (page: Page) => Number(await rowsOf(page).last().getAttribute('aria-posinset'));

async function readToEnd(page: Page, rows: number): Promise<void> {
  await expect(async () => {
    await page.evaluate(() => scrollTo(0, document.body.scrollHeight));
    expect(await lastPlace(page)).toBe(rows);
  }).toPass();
  await expectLength(page, rows);
}

test('a long list loads while scrolling, shows each row once, and is still as long when the member returns', async ({ page }) => {
  const server = await serve(page, 90);
  await page.goto(address);
  await expect(rowsOf(page).first()).toContainText('Neighbour 1');
  await expectLength(page, -1);
  // A new first row moves all others down by one, so the last row of each page appears again on the next.
  server.ids.unshift(91);
  await readToEnd(page, 90);
  await expect(page.getByLabel('Loading more')).toHaveCount(0);

  await page.getByRole('button', { name: 'Short Lane' }).click();
  await expect(rowsOf(page).first()).toContainText('Neighbour 91');
  await page.getByRole('button', { name: 'Long Road' }).click();
  // On a fast machine, the new answer may already be there.
  expect(['90', '91']).toContain(await rowsOf(page).first().getAttribute('aria-setsize'));
  await expect(rowsOf(page).first()).toContainText('Neighbour 91');
  await expectLength(page, 91);
});

test('a long list renders and refreshes only the rows near the screen, and keeps the focus', async ({ page }) => {
  const server = await serve(page, 400);
  await page.goto(address);
  await readToEnd(page, 400);
  const connect = page.getByRole('button', { name: 'Connect with Neighbour 390' });
  await connect.focus();
  await page.evaluate(() => scrollTo(0, 0));
  await expect(rowsOf(page).first()).toContainText('Neighbour 1');
  await expect(rowsOf(page).nth(25)).toBeAttached();
  expect(await rowsOf(page).count()).toBeLessThan(60);
  await expect(connect).toBeFocused();

  await page.getByRole('button', { name: 'Short Lane' }).click();
  await expect(rowsOf(page).first()).toContainText('Neighbour 1');
  // One row was added at the top, one removed from the middle and one from the end.
  server.ids = [401, ...server.ids.filter((id) => id !== 200 && id !== 400)];
  server.askedFor = [];
  await page.getByRole('button', { name: 'Long Road' }).click();
  await expect(rowsOf(page).first()).toContainText('Neighbour 401');
  await expectLength(page, 401);
  expect(server.askedFor.length).toBeLessThan(4);
  // The other pages are refreshed when somebody scrolls there.
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight));
  await expectLength(page, 400);
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight / 2));
  await expectLength(page, 399);
  await expect(page.getByText('Neighbour 199')).toBeAttached();
  await expect(page.getByText('Neighbour 200')).toHaveCount(0);
});

for (const browser of ['Chrome', 'Safari']) {
  test(`rows that are added above or turn out taller don't move what is on the screen in ${browser}`, async ({ page }) => {
    const server = await serve(page, 90);
    if (browser === 'Safari') {
      // It has no scroll anchoring.
      await page.addInitScript(() => {
        CSS.supports = () => false;
      });
    }
    await page.goto(address);
    if (browser === 'Safari') await page.addStyleTag({ content: '* { overflow-anchor: none }' });
    await readToEnd(page, 90);
    const row = page.getByRole('listitem').filter({ hasText: 'Neighbour 70' });
    await row.evaluate((first) => first.scrollIntoView());
    const top = async () => Math.round((await row.boundingBox())!.y);
    const before = await top();
    server.ids.unshift(93, 92, 91);
    // Lists are refreshed when the user returns to the app.
    await page.evaluate(() => dispatchEvent(new Event('visibilitychange')));
    await expect(row).toHaveAttribute('aria-posinset', '73');
    await expect.poll(top).toBe(before);
    // Larger text in the rows above.
    await page.addStyleTag({ content: 'li:nth-child(-n + 3) { min-height: 200px }' });
    await expect.poll(top).toBe(before);
  });
}

test('if the next rows fail to load, they load on a retry, or automatically once the network is back', async ({ page, context }) => {
  const server = await serve(page, 90);
  await page.goto(address);
  await expect(rowsOf(page).first()).toContainText('Neighbour 1');
  server.isDown = true;
  const failure = page.getByRole('alert').filter({ hasText: "We couldn't load the rest." });
  await expect(async () => {
    await page.evaluate(() => scrollTo(0, document.body.scrollHeight));
    await expect(failure).toBeInViewport({ timeout: 200 });
  }).toPass();
  const last = await lastPlace(page);
  server.isDown = false;
  await failure.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(() => lastPlace(page)).toBeGreaterThan(last);

  await context.setOffline(true);
  await expect(async () => {
    await page.evaluate(() => scrollTo(0, document.body.scrollHeight));
    await expect(failure).toBeInViewport({ timeout: 200 });
  }).toPass();
  await context.setOffline(false);
  await readToEnd(page, 90);

  server.isDown = true;
  await page.reload();
  await expect(rowsOf(page)).toHaveCount(pageSize);
});

test("a change appears in every list at once, and is undone if it doesn't reach the server", async ({ page }) => {
  const server = await serve(page, 30);
  const second = rowsOf(page).nth(1);
  const connect = second.getByRole('button', { name: 'Connect with Neighbour 2' });
  await page.goto(address);
  await readToEnd(page, 30);
  await page.getByRole('button', { name: 'Short Lane' }).click();
  await expect(second).toContainText('Harbour View');

  server.isDown = true;
  await connect.click();
  await expect(second).toContainText('Harbour View');
  server.isDown = false;
  await connect.click();
  await expect(second).toContainText('Connected');
  await expect.poll(() => server.connected).toEqual([2]);
  // The other list shows the change without asking the server.
  server.isDown = true;
  await page.getByRole('button', { name: 'Long Road' }).click();
  await expect(second).toContainText('Connected');
});
