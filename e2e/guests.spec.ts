import type { Page } from '@playwright/test';
import { expect, test } from './gradum';
import { swipeToTheLeft } from './swipe';
import { waitUntilStored } from './waitUntilStored';

const invitation = (page: Page) => page.getByRole('dialog', { name: 'This is for members' });

test('the slides lead to the landing screen, and can be seen again', async ({ page }) => {
  await page.goto('/Gradum/OnBoardingScreen');
  const title = page.getByRole('heading');
  await expect(title).toHaveText('Your school never really ends');
  await swipeToTheLeft(page);
  await expect(title).toHaveText('Find the friends you lost touch with');
  for (const next of ['Never miss a reunion', 'Learn from those ahead of you', 'Your people are waiting']) {
    await expect(page.getByRole('button', { name: 'Get started' })).toHaveCount(0);
    await page.getByRole('button', { name: 'Next' }).click();
    await expect(title).toHaveText(next);
    await expect(page).toHaveTitle(`${next} · Gradum`);
  }
  await page.getByRole('button', { name: 'Get started' }).click();
  await page.getByRole('button', { name: 'See what Gradum is about' }).click();
  await expect(page.getByRole('heading', { name: 'Your school never really ends' })).toBeVisible();
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(page).toHaveURL(/PreLogin$/);
});

test('guests find schools and people as they type', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  const schools = page.getByRole('region', { name: 'Our schools' });
  await schools.getByRole('searchbox').fill('BROOK');
  await expect(schools.getByRole('listitem')).toHaveText(['Northbrook']);
  await schools.getByRole('searchbox').fill('hv');
  await expect(schools.getByRole('listitem')).toHaveText(['Harbour View']);
  await schools.getByRole('searchbox').fill('Hogwash');
  await expect(schools).toContainText('No Records Found');
  await schools.getByRole('button', { name: 'Clear the search' }).click();
  await expect(schools.getByRole('listitem')).toHaveCount(9);

  const people = page.getByRole('region', { name: 'People you may know' });
  await people.getByRole('searchbox').fill('a os');
  await expect(people.getByRole('listitem')).toContainText(['Amara Osei']);
  await people.getByRole('searchbox').fill('st tilda ');
  await expect(people.getByRole('listitem').first()).toContainText('Lucas Meyer');
  await people.getByRole('searchbox').fill('harbour view');
  await expect(people).toContainText('These are the first 20. Members can see everyone.');
  // A search finds everybody, not just the newest members.
  await people.getByRole('searchbox').fill('simran singh');
  await expect(people.getByRole('listitem')).toContainText(['Simran Singh']);
});

test("on a small phone, the results of a guest's search scroll into view", async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto('/Gradum/PreLogin');
  const people = page.getByRole('region', { name: 'People you may know' });
  const first = people.getByRole('listitem').first();
  await expect(first).toContainText('Amara Osei');
  await page.evaluate(() => scrollTo(0, 0));
  await people.getByRole('searchbox').evaluate((field: HTMLElement) => field.focus({ preventScroll: true }));
  await page.keyboard.insertText('el');
  await expect(first).toContainText('El');
  // A trial tap would first scroll to the button.
  const isOnTop = (button: Element) => {
    const { left, top, width, height } = button.getBoundingClientRect();
    return button.contains(document.elementFromPoint(left + width / 2, top + height / 2));
  };
  await expect.poll(() => first.getByRole('button').evaluate(isOnTop)).toBe(true);
});

test('a list that is still loading never says that it is empty', async ({ page }) => {
  await page.addInitScript(() => {
    const look = new MutationObserver(() => {
      if (document.body?.textContent.includes('No Records Found')) document.documentElement.dataset.wasEmpty = 'yes';
    });
    look.observe(document, { childList: true, subtree: true });
  });
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText('Harbour View').first()).toBeVisible();
  await expect(page.getByText('Amara Osei')).toBeVisible();
  await expect(page.locator('[data-was-empty]')).toHaveCount(0);
});

test('guests who tap something for members are invited to log in or sign up', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  const close = [() => page.mouse.click(200, 100), () => page.keyboard.press('Escape')];
  for (const door of ['Connect with Amara Osei', 'Groups and events']) {
    // The second tap of a double tap lands beside the sheet that the first one opened, and must not close it.
    await page.getByRole('button', { name: door }).dblclick();
    await page.waitForTimeout(400);
    await expect(invitation(page)).toBeVisible();
    await close.pop()!();
    await expect(invitation(page)).toHaveCount(0);
    await expect(page.getByRole('button', { name: door })).toBeFocused();
  }
  await page.getByRole('button', { name: 'Careers' }).click();
  await page.getByRole('button', { name: 'See who can help you' }).click();
  await invitation(page).getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByLabel('Password')).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: 'See who can help you' }).click();
  await invitation(page).getByRole('button', { name: 'Sign up' }).click();
  await expect(page).toHaveURL(/Registration$/);
});

