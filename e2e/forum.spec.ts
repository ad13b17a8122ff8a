import { expect, test } from './gradum';
import { logIn, openMenu } from './logIn';

test('the forum shows what it will be, and says that nothing can be posted yet', async ({ page }) => {
  await logIn(page);
  await openMenu(page);
  await page.getByRole('button', { name: 'Forum' }).click();
  const ending = page.getByText('those of the others.');
  await page.getByRole('button', { name: 'read more' }).click();
  await expect(ending).toBeVisible();
  await page.getByRole('button', { name: 'read less' }).click();
  await expect(ending).toBeHidden();

  await page.getByRole('button', { name: 'New post' }).click();
  await expect(page.getByText('Posting is not open yet.')).toBeVisible();
  await page.getByLabel('Category').selectOption('Business');
  await page.getByLabel('Who can read it?').selectOption({ index: 3 });
  await expect(page.getByRole('button', { name: 'Post' })).toBeDisabled();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'New post' })).toBeVisible();
});
