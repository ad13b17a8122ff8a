import { addAndroidShell, openPush } from './androidShell';
import { expect, test } from './gradum';
import { logIn, openFromMenu } from './logIn';
import { openScreen } from './openScreen';
import { sendMessage } from './sendMessage';
import { startPushService } from './standInPushService';

const service = await startPushService();
test.use({ settings: service.settings });
test.afterAll(service.stop);

test('a push notification opens what it is about, and none are sent once the member has switched them off', async ({ page, server, anotherPhone }) => {
  const farid = await anotherPhone();
  async function write(text: string): Promise<void> {
    await sendMessage(farid, text);
    await expect(farid.getByText(text)).toBeVisible();
  }
  await addAndroidShell(page);
  await logIn(page);
  const phonesThatHear = () => server.inDatabase((database) => database.prepare('SELECT Uuid FROM Device WHERE IsPushed').all([]).length);
  await expect.poll(phonesThatHear).toBe(1);

  await logIn(farid, { email: 'farid.haddad@mail.example' });
  await openScreen(farid, '/Gradum/Chat');
  await farid.getByRole('button', { name: /Mira Jansen/ }).click();
  await write('The boat is back.');
  await expect.poll(() => service.heard.map(({ contents }) => contents.en)).toEqual(['You have a new message.']);
  await openPush(page, service.heard[0]!.data);
  await expect(page.getByText('The boat is back.')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Farid Haddad sent you a message/ })).not.toContainText('unread');

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await openFromMenu(page, 'Settings');
  await page.getByRole('tab', { name: 'Privacy' }).click();
  await page.getByRole('switch', { name: /^Notifications/ }).click();
  await expect.poll(phonesThatHear).toBe(0);
  await write('It needs new paint.');
  expect(service.heard).toHaveLength(1);
  await page.getByRole('switch', { name: /^Notifications/ }).click();
  await expect.poll(phonesThatHear).toBe(1);
});
