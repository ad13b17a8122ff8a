import { expect, test } from './gradum';
import { openFromMenu } from './logIn';
import { startSignedIn } from './startSignedIn';

test("the forum shows an example, and says that posting isn't open yet", async ({ page }) => {
  await startSignedIn(page);
  await openFromMenu(page, 'Forum');
  const example = page.getByText('What would you like to ask');
  await expect(example).toHaveText(/^.{100}\.\.\. read more$/);
  await page.getByRole('button', { name: 'read more' }).click();
  await expect(example).toHaveText(/^.{117} read less$/);
  await page.getByRole('button', { name: 'read less' }).click();
  await expect(example).toHaveText(/read more$/);

  await expect(page.getByText('All categories, all networks')).toBeVisible();
  await page.getByRole('button', { name: 'New post' }).click();
  await expect(page.getByText("Posting isn't open yet.")).toBeVisible();
  await page.getByLabel('Category').selectOption('Business');
  await page.getByLabel('Who can read it?').selectOption({ index: 3 });
  await expect(page.getByRole('button', { name: 'Post' })).toBeDisabled();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('button', { name: 'New post' })).toBeVisible();
});
