import type { Locator, Page } from '@playwright/test';
import { addAndroidShell, anotherApp, toldToAnalytics } from './androidShell';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn, logOut, openFromMenu, openMenu, sendLogIn } from './logIn';
import { nextChange } from './nextChange';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';
import { pullDown } from './swipe';

/** Opens the app with its clock stopped, however long it takes to load. */
async function openAtRest(page: Page): Promise<void> {
  const now = Date.now();
  await page.clock.install({ time: now });
  await page.clock.pauseAt(now + 60_000);
  await page.goto('/');
}

/** Starts the app and skips the seconds of the splash screen. */
async function start(page: Page): Promise<void> {
  await openAtRest(page);
  await expect(page.getByRole('heading', { name: 'Gradum' })).toBeAttached();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await page.clock.fastForward(6000);
  await page.clock.resume();
}

test('the app starts with the right screen for new visitors, guests, members and members who have logged out', async ({ page }) => {
  await start(page);
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(page.getByRole('button', { name: 'Sign up' })).toBeVisible();
  // Until the local database is open, the app can't store that the slides have been shown.
  await expect(page.getByText('Harbour View').first()).toBeVisible();
  await start(page);
  await expect(page.getByRole('heading', { name: 'Welcome', exact: true })).toBeVisible();

  await logIn(page, { isRemembered: true });
  await start(page);
  await expect(page.getByText('Hello, Mira')).toBeVisible();
  await logOut(page);
  await start(page);
  await expect(page.getByLabel('E-mail address')).toHaveValue('mira@gradum.example');
});

test('the first start shows the slides, however long the local database takes to load', async ({ page, context }) => {
  let bringDatabase = () => {};
  const arrival = new Promise<void>((resolve) => {
    bringDatabase = resolve;
  });
  await context.route('**/*.wasm', (route) => arrival.then(() => route.continue()));
  await openAtRest(page);
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', /9\d/);
  await page.clock.fastForward(20_000);
  await page.clock.resume();
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(page.getByRole('button', { name: 'Sign up' })).toBeVisible();
  await expect(page.getByText('Harbour View')).toHaveCount(0);
  bringDatabase();
  await expect(page.getByText('Harbour View').first()).toBeVisible();
  await start(page);
  await expect(page.getByRole('heading', { name: 'Welcome', exact: true })).toBeVisible();
});

test("the app starts even if the local database doesn't open, and shows a member's home screen once it does", async ({ page, context }) => {
  await startSignedIn(page);
  const blocking = await context.newPage();
  await blocking.goto('/oldest-build');
  await blocking.evaluate(
    () =>
      new Promise<void>((resolve) => {
        void navigator.locks.request('local database', () => {
          resolve();
          return new Promise(() => {});
        });
      }),
  );
  await page.clock.install();
  await page.goto('/');
  await expect(async () => {
    await page.clock.fastForward(20_000);
    await expect(page.getByRole('button', { name: 'Sign up' })).toBeVisible({ timeout: 1000 });
  }).toPass();
  await blocking.close();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test("if the app's script can't be loaded, a link to try again appears", async ({ page, context }) => {
  await context.route('**/assets/index-*.js', (route) => route.abort());
  await page.goto('/');
  const retry = page.getByRole('link', { name: 'Try again' });
  await expect(retry).toBeHidden();
  await page.evaluate(() => document.getAnimations().map((animation) => animation.finish()));
  await expect(retry).toBeVisible();
  await context.unrouteAll();
  await retry.click();
  await expect(page.getByRole('button', { name: 'Skip' })).toBeVisible();
});

test("a screen that couldn't be loaded opens on a retry, or automatically once the network is back", async ({ page, context }) => {
  const failure = page.getByRole('heading', { name: "We couldn't show this page" });
  await page.goto('/Gradum/Login');
  await context.route('**/assets/ForgotPassword*.js', (route) => route.abort());
  await page.getByRole('button', { name: 'Forgot password?' }).click();
  await expect(failure).toBeVisible();
  await context.unroute('**/assets/ForgotPassword*.js');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('heading', { name: 'Forgot password' })).toBeVisible();

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByLabel('Password')).toBeVisible();
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Sign up' }).click();
  await expect(failure).toBeVisible();
  // Like in Firefox, the file stays missing until the page is reloaded.
  await context.route('**/assets/Registration*.js', (route) => route.abort());
  page.once('framenavigated', () => context.unrouteAll());
  await context.setOffline(false);
  await expect(page.getByLabel('First name')).toBeVisible();
});

