import { holdRequests } from './answers';
import { expect, test } from './gradum';
import { logIn, openFromMenu, openMenu } from './logIn';
import { nextChange } from './nextChange';
import { openScreen } from './openScreen';
import { searchFor } from './searchFor';
import { startSignedIn } from './startSignedIn';

// Keeps the animations on, because fast users tap while a screen is still sliding in.
test.beforeEach(({ page }) => page.emulateMedia({ reducedMotion: 'no-preference' }));

test('going back shows the landing screen as the guest left it, and a school that is opened again starts afresh', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  const people = page.getByRole('region', { name: 'People you may know' });
  const search = people.getByRole('searchbox');
  await search.fill('anna');
  const last = people.getByRole('button').last();
  await last.scrollIntoViewIfNeeded();
  const slides = page.getByRole('button', { name: 'See what Gradum is about' });
  await slides.click();
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(slides).toBeInViewport();
  await expect(search).toHaveValue('anna');
  await expect(last).toBeInViewport();

  const school = page.getByRole('region', { name: 'Our schools' }).getByRole('button').last();
  for (const _ of ['the first visit', 'the second']) {
    await school.click();
    await page.getByRole('button', { name: 'more', exact: true }).click();
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await expect(school).toBeInViewport();
  }
});

test('two quick taps on "Back" go back only one screen, to the same scroll position', async ({ page }) => {
  await startSignedIn(page);
  await page.getByRole('button', { name: 'View all: News' }).click();
  await expect(page.getByRole('heading', { name: 'News', level: 1 })).toBeVisible();
  const article = page.getByRole('listitem').last().getByRole('button');
  await article.click();
  await page.getByRole('article').waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).evaluate((back: HTMLElement) => {
    // The second tap comes when the history has already changed but the article is still on screen.
    addEventListener('popstate', () => setTimeout(() => back.click()), { once: true });
    back.click();
  });
  await expect(article).toBeInViewport();
  // After a reload, the rows appear later than the page.
  await page.reload();
  await expect(article).toBeInViewport();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('a screen that the browser itself moves away on a swipe does not slide again', async ({ page }) => {
  await startSignedIn(page);
  const news = page.getByRole('button', { name: 'View all: News' });
  for (const isSwipe of [false, true]) {
    await news.click();
    await expect(page.getByRole('heading', { name: 'News', level: 1 })).toBeFocused();
    const next = await nextChange(page);
    await page.evaluate((is) => Object.defineProperty(PopStateEvent.prototype, 'hasUAVisualTransition', { get: () => is, configurable: true }), isSwipe);
    await page.goBack();
    expect((await next.evaluate(({ motions }) => motions)).length > 0).toBe(!isSwipe);
    await expect(news).toBeInViewport();
  }
});

test('a double tap on "Back" opens nothing on the previous screen', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await startSignedIn(page);
  await page.getByRole('button', { name: 'View all: News' }).click();
  const { x, y } = (await page.getByRole('button', { name: 'Back', exact: true }).boundingBox())!;
  const place = { x: x + 20, y: y + 20 };
  // Runs in the page, because calls from here would be too late on a busy machine.
  const tappedAgain = page.evaluate(async ({ x, y }) => {
    const soon = () => new Promise((resolve) => setTimeout(resolve, 50));
    while (!document.querySelector('header [aria-label="Menu"]')) await soon();
    await soon();
    document.elementFromPoint(x, y)?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  }, place);
  await page.mouse.click(place.x, place.y);
  await tappedAgain;
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeHidden();
  await openMenu(page);
});

test('a double tap that closes a sheet opens nothing under it', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/NetworkType?varActiveTab=1');
  await page
    .getByRole('button', { name: /^Options for/ })
    .first()
    .click();
  const tappedAgain = page.evaluate(async () => {
    const { clientX, clientY } = await new Promise<MouseEvent>((resolve) => addEventListener('click', resolve, { capture: true, once: true }));
    while (document.querySelector('dialog[open]')) await new Promise((resolve) => setTimeout(resolve, 10));
    document.elementFromPoint(clientX, clientY)?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  });
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await tappedAgain;
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('heading', { name: 'My networks' })).toBeVisible();
});

