import { holdAnswer, holdRequests } from './answers';
import { expect, test } from './gradum';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { searchFor } from './searchFor';
import { startSignedIn } from './startSignedIn';

test('of two taps on the same button, the last one counts, even if the first request is slow', async ({ page }) => {
  const email = 'carla.fuentes@mail.example';
  await logIn(page, { email });
  await openScreen(page, '/Gradum/Events');
  await searchFor(page, 'mr oko');
  const letThrough = await holdRequests(page, '**/ActionSaveEvent');
  await page.getByRole('button', { name: /^Save: Balloon mornings/ }).click();
  await page.getByRole('button', { name: /^Remove from saved: Balloon mornings/ }).click();
  const save = page.getByRole('button', { name: /^Save: Balloon mornings/ });
  await expect(save).toBeVisible();
  const removed = page.waitForResponse(/Remove_SaveEvent$/);
  letThrough();
  await removed;
  await expect(page.getByText('Removed Successfully')).toBeVisible();
  await expect(save).toBeVisible();
  await page.reload();
  await searchFor(page, 'mr oko');
  await expect(save).toBeVisible();
});

test('a new connection also appears in a list that was loaded before the server knew of it', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/NetworkType?varActiveTab=2');
  const accept = page.getByRole('button', { name: /^Accept / }).first();
  const name = (await accept.getAttribute('aria-label'))!.replace('Accept ', '');
  const letThrough = await holdRequests(page, '**/ActionAcceptFriendRequest');
  await accept.click();
  const loaded = page.waitForResponse(/GetCloseNetwork$/);
  await page.getByRole('tab', { name: 'Close Network' }).click();
  await loaded;
  await expect(page.getByRole('button', { name: /^Options for/ }).first()).toBeVisible();
  letThrough();
  await expect(page.getByRole('button', { name: `Options for ${name}` })).toBeVisible();
});

test("a late answer doesn't open its screen if the member has moved on", async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/NetworkType?varActiveTab=0');
  await page
    .getByRole('button', { name: /^Options for/ })
    .first()
    .click();
  const answer = await holdAnswer(page, 'StartMessage');
  await page.getByRole('button', { name: 'Send Message' }).click();
  await page.keyboard.press('Escape');
  await openScreen(page, '/Gradum/CreateFeed');
  await page.getByLabel('Your post').fill('Where was I?');
  await answer();
  // If the conversation opened now, it would replace the form.
  await page.waitForTimeout(1000);
  await expect(page.getByLabel('Your post')).toHaveValue('Where was I?');
});

test("the mentoring tab doesn't open late if the member has tapped another one since", async ({ page }) => {
  const letThrough = await holdRequests(page, '**/ActionGetUsersMentorStatus');
  await logIn(page);
  await page.getByRole('button', { name: 'Mentoring', exact: true }).click();
  await page.getByRole('button', { name: 'Events', exact: true }).click();
  await expect(page).toHaveURL(/Events$/);
  const answered = page.waitForResponse(/GetUsersMentorStatus$/);
  letThrough();
  await answered;
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/Events$/);
});

test('if the server refuses a tap later, the member is told on whatever screen they are', async ({ page, server }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Feeds');
  await page.route('**/ActionCreatePostLike', (route) => route.abort());
  await page
    .getByRole('button', { name: /likes?$/ })
    .first()
    .click();
  await expect(page.getByText("We can't reach Gradum right now.")).toBeVisible();
  await openScreen(page, '/Gradum/Events');
  server.inDatabase((database) => database.exec('PRAGMA foreign_keys = ON; DELETE FROM Post'));
  await page.unrouteAll();
  await expect(page.getByText(/post.*(gone|no longer)/i)).toBeVisible();
});

test("two phones that edit the same group keep each other's changes", async ({ page, anotherPhone, server }) => {
  const email = 'mira@gradum.example';
  const other = await anotherPhone({ email });
  await startSignedIn(page);
  for (const phone of [page, other]) {
    await openScreen(phone, '/Gradum/Groups');
    await phone.getByRole('button', { name: /^Class of 2016/ }).click();
    await phone.getByRole('button', { name: 'Edit' }).click();
    await expect(phone.getByLabel('Name', { exact: true })).toHaveValue('Class of 2016');
  }
  await other.getByLabel('Name', { exact: true }).fill('The class of 2016');
  await other.getByRole('button', { name: 'Closed' }).click();
  await other.getByRole('button', { name: 'Save' }).click();
  await expect(other.getByText('Group updated successfully')).toBeVisible();
  await page.getByLabel('What is it about?').fill('All of us');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Group updated successfully')).toBeVisible();
  const [group] = server.inDatabase((database) => database.prepare(`SELECT Name, About, IsOpen FROM MemberGroup WHERE About = 'All of us'`).all([]));
  expect(group).toEqual({ Name: 'The class of 2016', About: 'All of us', IsOpen: 0 });
});