test("the splash screen stays for six seconds, and guests can't open members' screens", async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  const started = Date.now();
  await page.goto('/');
  await page.getByRole('button', { name: 'Skip' }).waitFor();
  expect(Date.now() - started).toBeGreaterThan(5900);
  await page.goto('/Gradum/Home');
  await expect(page).toHaveURL(/Login$/);
});

test('a first start offline leads to the landing screen, which loads once there is a network', async ({ page, context }) => {
  // The phone has the app's files but no data yet.
  await context.route('**/screenservices/**', (route) => route.abort());
  await page.goto('/Gradum/InvalidPermissions');
  await installApp(page);
  await context.setOffline(true);

  // A phone's web view knows from the start that it is offline. Chromium under test doesn't.
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  await start(page);
  await context.unrouteAll();
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(page.getByText('Currently you are offline')).toBeVisible();
  await expect(page.getByText('Harbour View')).toHaveCount(0);
  await expect(page.getByText("You're offline.").first()).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('Harbour View').first()).toBeVisible();
  // At once, not only with the next automatic retry.
  await expect(page.getByText('Amara Osei')).toBeVisible({ timeout: 20_000 });
  await expect(page.getByText('Currently you are offline')).toHaveCount(0);
});

test('logging out in one tab logs out the other', async ({ page, context }) => {
  await startSignedIn(page);
  const other = await context.newPage();
  await other.goto('/Gradum/Home');
  await expect(other.getByText('Hello, Mira')).toBeVisible();
  await logOut(page);
  await expect(other.getByLabel('Password')).toBeVisible();
});

test("going back never shows members a guest's form, or guests a member's screen", async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  await page.getByRole('button', { name: 'Log in' }).click();
  await sendLogIn(page);
  await expect(page.getByText('Hello, Mira')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/Home$/);
  await page.goForward();
  await expect(page).toHaveURL(/Home$/);

  await page.getByRole('button', { name: 'View all: News' }).click();
  await expect(page).toHaveURL(/NewsViewAll$/);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await logOut(page);
  for (const go of [page.goForward, page.goBack, page.goBack]) {
    await go.call(page);
    await expect(page).toHaveURL(/Login$/);
  }
});

test("Android's back key closes the menu, goes back, and on the home screen closes the app at the second tap", async ({ page }) => {
  const pressBack = await addAndroidShell(page);
  await page.goto('/Gradum/Login');
  await expect(page.getByLabel('Password')).toBeVisible();
  await pressBack();
  await expect(page).toHaveURL(/PreLogin$/);
  await page.goto('/Gradum/ForgotPassword');
  await expect(page.getByRole('heading', { name: 'Forgot password' })).toBeVisible();
  await pressBack();
  await expect(page).toHaveURL(/\/Login$/);

  await logIn(page);
  await openMenu(page);
  await pressBack();
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeHidden();
  await page.getByRole('button', { name: 'View all: News' }).click();
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeVisible();
  await pressBack();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
  await pressBack();
  await expect(page.getByText('Tap again to exit app')).toBeVisible();
  await expect(page).toHaveTitle('Home · Gradum');
  await pressBack();
  await expect(page).toHaveTitle(anotherApp);
});

test('analytics get each visit once, and a tap before the screen that it opens', async ({ page }) => {
  await addAndroidShell(page);
  await page.goto('/Gradum/PreLogin');
  await page.getByRole('button', { name: 'Harbour View' }).click();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  // The slides don't count as a screen.
  await page.getByRole('button', { name: 'See what Gradum is about' }).click();
  await page.getByRole('button', { name: 'Skip' }).click();
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByLabel('Password')).toBeVisible();
  const landing = ['PreLoginScreen', 'language_preference'];
  await expect.poll(() => toldToAnalytics(page)).toEqual([...landing, 'SchoolDetailScreen', ...landing, ...landing, 'click_login_event', 'LoginScreen']);
});