test('tapping the current tab while another one is loading cancels the change', async ({ page }) => {
  await startSignedIn(page);
  const arrive = await holdRequests(page, '**/assets/Events-*');
  for (const name of ['Events', 'Home']) await page.getByRole('navigation', { name: 'Main' }).getByRole('button', { name }).click();
  const arrived = page.waitForEvent('requestfinished', (request) => request.url().includes('/assets/Events-'));
  arrive();
  await arrived;
  await page.waitForTimeout(500);
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('"Back" leads from a network to the network screen and from search results to the home screen, whatever opened them', async ({ page }) => {
  await startSignedIn(page);
  const back = page.getByRole('button', { name: 'Back', exact: true });
  await page.getByRole('button', { name: /people in your network/ }).click();
  await expect(page.getByRole('tab', { name: 'Close Network', selected: true })).toBeVisible();
  await back.click();
  await expect(page.getByRole('heading', { name: 'Recent connections' })).toBeVisible();

  await page.goto('/Gradum/Search');
  await page.getByRole('searchbox').fill('el');
  await page.getByRole('button', { name: 'View All Results of "el"' }).click();
  await expect(page.getByRole('heading', { name: 'Results for "el"' })).toBeVisible();
  await back.click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('going back closes open sheets one by one before it leaves the screen', async ({ page }) => {
  await logIn(page, { email: 'carla.fuentes@mail.example' });
  await openMenu(page);
  await page.goBack();
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeHidden();
  await page.getByRole('button', { name: 'Groups', exact: true }).click();
  await searchFor(page, 'founders');
  await page.getByRole('main').getByRole('button', { name: 'Founders and makers' }).first().click();
  await page.getByRole('button', { name: 'Edit' }).click();

  const everybody = page.getByRole('dialog', { name: 'Members' });
  const question = page.getByRole('dialog', { name: /^Remove .*\?$/ });
  for (const close of [() => page.goBack(), () => page.keyboard.press('Escape')]) {
    await page.getByRole('button', { name: /^View all \d+/ }).click();
    await everybody
      .getByRole('button', { name: /^Remove/ })
      .nth(1)
      .click();
    await expect(question).toBeVisible();
    await close();
    await expect(question).toBeHidden();
    await expect(everybody).toBeVisible();
    await close();
    await expect(everybody).toBeHidden();
  }
  await expect(page.getByRole('button', { name: 'Save' })).toBeVisible();
  // Closed sheets have left nothing in the history.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Edit' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('searchbox')).toHaveValue('founders');
});

test('going back to a long feed leads to the same post, at the same place on the screen', async ({ page, server }) => {
  /** Writes a post for each of so many of Mira's connections. */
  const write = (posts: number, text: string) =>
    server.inDatabase((database) =>
      database
        .prepare(
          `INSERT INTO Post (MemberID, Content, Audience, AudienceID)
          SELECT OtherID, 'Post by ' || OtherID || ?, 'close', OtherID FROM Relation WHERE MemberID = 1 AND State = 'connected' LIMIT ?`,
        )
        .run([text, posts]),
    );
  write(50, '. The tide is out.'.repeat(40));
  await startSignedIn(page);
  await page.getByRole('button', { name: 'Feed', exact: true }).click();
  const readTo = (place: number) =>
    expect(async () => {
      await page.mouse.wheel(0, 700);
      await expect(page.locator(`[aria-posinset="${place}"]`)).toBeInViewport({ timeout: 100 });
    }).toPass();
  await readTo(10);
  // Makes the posts above the screen taller than they were at first.
  const more = page.getByRole('button', { name: 'Read more' });
  for (let opened = 0; opened < 5; opened += 1) await more.first().click();
  await readTo(40);
  const text = await page
    .locator('[aria-posinset="40"]')
    .getByText(/^Post by/)
    .innerText();
  const post = page.getByRole('listitem').filter({ hasText: text.slice(0, 20) });
  const author = post.getByRole('button').first();
  // Scrolls until nothing covers the name.
  await author.click({ trial: true });
  const top = async () => Math.round((await post.boundingBox())?.y ?? 0);
  const before = await top();
  await author.click();
  await expect(page).toHaveURL(/SearchDetails/);
  // More than a page of them.
  write(25, ' is new.');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  // The new posts are above it.
  await expect(post).toHaveAttribute('aria-posinset', '65');
  await expect.poll(top).toBe(before);
});

for (const way of ['arrow', 'browser'] as const) {
  test(`after reloads with open sheets, going back with the ${way} still leads to the same screens`, async ({ page }) => {
    const goBack = () => (way === 'arrow' ? page.getByRole('button', { name: 'Back', exact: true }).click() : page.goBack());
    const reload = () => Promise.all([page.waitForEvent('load'), page.evaluate(() => location.reload())]);
    await startSignedIn(page);
    await page.getByRole('button', { name: /people in your network/ }).click();
    await page.getByRole('button', { name: 'Carla Fuentes' }).first().click();
    const profile = page.getByRole('heading', { name: 'Carla Fuentes' });
    for (const _ of ['first', 'second']) {
      await page.getByRole('button', { name: 'Contact details' }).click();
      await expect(page.getByRole('dialog')).toBeVisible();
      await reload();
      await expect(profile).toBeVisible();
    }
    await page.getByRole('button', { name: 'Message' }).click();
    await expect(page).toHaveURL(/ChatWithUser/);
    await reload();
    await goBack();
    await expect(profile).toBeVisible();
    await goBack();
    await expect(page.getByRole('tab', { name: 'Close Network', selected: true })).toBeVisible();
  });
}

test('after a reload, "Back" returns to the earlier visit of a screen, without opening a second one', async ({ page }) => {
  await startSignedIn(page);
  await openFromMenu(page, 'Settings');
  await page.getByRole('tab', { name: 'Privacy' }).click();
  await page.getByRole('button', { name: /^Password/ }).click();
  await expect(page).toHaveURL(/ChangePassword$/);
  await page.reload();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page).toHaveURL(/Settings/);
  await page.goBack();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('"Back" works even if the browser has dropped the previous screens from its history', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await startSignedIn(page);
  // Browsers keep only the last 50 entries of their history.
  for (let visits = 0; visits < 25; visits += 1) {
    for (const name of ['Groups', 'Events']) await page.getByRole('navigation', { name: 'Main' }).getByRole('button', { name }).click();
  }
  await openFromMenu(page, 'Settings');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('after opening a screen from a sheet, or sending a post, going back once leads to the previous screen', async ({ page }) => {
  await startSignedIn(page);
  await page.getByRole('button', { name: 'Feed', exact: true }).click();
  const comments = page.getByRole('button', { name: /^[1-9]\d* comments?$/ }).nth(3);
  await comments.click();
  await page.getByRole('dialog').getByRole('listitem').getByRole('button').first().click();
  await expect(page).toHaveURL(/SearchDetails/);
  await page.goBack();
  await expect(comments).toBeInViewport();
  await page.goBack();
  await expect(page.getByText('Hello, Mira')).toBeVisible();

  await page.getByRole('button', { name: 'Feed', exact: true }).click();
  await page.getByRole('button', { name: 'New Post' }).click();
  await page.getByLabel('Your post').fill('The tide is out.');
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(page.getByRole('listitem').getByText('The tide is out.')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('each new screen sets the title and the focus, and going back returns the focus to the row that was opened', async ({ page }) => {
  await startSignedIn(page);
  await page.getByRole('button', { name: 'Groups', exact: true }).click();
  await expect(page).toHaveTitle('Groups · Gradum');
  await expect(page.getByRole('heading', { name: 'Groups', level: 1 })).toBeFocused();

  const row = page.getByRole('main').getByRole('listitem').nth(8).getByRole('button').first();
  // `innerText` is empty for rows that haven't been laid out yet.
  const name = (await row.locator('span').first().textContent())!;
  await row.click();
  await expect(page).toHaveTitle(`${name} · Gradum`);
  await expect(page.getByRole('heading', { name, level: 1 })).toBeFocused();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(row).toBeFocused();
  await expect(row).toBeInViewport();

  await openFromMenu(page, 'Search');
  await expect(page).toHaveTitle('Search · Gradum');
  await expect(page.getByRole('searchbox')).toBeFocused();
});
