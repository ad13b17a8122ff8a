import type { Page } from '@playwright/test';
import { expect, test } from './gradum';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';

const tabsOf = (page: Page) => page.getByRole('navigation', { name: 'Main' });

test('the tabs of a group lead to other areas and to all groups, and going back leads to the group', async ({ page }) => {
  await startSignedIn(page);
  await page
    .getByRole('main')
    .getByRole('button', { name: /^The Lisbon table/ })
    .click();
  const group = page.getByRole('heading', { name: 'The Lisbon table', level: 1 });
  await expect(tabsOf(page).locator('[aria-current]')).toHaveText('Groups');
  for (const area of ['Groups', 'Network']) {
    await expect(group).toBeVisible();
    await tabsOf(page).getByRole('button', { name: area }).click();
    await expect(page.getByRole('heading', { name: area, level: 1 })).toBeVisible();
    await page.goBack();
  }
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('the tabs make room for the keyboard, and no message covers them afterwards', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/ChangePassword');
  await expect(tabsOf(page)).toBeVisible();
  const leaveFree = (height: number) =>
    page.evaluate((height) => {
      Object.defineProperty(VisualViewport.prototype, 'height', { get: () => height, configurable: true });
      visualViewport!.dispatchEvent(new Event('resize'));
    }, height);
  await leaveFree(480);
  await expect(tabsOf(page)).toBeHidden();

  // The keyboard may still be open when the answer arrives.
  await page.getByLabel('Current password').fill('not my password');
  await page.getByLabel('New password', { exact: true }).fill('lights over the harbour');
  await page.getByLabel('Repeat new password').fill('lights over the harbour');
  await page.getByRole('button', { name: 'Change password' }).click();
  await expect(page.getByText("Your current password isn't right.")).toBeVisible();
  await leaveFree(844);
  await expect(tabsOf(page)).toBeVisible();
  // Fails if the message covers the tab.
  await tabsOf(page).getByRole('button', { name: 'Groups' }).click();
});

test('guests see no tabs on a screen that they share with members', async ({ page }) => {
  await page.goto('/Gradum/ContactUs?FromScreen=PRELOGIN');
  await expect(page.getByText('Call us')).toBeVisible();
  await expect(tabsOf(page)).toHaveCount(0);
  await startSignedIn(page);
  await openScreen(page, '/Gradum/ContactUs');
  await expect(tabsOf(page)).toBeVisible();
});