test('on "New password", only the back key is logged, and only the arrow leaves the screen', async ({ page }) => {
  const pressBack = await addAndroidShell(page);
  await page.goto('/Gradum/CreateNewPassword?username=mira@gradum.example');
  await expect(page.getByLabel('New password')).toBeVisible();
  await pressBack();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Welcome back' })).toBeVisible();
  await expect.poll(() => toldToAnalytics(page)).toEqual(['CreateNewPasswordScreen', 'click_createnewpasswordCancel_event', 'LoginScreen']);
});

test('"Rate us" opens the app’s page in the store', async ({ page, context }) => {
  await addAndroidShell(page);
  await context.route('https://play.google.com/**', (route) => route.fulfill({ body: 'The store' }));
  await logIn(page);
  await openMenu(page);
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Rate us' }).click();
  await expect(await opened).toHaveURL(/^https:\/\/play.google.com\/store\/apps/);
});

test("pulling down refreshes the screen, and says so if the server can't be reached", async ({ page, server }) => {
  await startSignedIn(page);
  await page.getByRole('button', { name: 'Groups', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Groups', level: 1 })).toBeVisible();
  const groups = page.getByRole('main').getByRole('listitem');
  await groups.first().waitFor();
  server.inDatabase((database) => database.exec(`UPDATE MemberGroup SET Name = 'New ' || Name`));
  await pullDown(page);
  await expect(groups.first()).toContainText('New ');
  server.inDatabase((database) => database.exec('UPDATE MemberGroup SET Name = substr(Name, 5)'));
  await server.kill();
  // The previous refresh may still be running.
  await expect(async () => {
    await pullDown(page);
    await expect(page.getByText("We couldn't reach Gradum.")).toBeVisible({ timeout: 3000 });
  }).toPass();
  await server.start();
});

test("pulling down reloads the member's profile, even if an earlier request hangs", async ({ page }) => {
  await page.route('**/ActionGetProfileComplet', () => {}, { times: 1 });
  const hanging = page.waitForRequest(/GetProfileComplet$/);
  await startSignedIn(page);
  await hanging;
  await openScreen(page, '/Gradum/ProfileView');
  await expect(page.getByRole('heading', { name: 'Mira Jansen' })).toBeVisible();
  // On a busy machine, the screen may not react to the first pull yet. The app itself gives up the old request after a minute.
  await expect(() => Promise.all([page.waitForResponse(/GetProfileComplet$/, { timeout: 5000 }), pullDown(page)])).toPass({ timeout: 30_000 });
});

test('a member who pulls down and then opens another screen, because the first one is slow, sees no error there', async ({ page }) => {
  await startSignedIn(page);
  await page.route('**/ActionGetAllPost', () => {});
  const asked = page.waitForRequest(/GetAllPost$/);
  await page.getByRole('button', { name: 'Feed', exact: true }).click();
  await asked;
  const repeated = page.waitForRequest(/GetAllPost$/);
  await pullDown(page);
  await repeated;
  await page.getByRole('button', { name: 'Events', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Events', level: 1 })).toBeVisible();
  await page.waitForTimeout(500);
  // An error would disappear after a while.
  expect(await page.getByText('Something went wrong.').count()).toBe(0);
});

test('a member whose session has ended is told so on the login screen, even after a reload, and that unsent changes are lost', async ({ page, server }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Feeds');
  await page.route('**/ActionCreatePostLike', (route) => route.abort());
  await page
    .getByRole('button', { name: /likes?$/, pressed: false })
    .first()
    .click();
  await expect(page.getByText("We'll send this as soon as you're connected.")).toBeVisible();
  server.inDatabase((database) => database.exec('DELETE FROM Session'));
  await page.unrouteAll();
  await page.reload();
  for (let time = 0; time < 2; time += 1) {
    await expect(page.getByText("You have been logged out. Please log in again. Changes that hadn't been sent are lost.")).toBeVisible();
    await expect(page.getByLabel('Password')).toBeVisible();
    await page.reload();
  }
});

test('a member whose session ends while they are writing is told that their text is lost', async ({ page, server }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Feeds');
  await page
    .getByRole('button', { name: /comments?$/ })
    .first()
    .click();
  await page.getByRole('textbox', { name: 'Type to comment' }).fill('Once upon a time');
  server.inDatabase((database) => database.exec('DELETE FROM Session'));
  await expect(page.getByText("You have been logged out. Please log in again. Changes that hadn't been sent are lost.")).toBeVisible();
});

/** Checks that no message covers the button. */
const expectWithinReach = (button: Locator) => button.click({ trial: true, timeout: 4000 });

test('feedback keeps its text while the server is down, and is sent once it is back', async ({ page, server }) => {
  await startSignedIn(page);
  await openFromMenu(page, 'Feedback');
  const comment = page.getByLabel('What would you change?');
  await comment.fill('More pictures, please');
  // Pressing on the sheet and releasing outside it doesn't close it.
  await comment.hover();
  await page.mouse.down();
  await page.mouse.move(195, 20);
  await page.mouse.up();
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByRole('alert')).toHaveText('Choose the face that fits.');

  await page.getByText('I like it').click();
  await server.kill();
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText("This hasn't been sent yet.")).toBeVisible();
  await expect(comment).toHaveValue('More pictures, please');
  await server.start();
  await expect(page.getByText('Thank you for your feedback.')).toBeVisible();
  await expectWithinReach(page.getByRole('button', { name: 'Groups', exact: true }));
  await expect(comment).toHaveCount(0);
});

test('changing tabs moves neither the header nor the tab bar, and opening a screen slides everything in', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await startSignedIn(page);
  const motionsAfter = async (name: string | RegExp) => {
    await page.waitForFunction(() => !document.querySelector(':active-view-transition'));
    const change = await nextChange(page);
    await page.getByRole('button', { name }).click();
    const motions = await change.evaluate((next) => next.motions);
    return motions.filter(({ part }) => part.startsWith('::view-transition-new')).map((motion) => motion.name);
  };
  expect(await motionsAfter('Mentoring')).toEqual(['appear']);
  await expect(page.getByRole('heading', { name: 'Mentoring', level: 1 })).toBeVisible();
  expect(await motionsAfter(/^Notifications/)).toEqual(['from-right']);
});

test('the side menu closes with Escape, a tap beside it or a swipe to the left', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  const menu = page.getByRole('dialog', { name: 'Menu' });
  const waysToClose = [
    () => page.keyboard.press('Escape'),
    () => page.mouse.click(370, 400),
    async () => {
      await page.mouse.move(250, 500);
      await page.mouse.down();
      await page.mouse.move(100, 500, { steps: 5 });
      await page.mouse.up();
    },
  ];
  for (const close of waysToClose) {
    await openMenu(page);
    await close();
    await expect(menu).toBeHidden();
    await expect(page.getByRole('button', { name: 'Menu' })).toBeFocused();
  }
});