test('guests can read about mentoring, and are invited to sign up when they want to take part', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  await page.getByRole('button', { name: 'Mentoring' }).click();
  await page.getByRole('button', { name: 'Become a mentor' }).click();
  await invitation(page).getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page).toHaveURL(/PreLogin$/);
});

test("a school's page shows its story and its members", async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  await page.getByRole('button', { name: 'Harbour View' }).click();
  await expect(page.getByText(/^\d+ Members$/)).toBeVisible();
  const story = page.getByText('From the top floor');
  expect(await story.textContent()).toMatch(/^.{300}\.\.\.more$/s);
  await page.getByRole('button', { name: 'more', exact: true }).click();
  await expect(story).toContainText('Many of them started by looking out of that window. less');

  await page.getByRole('button', { name: 'Connect with Ben Tanaka' }).click();
  await invitation(page).getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Back', exact: true }).dblclick();
  await expect(page).toHaveURL(/PreLogin$/);
});

test("a school's website, phone number and e-mail address open, or a message says that the phone can't open them", async ({ page, context, server }) => {
  server.inDatabase((database) => database.prepare("UPDATE School SET Website = 'www.harbour-view.example' WHERE ID = 2").run([]));
  await page.goto('/Gradum/Schoolscreen?SchoolID=2');
  await context.route(/harbour-view/, (route) => route.fulfill({ body: 'The school' }));
  const opening = context.waitForEvent('page');
  await page.getByRole('button', { name: 'www.harbour-view.example' }).click();
  await expect(await opening).toHaveURL('https://www.harbour-view.example/');
  await page.bringToFront();

  const opened: string[] = [];
  const browser = await context.newCDPSession(page);
  await browser.send('Page.enable');
  browser.on('Page.frameRequestedNavigation', ({ url }) => opened.push(url));
  for (const [name, address, sentence] of [
    ['+44 117 496 0187', 'tel:+44 117 496 0187', "We couldn't open your phone app."],
    ['office@harbour-view.example', 'mailto:office@harbour-view.example', "We couldn't open your e-mail app."],
  ] as const) {
    // The browser ignores taps while it passes an address to another app.
    await expect(async () => {
      await page.getByRole('button', { name }).click();
      expect(opened).toContain(address);
    }).toPass();
    await expect(page.getByText(sentence)).toBeVisible();
  }
});

test('without HTTPS, the app says that it needs it', async ({ page, context, server }) => {
  const address = 'http://gradum.example';
  await context.route(`${address}/**`, async (route) => {
    const response = await route.fetch({ url: route.request().url().replace(address, server.address) });
    await route.fulfill({ response });
  });
  await page.goto(address);
  await expect(page.getByRole('heading', { name: 'Gradum needs HTTPS' })).toBeVisible();
});

test('an address with an unknown school leads back to the list of schools', async ({ page }) => {
  await page.goto('/Gradum/Schoolscreen?SchoolID=abc');
  await expect(page.getByText("We don't know this school.")).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Harbour View' })).toBeVisible();
});

test('guests can open what they have seen before without the server, and the rest once it answers again', async ({ page, context }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText('Amara Osei')).toBeVisible();
  await page.getByRole('button', { name: 'Harbour View' }).click();
  await expect(page.getByText(/^\d+ Members$/)).toBeVisible();

  await waitUntilStored(page);
  await context.route('**/screenservices/**', (route) => route.abort());
  await page.reload();
  await expect(page.getByText(/^\d+ Members$/)).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Your school friends are closer than you think' }).first()).toBeVisible();
  await expect(page.getByText('Amara Osei')).toBeVisible();
  await page.getByRole('button', { name: 'Northbrook' }).click();
  await expect(page.getByRole('heading', { name: 'Northbrook' }).last()).toBeVisible();
  await expect(page.getByRole('alert')).toContainText("We couldn't reach Gradum");

  await context.unrouteAll();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Northbrook began in 1921')).toBeVisible();
});

test("the server never sends members' private data to guests", async ({ page, server }) => {
  const answers: string[] = [];
  page.on('response', async (response) => {
    // The last answers may arrive while the page is closing.
    if (response.url().includes('screenservices')) answers.push(await response.text().catch(() => ''));
  });
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText('Amara Osei')).toBeVisible();
  await page.getByRole('button', { name: 'Harbour View' }).click();
  await expect(page.getByText(/^\d+ Members$/)).toBeVisible();

  const members = server.inDatabase((database) =>
    database.prepare('SELECT UserName, SecEmail, MobNo, StudentID, substr(DOB, 1, 10) FROM Member').raw().all([]),
  ) as string[][];
  await expect.poll(() => answers.join()).toContain('Amara');
  const everything = answers.join();
  expect(members.flat().filter((secret) => secret && everything.includes(secret))).toEqual([]);
});
