import type { Locator, Page } from '@playwright/test';
import { holdRequests } from './answers';
import { expect, test } from './gradum';
import { logIn, logOut, openFromMenu, sendLogIn } from './logIn';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';
import { waitUntilStored } from './waitUntilStored';

const farid = 'farid.haddad@mail.example';

async function openComments(page: Page): Promise<Locator> {
  await page
    .getByRole('button', { name: /comments?$/ })
    .first()
    .click();
  return page.getByRole('textbox', { name: 'Type to comment' });
}

/** All places where members write texts. */
const fields: Record<string, (page: Page) => Promise<Locator>> = {
  async comment(page) {
    await openScreen(page, '/Gradum/Feeds');
    return openComments(page);
  },
  async message(page) {
    await openScreen(page, '/Gradum/Chat');
    await page.getByRole('button', { name: /Farid Haddad|Mira Jansen/ }).click();
    return page.getByRole('textbox', { name: 'Type Something here' });
  },
  async post(page) {
    await openScreen(page, '/Gradum/CreateFeed');
    return page.getByLabel('Your post');
  },
  async group(page) {
    await openScreen(page, '/Gradum/CreateGroup');
    return page.getByLabel('Name', { exact: true });
  },
  async profile(page) {
    await openScreen(page, '/Gradum/ProfileEdit?In1=1');
    return page.getByLabel('Second e-mail address');
  },
  async help(page) {
    await openScreen(page, '/Gradum/HelpSupport');
    return page.getByLabel('Your message');
  },
  async feedback(page) {
    await openScreen(page, '/Gradum/Home');
    await openFromMenu(page, 'Feedback');
    return page.getByLabel('What would you change?');
  },
};

test('unfinished texts are still there after a reload, and gone after logging out', async ({ page }) => {
  test.slow();
  await startSignedIn(page);
  for (const [name, open] of Object.entries(fields)) await (await open(page)).fill(`A ${name} of Mira’s`);
  // Drafts are stored after a short pause.
  await page.waitForTimeout(1000);
  await waitUntilStored(page);
  await page.reload();
  for (const [name, open] of Object.entries(fields)) await expect(await open(page)).toHaveValue(`A ${name} of Mira’s`);

  await openScreen(page, '/Gradum/Home');
  await logOut(page);
  await sendLogIn(page, { email: farid });
  await page.getByText('Hello, ').waitFor();
  for (const open of Object.values(fields)) await expect(await open(page)).toHaveValue('');
});

test('members are warned that logging out loses an unfinished text, unless they have deleted it', async ({ page, server }) => {
  await startSignedIn(page);
  const post = await fields.post!(page);
  await post.fill('Once upon a time');
  await openScreen(page, '/Gradum/Home');
  await openFromMenu(page, 'Log out');
  const question = page.getByRole('dialog', { name: 'Log out?' });
  await expect(question).toContainText("hasn't been sent yet");
  await question.getByRole('button', { name: 'Cancel' }).click();

  await fields.post!(page);
  await post.fill('');
  server.inDatabase((database) => database.exec('DELETE FROM Session'));
  await openScreen(page, '/Gradum/Home');
  await expect(page.getByText('You have been logged out. Please log in again.', { exact: true })).toBeVisible();
});

