import type { Page } from '@playwright/test';
import { expect, test } from './gradum';

const school = 'Harbour View';

/** Everything that the app has written into files of its own, as text. */
async function storedText(page: Page): Promise<string> {
  return page.evaluate(async () => {
    const texts: string[] = [];
    for await (const handle of (await navigator.storage.getDirectory()).values()) {
      if (handle.kind === 'file') texts.push(new TextDecoder('latin1').decode(await (await (handle as FileSystemFileHandle).getFile()).arrayBuffer()));
    }
    return texts.join('');
  });
}

test('the database on the phone holds no readable word of its rows', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
  const stored = await storedText(page);
  expect(stored.length).toBeGreaterThan(100_000);
  for (const word of [school, 'SQLite format', 'CREATE TABLE', 'LocalSchools']) expect(stored).not.toContain(word);
});

test('two tabs share the rows, and a lost key starts an empty database instead of blocking the app', async ({ page, context }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText(school).first()).toBeVisible();
  // Without the server, what another tab or another start shows comes from the phone.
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
