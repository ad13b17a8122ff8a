import { expect, test } from './gradum';
import { openMenu } from './logIn';
import { startSignedIn } from './startSignedIn';

test('the forum shows what it will be, and says that nothing can be posted yet', async ({ page }) => {
  await startSignedIn(page);
  await openMenu(page);
  await page.getByRole('button', { name: 'Forum' }).click();
  const example = page.getByText('Which question');
  const isCut = () => example.evaluate(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight);
  await page.getByRole('button', { name: 'Read more' }).click();
  expect(await isCut()).toBe(false);
  await page.getByRole('button', { name: 'Read less' }).click();
  expect(await isCut()).toBe(true);

  await page.getByRole('button', { name: 'New post' }).click();
  await expect(page.getByText("Posting isn't open yet.")).toBeVisible();
  await page.getByLabel('Category').selectOption('Business');
  await page.getByLabel('Who can read it?').selectOption({ index: 3 });
  await expect(page.getByRole('button', { name: 'Post' })).toBeDisabled();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'New post' })).toBeVisible();
});