test("a comment that hasn't arrived stays in the list and is sent again, even after a restart", async ({ page }) => {
  await logIn(page, { email: farid });
  const field = await fields.comment!(page);
  await field.fill('Is this on?');
  // An earlier tap would count as the second half of a double tap, which doesn't close the sheet.
  await page.waitForTimeout(400);
  await page.touchscreen.tap(195, 20);
  await expect(field).toBeHidden();
  await openComments(page);
  await expect(field).toHaveValue('Is this on?');

  const fail = await holdRequests(page, '**/ActionCreatePostComment', (route) => route.abort());
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(field).toHaveValue('');
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  fail();
  await openComments(page);
  const comment = page.getByRole('dialog').getByRole('listitem').filter({ hasText: 'Is this on?' });
  await expect(comment).toContainText('Not sent yet.');
  await field.fill('Sec');
  // Drafts are stored after a short pause.
  await page.waitForTimeout(1000);
  await waitUntilStored(page);
  await page.reload();
  await openComments(page);
  await expect(comment).toContainText('Not sent yet.');
  await expect(field).toHaveValue('Sec');
  await page.unrouteAll();
  await expect(comment.getByRole('button', { name: 'Delete this comment' })).toBeVisible();
  await expect(comment).toHaveCount(1);

  // The server gets this one, but the phone never hears of it.
  await page.route('**/ActionCreatePostComment', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await field.fill('Yes, it is');
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  const answer = page.getByRole('dialog').getByRole('listitem').filter({ hasText: 'Yes, it is' });
  await expect(answer.getByRole('button', { name: 'Delete this comment' })).toBeVisible();
  await expect(answer).toHaveCount(1);
});

test('an unfinished group keeps its members and picture until it is created or started over', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Groups');
  const open = () => page.getByRole('button', { name: 'New group' }).click();
  await open();
  await page.getByLabel('Name', { exact: true }).fill('Night swimmers');
  await page.getByRole('button', { name: 'Add members' }).click();
  await page.getByLabel('Farid Haddad').check();
  await page.getByRole('button', { name: 'Done' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose a picture' }).click();
  await (await chooser).setFiles('readme.png');
  const cropper = page.getByRole('dialog', { name: 'Group picture' });
  await cropper.getByRole('button', { name: 'Done' }).click();
  await expect(cropper).toBeHidden();
  const picture = page.getByRole('main').locator('form img[src^="data:"]');
  await expect(picture).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('button', { name: 'New group' })).toBeVisible();

  await waitUntilStored(page);
  await page.reload();
  await open();
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Night swimmers');
  await expect(page.getByRole('button', { name: 'Remove Farid Haddad' })).toBeVisible();
  await expect(picture).toBeVisible();
  await page.getByRole('button', { name: 'Start over' }).click();
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('');
  await expect(picture).toBeHidden();

  await page.getByLabel('Name', { exact: true }).fill('Early swimmers');
  await page.getByRole('button', { name: 'Create group' }).click();
  await expect(page.getByText('Group created successfully')).toBeVisible();
  await open();
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('');
  await expect(page.getByText('You wrote this earlier')).toBeHidden();

  const goBack = async () => {
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await expect(page).not.toHaveURL(/CreateFeed/);
  };
  // Choosing an audience alone doesn't create a draft.
  const post = await fields.post!(page);
  await page.getByLabel('Who is it for?').selectOption('Group');
  await goBack();
  await fields.post!(page);
  await expect(page.getByRole('button', { name: 'Choose a group' })).toBeVisible();
  await expect(page.getByText('You wrote this earlier')).toBeHidden();
  await post.fill('Who swims on Sunday?');
  await goBack();
  await fields.post!(page);
  await expect(page.getByText('You wrote this earlier')).toBeVisible();
  await post.fill('');
  await expect(page.getByText('You wrote this earlier')).toBeHidden();
});

test("a post that has been sent isn't offered as a draft, even if the feed never loads after it", async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Feeds');
  await page.getByRole('button', { name: 'New Post' }).click();
  await page.getByLabel('Your post').fill('Who has my umbrella?');
  const letThrough = await holdRequests(page, '**/ActionCreatePost');
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('button', { name: 'New Post' })).toBeVisible();
  await page.route('**/ActionGetAllPost', () => {});
  const reloading = page.waitForRequest(/GetAllPost$/);
  letThrough();
  await reloading;
  await waitUntilStored(page);
  await page.reload();
  await expect(await fields.post!(page)).toHaveValue('');
});

test('the text that the app promises to send later is the one that it sends', async ({ page }) => {
  await startSignedIn(page);
  const post = await fields.post!(page);
  await post.fill('See you on Sunday');
  const fail = await holdRequests(page, '**/ActionCreatePost', (route) => route.abort());
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await post.press('Backspace');
  fail();
  await expect(page.getByText("This hasn't been sent yet. We'll send it")).toBeVisible();
  await expect(post).toHaveValue('See you on Sunday');
});
