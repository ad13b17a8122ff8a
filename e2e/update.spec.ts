import { cpSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { openScreen } from './openScreen';
import { fillRegistration } from './register';
import { startSignedIn } from './startSignedIn';

/** The names of the app's files end with a hash of their content. */
const hash = /-([\w-]{8})\.(js|css|wasm|woff2)/g;
const earlier = (text: string) => text.replace(hash, '-$1-earlier.$2');

/** Copies the built app and turns the copy into an earlier version, in which this record had another format. */
function makeEarlierApp(folder: string, record: string): void {
  cpSync('dist', folder, { recursive: true, filter: (file) => !file.endsWith('.br') });
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    const file = join(folder, name);
    if (/\.(js|css|html)$/.test(name)) writeFileSync(file, earlier(readFileSync(file, 'utf8')).replaceAll(record, 'EarlierRequest'));
    renameSync(file, join(folder, earlier(name)));
  }
}

test('after an update of the server, an open page loads the new app and sends the post that was waiting', async ({ page, server }) => {
  const APP = join(server.folder, 'earlier');
  makeEarlierApp(APP, 'PostCreatePostRequest');
  await server.kill();
  await server.start({ APP });
  await startSignedIn(page);
  await installApp(page);
  await server.kill();
  await openScreen(page, '/Gradum/CreateFeed');
  await page.getByLabel('Your post').fill('Written before the update');
  // A picture that never arrives must not hold up the update.
  await page.context().route('**/pictures/lost', () => {});
  await page.evaluate(() => {
    void fetch('/pictures/lost').catch(() => {});
  });
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(page.getByText("This hasn't been sent yet.")).toBeVisible();

  await server.start();
  await expect(page.getByText('Gradum is being updated.')).toBeVisible();
  await expect(page.getByText('Your post has been sent.')).toBeVisible();
  await openScreen(page, '/Gradum/Feeds');
  await expect(page.getByText('Written before the update')).toBeVisible();
});

test('an update keeps what somebody has typed into the registration form, but another site in the same tab deletes it', async ({ page, server }) => {
  const APP = join(server.folder, 'earlier');
  makeEarlierApp(APP, 'PostProfileRequest2');
  await server.kill();
  await server.start({ APP });
  await fillRegistration(page, 'early@example.org');
  await expect(page.getByText('Thank you.')).toBeVisible();
  await server.kill();
  await server.start();
  const reloaded = page.waitForEvent('load');
  await page.getByRole('button', { name: 'Create account' }).click();
  await reloaded;
  await expect(page.getByLabel('Mobile number')).toHaveValue('07700 900123');
  await page.goto('about:blank');
  await page.goto('/Gradum/Registration');
  await expect(page.getByLabel('Mobile number')).toHaveValue('');
});
