import { expect, test } from './gradum';
import { openFromMenu } from './logIn';
import { startSignedIn } from './startSignedIn';

test('the careers page opens the careers sites, and says if there are none', async ({ page, context, server }) => {
  await context.route(/\.example\//, (route) => route.fulfill({ body: 'A partner' }));
  await startSignedIn(page);
  await openFromMenu(page, 'Careers');
  for (const [name, address] of [
    ['Campuslink', /\/academic-success\//],
    ['Collegeroute', /collegeroute/],
    ['Brenn', /brenn/],
  ] as const) {
    const opening = context.waitForEvent('page');
    await page.getByRole('button', { name }).click();
    await expect(await opening).toHaveURL(address);
    await page.bringToFront();
  }

  server.inDatabase((database) => database.exec("DELETE FROM Setting WHERE Name = 'careers links'"));
  await page.reload();
  await expect(page.getByText("There's no careers service yet.")).toBeVisible();
});
