import { expect, test } from './gradum';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { sendMessage } from './sendMessage';
import { startSignedIn } from './startSignedIn';

test('the bell counts new notifications at once, and each one opens what it is about and is then marked as read', async ({ page, anotherPhone }) => {
  test.slow();
  const farid = await anotherPhone();
  await startSignedIn(page);
  const bell = page.getByRole('button', { name: /^Notifications/ });
  await expect(bell).toHaveAccessibleName('Notifications, 4 unread');

  await logIn(farid, { email: 'farid.haddad@mail.example' });
  await openScreen(farid, '/Gradum/Chat');
  await farid.getByRole('button', { name: /Mira Jansen/ }).click();
  await sendMessage(farid, 'The boat is back.');
  await expect(bell).toHaveAccessibleName('Notifications, 5 unread');

  await openScreen(farid, '/Gradum/CreateFeed');
  await farid.getByLabel('Your post').fill('Mira knows where the jetty is.');
  await farid.getByRole('combobox', { name: 'Search by name' }).fill('mira');
  await farid.getByRole('option', { name: 'Mira Jansen' }).click();
  await farid.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(bell).toHaveAccessibleName('Notifications, 6 unread');

  await bell.click();
  await page.getByRole('button', { name: /^Farid Haddad tagged you/ }).click();
  await expect(page.getByRole('dialog', { name: 'Post' })).toContainText('Mira knows where the jetty is.');
  await page.getByRole('button', { name: 'Close' }).click();
  const ways: [notification: RegExp, heading: string][] = [
    [/^Farid Haddad sent you a message/, 'Farid Haddad'],
    [/^Daniel Novak commented on your post/, 'Post'],
    [/^Farid Haddad and .* like your post/, 'Post'],
    [/^Amara Osei would like to connect/, 'Received'],
    [/would like to join “Class of 2016”/, 'Class of 2016'],
    [/^Carla Fuentes has accepted your request/, 'Carla Fuentes'],
    [/^News: Harbour View opens/, 'Harbour View opens its new science wing'],
  ];
  // The conversation must open without this answer, which never comes.
  await page.route('**/ActionGetMyAllChats', () => {});
  for (const [notification, heading] of ways) {
    await page.getByRole('button', { name: notification }).click();
    await expect(page.getByRole('heading', { name: heading }).first()).toBeVisible();
    await page
      .getByRole('button', { name: /^(Back|Close)$/ })
      .last()
      .click();
    // From the requests, "Back" leads to the network screen, not to the notifications.
    if (heading === 'Received') await bell.click();
    await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
    await expect(page.getByRole('button', { name: notification })).not.toContainText('unread');
  }
  await page.getByRole('button', { name: /^Ben Tanaka would like your advice/ }).click();
  await expect(page.getByRole('tab', { name: 'My mentees', selected: true })).toBeVisible();
  await expect(bell).toHaveAccessibleName('Notifications');
});
