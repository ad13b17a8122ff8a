import type { Page } from '@playwright/test';
import { addAndroidShell, anotherApp } from './androidShell';
import { expect, type GradumServer, test } from './gradum';
import { installApp } from './installApp';
import { logIn, logOut } from './logIn';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';
import { switchOff } from './switchOff';
import { waitUntilStored } from './waitUntilStored';

const news = (page: Page) => page.getByRole('region', { name: 'News' });
const newsletter = (page: Page) => page.getByRole('region', { name: 'Get the newsletter' });

const setOfMember = (server: GradumServer, email: string, column: 'IsBlocked' | 'IsSubscribed', value: number) =>
  server.inDatabase((database) => database.prepare(`UPDATE Member SET ${column} = ? WHERE UserName = ?`).run([value, email]));

const publishedTitles = (server: GradumServer) =>
  server.inDatabase((database) => database.prepare('SELECT Title FROM NewsArticle WHERE IsActive ORDER BY PublishedDate DESC').pluck().all([]) as string[]);

test('the news on the home screen leads to the full list, to an article and back', async ({ page, server }) => {
  await startSignedIn(page);
  await expect(page.getByText('Harbour View · class of 2016')).toBeVisible();
  await expect(page.getByRole('region', { name: 'Your profile', exact: true })).toContainText(/\d+%profile complete\d+people in your network/);
  // The member's picture, and the badge of the school.
  await expect(page.getByRole('region', { name: 'Your profile', exact: true }).locator('img')).toHaveCount(2);
  const titles = publishedTitles(server);
  await expect(news(page).getByRole('listitem')).toHaveText(titles.slice(0, 6));

  await page.getByRole('button', { name: 'View all: News' }).click();
  await expect(page.getByRole('listitem')).toContainText(titles);
  const last = page.getByRole('button', { name: titles.at(-1)! });
  await last.click();
  await expect(page.getByRole('heading', { name: titles.at(-1)! })).toBeVisible();
  await page.getByRole('button', { name: 'Enlarge the picture' }).click();
  await page.getByRole('dialog', { name: 'Enlarged picture' }).getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(last).toBeInViewport();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('the home screen is available offline, and updates itself once the network is back', async ({ page, context, server }) => {
  await startSignedIn(page);
  const newest = publishedTitles(server)[0]!;
  await expect(news(page)).toContainText(newest);
  const profile = page.getByRole('region', { name: 'Your profile', exact: true });
  await expect(profile).toContainText(/\d+%.*\d+people/);
  await installApp(page);
  await context.setOffline(true);
  await page.reload();
  await expect(profile).toContainText(/Hello, Mira.*\d+%.*\d+people/);
  await news(page).getByRole('button', { name: newest }).click();
  await expect(page.getByRole('article')).toContainText(newest);
  await page.getByRole('button', { name: 'Back', exact: true }).click();

  const added = 'A whale in the harbour';
  server.inDatabase((database) => database.prepare('INSERT INTO NewsArticle (Title, Descrp) VALUES (?, ?)').run([added, 'It waved.']));
  await context.setOffline(false);
  await expect(news(page).getByRole('listitem').first()).toHaveText(added);
  server.inDatabase((database) => database.prepare('DELETE FROM NewsArticle WHERE Title = ?').run([added]));
});

test('pictures are available offline, and are deleted from the phone on logging out', async ({ page, context }) => {
  await startSignedIn(page);
  await installApp(page);
  const pictures = [page.getByRole('region', { name: 'Your profile', exact: true }), news(page)].map((region) => region.locator('img').first());
  const addresses = await Promise.all(pictures.map((picture) => picture.evaluate((image: HTMLImageElement) => image.src)));
  const areKept = () => page.evaluate(async (all) => Promise.all(all.map(async (address) => Boolean(await caches.match(address)))), addresses);
  await expect.poll(areKept).toEqual([true, true]);

  await context.setOffline(true);
  await page.reload();
  for (const picture of pictures) await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  await logOut(page);
  expect(await areKept()).toEqual([false, false]);
});

test("in the phone's shell, too, pictures are loaded only once, and are deleted on logging out", async ({ page, context, server }) => {
  await addAndroidShell(page);
  const asked = new Set<string>();
  page.on('request', (request) => request.url().includes('/pictures/') && asked.add(request.url()));
  await logIn(page);
  const picture = news(page).locator('img').first();
  const isDrawn = () => picture.evaluate((image: HTMLImageElement) => image.naturalWidth > 0);
  await expect.poll(isDrawn).toBe(true);
  await context.route('**/pictures/**', (route) => route.abort());
  await page.goto('/Gradum/Home');
  await expect.poll(isDrawn).toBe(true);

  await logOut(page);
  await context.unrouteAll();
  // Pictures in the news are public, and may load again while logging out.
  const ofNews = server.inDatabase((database) =>
    database.prepare('SELECT Address FROM Picture JOIN NewsArticle ON PictureID = Picture.ID').pluck().all([]),
  ) as string[];
  const ofMembers = [...asked].filter((address) => !ofNews.includes(new URL(address).pathname));
  /** Pictures that are still stored on the phone after logging out. */
  const left = await page.evaluate(async (all) => {
    const isLeft = async (address: string) => {
      const inWebView = fetch(address, { cache: 'only-if-cached', mode: 'same-origin' }).then(({ ok }) => ok);
      return Boolean(await caches.match(address)) || (await inWebView.catch(() => false));
    };
    return (await Promise.all(all.map(isLeft))).filter(Boolean).length;
  }, ofMembers);
  expect([ofMembers.length > 1, left]).toEqual([true, 0]);
});

test('the newsletter is offered until the member subscribes, and can be cancelled in the settings', async ({ page, context, server }) => {
  const email = 'akosua.mensah@mail.example';
  setOfMember(server, email, 'IsSubscribed', 0);
  await logIn(page, { email });
  const subscribe = newsletter(page).getByRole('button', { name: 'Subscribe' });
  await context.route('**/ActionPostSubscribeNewsLetterWrapper', (route) => route.abort());
  await subscribe.click();
  await expect(page.getByText("We can't reach Gradum right now.")).toBeVisible();
  await expect(newsletter(page)).toHaveCount(0);
  await context.unrouteAll();
  await expect(page.getByText('Newsletter subscribed successfully')).toBeVisible();
  await expect(newsletter(page)).toHaveCount(0);
  const verdict = page.waitForResponse(/GetProfileComplet$/);
  await page.reload();
  await verdict;
  await expect(page.getByText('Hello, Akosua')).toBeVisible();
  await expect(newsletter(page)).toHaveCount(0);

  await openScreen(page, '/Gradum/Settings?ActiveTab=1');
  const saved = page.waitForResponse(/PostSubscribeNewsLetterWrapper$/);
  await switchOff(page.getByRole('switch', { name: 'Newsletter' }));
  await saved;
  expect(server.operate('newsletter')).not.toContain(email);
});

test('the home screen asks for missing profile details by name, and after "Not now" waits two weeks', async ({ page }) => {
  await page.clock.install();
  await startSignedIn(page);
  const prompt = page.getByRole('region', { name: 'Complete your profile' });
  await expect(prompt).toContainText('Add your employment status.');
  await prompt.getByRole('button', { name: 'Not now' }).click();
  await waitUntilStored(page);
  const startAfter = async (days: number) => {
    await page.clock.fastForward(days * 24 * 60 * 60 * 1000);
    const verdict = page.waitForResponse(/GetProfileComplet$/);
    await page.reload();
    await verdict;
    await expect(page.getByText('Hello, Mira')).toBeVisible();
  };
  await startAfter(13);
  await expect(prompt).toHaveCount(0);
  await startAfter(2);

  // The profile opens at the top, however far the home screen was scrolled.
  await page.evaluate(() => scrollTo(0, 400));
  await prompt.getByRole('button', { name: 'My profile' }).click();
  const missing = page.getByRole('button', { name: 'Add your employment status.' });
  await expect(missing).toBeInViewport();
  await missing.click();
  await page.getByLabel('Employment status').selectOption('Employed');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('heading', { name: 'My profile' })).toBeVisible();
  const next = page.getByRole('button', { name: 'Add your gender. Then your profile will be complete.' });
  await expect(next).toBeInViewport();
  await next.click();
  await expect(page.getByLabel('Gender')).toBeVisible();
});

test('a blocked member can only log out', async ({ page, server }) => {
  const email = 'miguel.cruz@mail.example';
  await logIn(page, { email });
  setOfMember(server, email, 'IsBlocked', 1);
  await openScreen(page, '/Gradum/NetworkType?varActiveTab=1');
  await expect(page.getByText('Your account is blocked.')).toBeVisible();
  await openScreen(page, '/Gradum/Home');
  // What remains in the history if the page is reloaded at the moment when a sheet opens.
  await page.evaluate(() => history.replaceState({ ...history.state, idx: 1, height: 1 }, ''));
  await page.reload();
  const notice = page.getByRole('dialog', { name: 'Your account is blocked' });
  await expect(notice).toBeVisible();
  for (let time = 0; time < 3; time += 1) await page.keyboard.press('Escape');
  await notice.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByLabel('Password')).toBeVisible();
  await page.goto('/Gradum/Home');
  await expect(page.getByLabel('Password')).toBeVisible();
  setOfMember(server, email, 'IsBlocked', 0);
});

test("two taps on Android's back key within two seconds close the app", async ({ page }) => {
  const pressBack = await addAndroidShell(page);
  await page.clock.install();
  await logIn(page);
  const hint = page.getByText('Tap again to exit app');
  for (let tap = 0; tap < 2; tap += 1) {
    await pressBack();
    await expect(hint).toBeVisible();
    await page.clock.runFor(3000);
    await expect(hint).toHaveCount(0);
  }
  await pressBack();
  await pressBack();
  await expect(page).toHaveTitle(anotherApp);
});

test('each shortcut opens its screen', async ({ page }) => {
  await startSignedIn(page);
  for (const area of ['Careers', 'Gallery', 'Chats', 'Mentoring']) {
    await page.getByRole('button', { name: 'Explore more of Gradum' }).click();
    await page.getByRole('dialog', { name: 'Explore' }).getByRole('button', { name: area }).click();
    await expect(page.getByRole('heading', { name: area, level: 1 })).toBeVisible();
    await page.goBack();
  }
});
