import { expect, test } from './gradum';
import { sendLogIn } from './logIn';

test('on a desktop, the app runs in a frame, the address bar follows its screens, and the news can be dragged', async ({ browser, baseURL }) => {
  const page = await browser.newPage({ baseURL, viewport: { width: 1440, height: 900 }, isMobile: false, hasTouch: false });
  await page.goto('/Gradum/Login');
  await expect(page.getByText('Your school friends are closer than you think')).toBeVisible();
  // An address such as localhost doesn't work on a phone, so it isn't suggested.
  await expect(page.getByText('Gradum works best on a phone')).toBeHidden();
  const app = page.frameLocator('iframe');
  await sendLogIn(app);
  await expect(app.getByText('Hello, ')).toBeVisible();
  await expect(page).toHaveURL(/Home$/);

  const news = app.getByRole('region', { name: 'News' });
  const last = news.getByRole('listitem').last();
  const on = news.getByRole('button', { name: 'Scroll right' });
  await expect(async () => {
    if (await on.isVisible()) await on.click({ timeout: 1000 });
    await expect(last).toBeInViewport({ ratio: 1, timeout: 1000 });
  }).toPass();

  async function push(): Promise<void> {
    const { x, y } = (await last.boundingBox())!;
    await page.mouse.move(x + 20, y + 20);
    await page.mouse.down();
    await page.mouse.move(x + 150, y + 20, { steps: 5 });
    await page.mouse.up();
    await expect(page).toHaveURL(/Home$/);
  }
  await push();
  await last.getByRole('button').press('Enter');
  await expect(page).toHaveURL(/NewsView\?NewsID=/);
  await app.getByRole('button', { name: 'Back', exact: true }).click();
  await push();
  await last.getByRole('button').click();
  await expect(page).toHaveURL(/NewsView\?NewsID=/);
  await page.reload();
  await expect(app.getByRole('article')).toBeVisible();
  await expect(page).toHaveTitle('News · Gradum');
  await page.close();
});
