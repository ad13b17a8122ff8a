import type { Page } from '@playwright/test';
import { holdAnswer } from './answers';
import { expect, type GradumServer, test } from './gradum';
import { logIn, logOut, openFromMenu, openMenu, sendLogIn } from './logIn';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';

const amara = 'amara.osei@mail.example';
const farid = 'farid.haddad@mail.example';

/** Uses the tabs, as a member would. Reloading the page would hide data that is out of date. */
const openTab = (page: Page, name: string) => page.getByRole('navigation', { name: 'Main' }).getByRole('button', { name, exact: true }).click();

/** Simulates coming back from another app until it repeats the request. The app doesn't while an earlier one is in progress. */
async function returnToApp(page: Page, action: string): Promise<void> {
  await expect(async () => {
    const asked = page.waitForRequest(`**/Action${action}`, { timeout: 1000 });
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange', { bubbles: true })));
    await asked;
  }).toPass();
}

const close = (page: Page) => page.getByRole('main').getByRole('button', { name: 'Close' });
const ofClose = (page: Page) => close(page).locator('strong');

function connect(server: GradumServer, one: string, other: string): void {
  server.inDatabase((database) => {
    const idOf = (email: string) => (database.prepare('SELECT ID FROM Member WHERE UserName = ?').get([email]) as { ID: number }).ID;
    const [a, b] = [idOf(one), idOf(other)];
    const add = database.prepare("INSERT OR REPLACE INTO Relation (MemberID, OtherID, State) VALUES (?, ?, 'connected')");
    add.run([a, b]);
    add.run([b, a]);
  });
}

test('the next member on a phone sees their own data, without restarting the app', async ({ page }) => {
  await startSignedIn(page);
  await openTab(page, 'Network');
  await expect(ofClose(page)).toHaveText(/^\d+$/);
  const before = await ofClose(page).textContent();
  await logOut(page);

  await sendLogIn(page, { email: amara });
  await page.getByText('Hello, Amara').waitFor();
  await openTab(page, 'Network');
  await expect(ofClose(page)).toHaveText(/^\d+$/);
  expect(await ofClose(page).textContent()).not.toBe(before);
  await expect(page.getByText('Your first connection')).toHaveCount(0);
  await expect(page.getByRole('region', { name: 'Recent connections' }).getByRole('listitem').first()).toBeVisible();
  await openFromMenu(page, 'My profile');
  await expect(page.getByRole('heading', { name: 'Amara Osei' })).toBeVisible();
  await expect(page.getByText("There's no profile yet.")).toHaveCount(0);
});