test('comments that were requested before the member wrote another one never change the number below the post', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Feeds');
  const comments = page
    .getByRole('listitem')
    .filter({ hasText: 'Eleven seahorses' })
    .getByRole('button', { name: /comments$/ });
  const count = Number(await comments.innerText());
  const answerLate = await holdAnswer(page, 'GetPostComments');
  await comments.click();
  await page.getByRole('textbox', { name: 'Type to comment' }).fill('Twelve');
  const sent = page.waitForResponse(/CreatePostComment$/);
  await page.getByRole('button', { name: 'Send' }).click();
  await sent;
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await expect(comments).toHaveText(String(count + 1));
  await answerLate();
  await page.waitForTimeout(1000);
  expect(await comments.innerText()).toBe(String(count + 1));
});

test('what is shown already stays in place, however late the parts above it load', async ({ page, server }) => {
  // The placeholders then take more room than what replaces them.
  server.inDatabase((database) => database.exec('DELETE FROM NewsArticle; DELETE FROM MemberGroup WHERE ID > 1'));
  const late = ['GetNewsArticle_IS', 'GetAllGroups', 'GetMemberProfileWrapper', 'GetMyFriendRequest'];
  const [news, groups, profile, received] = await Promise.all(late.map((action) => holdAnswer(page, action)));
  // Collects all positions of each heading.
  await page.addInitScript(() => {
    const positions = new Set<string>();
    const look = () => {
      for (const heading of document.querySelectorAll('main h2')) {
        const isShown = heading.checkVisibility({ visibilityProperty: true });
        if (isShown) positions.add(`${heading.textContent} ${Math.round(heading.getBoundingClientRect().top + scrollY)}`);
      }
      requestAnimationFrame(look);
    };
    look();
    Object.assign(window, { positions });
  });
  const positionsOf = (heading: string) =>
    page.evaluate((name) => [...(window as unknown as { positions: Set<string> }).positions].filter((position) => position.startsWith(name)), heading);

  await logIn(page);
  await groups!();
  await expect(page.getByRole('region', { name: 'Groups' }).getByRole('listitem')).toHaveCount(1);
  await news!();
  await expect(page.getByText('No news yet.')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Events' })).toBeVisible();
  for (const heading of ['Groups', 'Events']) expect(await positionsOf(heading)).toHaveLength(1);

  const posts = page.waitForResponse(/GetMyPostWrapper$/);
  await openScreen(page, '/Gradum/SearchDetails?Response=1');
  await posts;
  await profile!();
  await expect(page.getByRole('heading', { name: 'Latest posts' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Education' })).toBeVisible();
  expect(await positionsOf('Latest posts')).toHaveLength(1);

  const sent = page.waitForResponse(/GetPendingFriendRequest$/);
  await openScreen(page, '/Gradum/NetworkType?varActiveTab=2');
  await sent;
  await received!();
  await expect(page.getByRole('button', { name: /^Accept/ })).toHaveCount(3);
  await expect(page.getByRole('heading', { name: 'Sent' })).toBeVisible();
  expect(await positionsOf('Sent')).toHaveLength(1);
});

test('a new comment never disappears, even if a like is confirmed while the comments are reloading', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Feeds');
  const letThrough = await holdRequests(page, '**/ActionCreatePostLike');
  const loaded = page.waitForResponse(/GetPostComments$/);
  for (const name of [/likes?$/, /comments?$/]) await page.getByRole('button', { name }).first().click();
  await loaded;
  await page.route('**/ActionGetPostComments', () => {});
  const sent = page.waitForResponse(/CreatePostComment$/);
  await page.getByRole('textbox', { name: 'Type to comment' }).fill('Well said!');
  await page.keyboard.press('Enter');
  await sent;
  const liked = page.waitForResponse(/CreatePostLike$/);
  letThrough();
  await liked;
  await page.waitForTimeout(1000);
  await expect(page.getByRole('listitem').filter({ hasText: 'Well said!' })).toBeVisible({ timeout: 1000 });
});
