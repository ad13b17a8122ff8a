import { expect, test } from './gradum';
import { logIn, openMenu } from './logIn';

test('a member finds a school friend by a few letters, reads the profile and asks to connect; the list knows, and the profile stands offline', async ({
  page,
  context,
}) => {
  await logIn(page);
  await openMenu(page);
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  const field = page.getByRole('searchbox');
  await expect(field).toBeFocused();

  // The answer to the first letters comes after the one to the whole name.
  let answerLate = () => {};
  const isLate = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  await context.route('**/ActionSearchMembersWrapper', async (route) => {
    if (route.request().postData()?.includes('"sam"')) await isLate;
    await route.continue();
  });
  const asked = page.waitForRequest((request) => !!request.postData()?.includes('"sam"'));
  await field.fill('sam');
  await asked;
  await field.fill('elena o');
  const found = page.getByRole('listitem');
  await expect(found).toHaveText([/Elena Ortega/]);
  const late = page.waitForResponse((response) => !!response.request().postData()?.includes('"sam"'));
  answerLate();
  await late;
  await expect(found).toHaveText([/Elena Ortega/]);

  await found.getByRole('button', { name: /^Elena Ortega/ }).click();
  await expect(page.getByRole('heading', { name: 'Elena Ortega' })).toBeVisible();
  await expect(page.getByRole('region', { name: 'Education' })).toContainText('Rosehill');
  await page.getByRole('button', { name: 'Add', exact: true }).click();
  await expect(page.getByText('Request sent successfully')).toBeVisible();
  await expect(page.getByRole('main')).toContainText('Pending');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(found).toHaveText([/Elena Ortega.*Pending/]);
  await found.getByRole('button', { name: /^Elena Ortega/ }).click();
  await expect(page.getByRole('region', { name: 'Education' })).toContainText('Rosehill');
  await page.evaluate(() => navigator.serviceWorker.ready);

  await context.setOffline(true);
  await page.reload();
  await expect(page.getByRole('main')).toContainText('Pending');
  await expect(page.getByRole('region', { name: 'Education' })).toContainText('Rosehill');
});