test('a swipe from the edge opens the side menu, even if the place it started on is replaced meanwhile', async ({ page, context }) => {
  let bringContent = () => {};
  const arrival = new Promise<void>((resolve) => {
    bringContent = resolve;
  });
  await context.route('**/screenservices/**', (route) => arrival.then(() => route.continue()));
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  const touchScreen = await context.newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', x: number) => touchScreen.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 500 }] });
  await touch('touchStart', 10);
  bringContent();
  await expect(page.getByText('Harbour View').first()).toBeVisible();
  for (const x of [40, 80, 120]) await touch('touchMove', x);
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeVisible();
});

test('a quick swipe from the edge opens the side menu, even if the browser reports no moves', async ({ page, context }) => {
  await page.goto('/Gradum/PreLogin');
  await expect(page.getByText('Harbour View').first()).toBeVisible();
  const touchScreen = await context.newCDPSession(page);
  await touchScreen.send('Input.synthesizeScrollGesture', { x: 10, y: 500, xDistance: 130, speed: 2000, gestureSourceType: 'touch' });
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeVisible();
});

test('a version of the app that is too old for the server asks for an update', async ({ page, server }) => {
  await server.kill();
  await server.start({ OLDEST_BUILD: '99.0.0' });
  await start(page);
  await Promise.all([page.waitForEvent('popup'), page.getByRole('button', { name: 'Update' }).click()]);
  await expect(page.getByRole('button', { name: 'Update' })).toBeVisible();
});
