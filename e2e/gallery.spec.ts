import type { Page } from '@playwright/test';
import { addAndroidShell } from './androidShell';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn, openFromMenu } from './logIn';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';
import { swipeToTheLeft } from './swipe';
import { waitUntilStored } from './waitUntilStored';

const carousel = (page: Page) => page.getByRole('dialog', { name: 'Pictures' });
const isDrawn = (image: HTMLImageElement) => image.complete && image.naturalWidth > 0;

const album = 'Nine schools, one field';
const pictureOf = (page: Page, number: number) => carousel(page).getByAltText(`Picture ${number} of 64`);

test('an album opens at the tapped picture, can be swiped, and the back key closes it before the gallery', async ({ page }) => {
  const pressBack = await addAndroidShell(page);
  await logIn(page);
  await openFromMenu(page, 'Gallery');
  const third = page.getByRole('button', { name: `Picture 3 of 64: ${album}` });
  await expect(third).toHaveText('+61');
  await third.click();
  await expect(pictureOf(page, 3)).toBeInViewport();
  await swipeToTheLeft(page);
  await expect(pictureOf(page, 4)).toBeInViewport();
  await expect(pictureOf(page, 3)).not.toBeInViewport();
  await pressBack();
  await expect(carousel(page)).toBeHidden();
  await expect(page).toHaveURL(/Gallery$/);
  await pressBack();
  await expect(page).toHaveURL(/Home$/);
});

test("offline, pictures that were viewed before are shown, and others say that they haven't loaded yet", async ({ page, context }) => {
  await startSignedIn(page);
  await installApp(page);
  await openScreen(page, '/Gradum/Gallery');
  await page.getByRole('button', { name: `Picture 2 of 64: ${album}` }).click();
  await carousel(page).getByRole('button', { name: 'Next picture' }).click();
  await expect.poll(() => pictureOf(page, 3).evaluate(isDrawn)).toBe(true);

  await waitUntilStored(page);
  await context.setOffline(true);
  await page.reload();
  await page.getByRole('button', { name: `Picture 3 of 64: ${album}` }).click();
  await expect.poll(() => pictureOf(page, 3).evaluate(isDrawn)).toBe(true);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Picture 3 of 12: A library moves house' }).click();
  await carousel(page).getByRole('button', { name: 'Next picture' }).click();
  await expect(carousel(page).getByText("This picture hasn't loaded yet.").first()).toBeInViewport();
});