test('going back never shows the next member a group as the previous member saw it', async ({ page, context }) => {
  await startSignedIn(page);
  await openTab(page, 'Groups');
  await page.getByRole('button', { name: 'Class of 2016' }).click();
  await expect(page.getByRole('button', { name: 'Edit' })).toBeVisible();
  await openScreen(page, '/Gradum/Home');
  await logOut(page);
  await sendLogIn(page, { email: amara });
  await page.getByText('Hello, Amara').waitFor();
  await context.setOffline(true);
  await page.goBack();
  await expect(page).toHaveURL(/GroupDetails/);
  await expect(page.getByText("You're offline").first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Edit' })).toHaveCount(0);
});

test("a tab that was showing another website doesn't show the next member what the previous one had opened there", async ({ page, context }) => {
  await logIn(page, { email: 'miguel.cruz@mail.example' });
  await openFromMenu(page, 'My profile');
  await page.getByRole('button', { name: 'University of the West of England' }).click();
  const subject = page.getByLabel('Subject');
  await expect(subject).toHaveValue('Marine Biology');
  await page.goto('/oldest-build');
  const other = await context.newPage();
  await other.goto('/Gradum/Home');
  await other.getByText('Hello, Miguel').waitFor();
  await logOut(other);
  await sendLogIn(other);
  await other.getByText('Hello, Mira').waitFor();
  await page.goBack();
  await expect(subject).toHaveValue('');
});

test('a new connection appears while the member is looking, and every screen shows the same number', async ({ page, server }) => {
  await logIn(page, { email: amara });
  await openTab(page, 'Network');
  await expect(ofClose(page)).toHaveText(/^\d+$/);
  const count = Number(await ofClose(page).textContent());
  connect(server, amara, farid);
  await expect(ofClose(page)).toHaveText(String(count + 1));
  await expect(page.getByRole('region', { name: 'Recent connections' }).getByRole('listitem').first()).toContainText('Farid');
  await openTab(page, 'Home');
  await expect(page.getByRole('region', { name: 'Your profile', exact: true })).toContainText(`${count + 1}people`);
  await openFromMenu(page, 'My profile');
  await expect(page.getByRole('button', { name: new RegExp(`^${count + 1}\\s*in your network`) })).toBeVisible();
});

test('while nothing changes on the server, the app only repeats a single request', async ({ page }) => {
  await page.clock.install();
  await startSignedIn(page);
  await openTab(page, 'Network');
  await expect(page.getByRole('region', { name: 'Recent connections' }).getByRole('listitem').first()).toBeVisible();
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  // Signing in changes the server's state, so everything is requested once more.
  await expect(async () => {
    asked.length = 0;
    for (let time = 0; time < 3; time += 1) {
      const answered = page.waitForResponse(/screenservices/);
      await page.clock.runFor(5000);
      await answered;
    }
    expect(new Set(asked).size).toBe(1);
  }).toPass();
});

test('changes made offline are all sent, but reload the screen only once', async ({ page, context, server }) => {
  server.inDatabase((database) => {
    const post = database.prepare("INSERT INTO Post (MemberID, Audience, AudienceID, Content) SELECT ID, 'school', SchoolID, ? FROM Member WHERE UserName = ?");
    for (let tide = 0; tide < 9; tide += 1) post.run([`Tide ${tide}`, farid]);
  });
  const likes = () => server.inDatabase((database) => database.prepare("SELECT ID FROM PostLike JOIN Post ON ID = PostID WHERE Content LIKE 'Tide %'").all([]));
  await startSignedIn(page);
  await openTab(page, 'Feed');
  const postOf = (tide: number) => page.getByRole('listitem').filter({ has: page.getByText(`Tide ${tide}`, { exact: true }) });
  await expect(postOf(8)).toBeVisible();
  await context.setOffline(true);
  for (let tide = 8; tide >= 0; tide -= 1) await postOf(tide).getByRole('button', { name: '0 likes' }).click();
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await context.setOffline(false);
  await expect.poll(() => likes().length).toBe(9);
  expect(asked.filter((url) => url.endsWith('GetUsersMentorStatus')).length).toBeLessThan(5);
});

test("a new name appears on every screen and on both of the member's phones", async ({ page, anotherPhone }) => {
  const email = 'nour.saleh@mail.example';
  const other = await anotherPhone();
  await logIn(page, { email });
  await logIn(other, { email });
  await openFromMenu(page, 'My profile');
  await page.getByRole('button', { name: 'Edit your personal information' }).click();
  await page.getByLabel('First name').fill('Nura');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('heading', { name: /^Nura/ })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await openMenu(page);
  await expect(page.getByRole('dialog', { name: 'Menu' })).toContainText('Nura');

  await openTab(other, 'Events');
  await expect(other.getByRole('heading', { name: 'Events' })).toBeVisible();
  await openTab(other, 'Home');
  await expect(other.getByText('Hello, Nura')).toBeVisible();
});

test("an answer that was requested before a change doesn't undo it", async ({ page, server }) => {
  server.inDatabase((database) =>
    database.prepare("INSERT INTO Achievement (IsAward, UserID, Title) SELECT 1, ID, 'Silver oar' FROM Member WHERE UserName = ?").run([amara]),
  );
  await logIn(page, { email: amara });
  const opened = page.waitForResponse('**/ActionGetUserProfileWrapper');
  await openFromMenu(page, 'My profile');
  await page.getByRole('button', { name: 'Options for Silver oar' }).click();
  await opened;
  const answerLate = await holdAnswer(page, 'GetUserProfileWrapper');
  await returnToApp(page, 'GetUserProfileWrapper');
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('dialog', { name: 'Delete Silver oar?' }).getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('Deleted successfully')).toBeVisible();
  await answerLate();
  await expect(page.getByText('Silver oar')).toHaveCount(0);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Amara Osei' })).toBeVisible();
  await expect(page.getByText('Silver oar')).toHaveCount(0);
});

test('when a member returns to the app, the current list is refreshed', async ({ page, server }) => {
  await startSignedIn(page);
  await openTab(page, 'Feed');
  await expect(page.getByRole('listitem').first()).toBeVisible();
  server.inDatabase((database) =>
    database
      .prepare("INSERT INTO Post (MemberID, Content, Audience, AudienceID) SELECT ID, 'While you slept', 'school', SchoolID FROM Member WHERE UserName = ?")
      .run([farid]),
  );
  await returnToApp(page, 'GetAllPost');
  await expect(page.getByText('While you slept')).toBeVisible();
});

test('an event that is cancelled and a profile that disappears while the member is looking at them say so by themselves', async ({ page, server }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/EventDetail?EventID=5');
  await expect(page.getByRole('heading', { name: 'Balloon mornings with Mr Okoro' })).toBeVisible();
  await expect(page.getByText('Cancelled')).toHaveCount(0);
  server.operate('events', 'cancel', '5');
  await expect(page.getByText('Cancelled')).toBeVisible();

  const { ID } = server.inDatabase((database) => database.prepare('SELECT ID FROM Member WHERE UserName = ?').get([farid])) as { ID: number };
  await openScreen(page, `/Gradum/SearchDetails?Response=${ID}`);
  await expect(page.getByRole('region', { name: 'Latest posts' })).toBeVisible();
  server.operate('member', 'block', farid);
  await expect(page.getByText("We can't show you this profile.")).toBeVisible();
  await expect(page.getByRole('region', { name: 'Latest posts' })).toHaveCount(0);
});
