import type { Page } from '@playwright/test';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn, logOut, openFromMenu, sendLogIn } from './logIn';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';
import { switchOff } from './switchOff';

/** Returns what the wider network's list shows about somebody. */
async function lookFor(page: Page, name: string) {
  await openScreen(page, '/Gradum/WiderNetworks?varActiveTab=0');
  await page.getByRole('searchbox').fill(name);
  return page.getByRole('listitem').filter({ hasText: name });
}

test('other members no longer see what a member hides, and a setting stays changed until it can be saved', async ({ page, context, anotherPhone }) => {
  const other = await anotherPhone({ email: 'amara.osei@mail.example' });
  await expect(await lookFor(other, 'Mira Jansen')).toContainText('Marine biologist');

  await startSignedIn(page);
  await openFromMenu(page, 'Settings');
  const title = page.getByRole('switch', { name: 'Job title' });
  const country = page.getByRole('switch', { name: 'Current country' });
  for (const tab of ['My network', 'Wider network']) {
    await page.getByRole('tab', { name: tab }).click();
    const saved = page.waitForResponse(/UpdateSettings$/);
    await switchOff(title);
    await saved;
  }
  await expect(await lookFor(other, 'Mira Jansen')).toBeVisible();
  await expect(other.getByText('Marine biologist')).toBeHidden();

  await context.route('**/ActionUpdateSettings', (route) => route.abort());
  await country.click();
  await expect(page.getByText("We can't reach Gradum right now.")).toBeVisible();
  await expect(country).not.toBeChecked();
  await context.unrouteAll();

  // Two changes in quick succession are both kept.
  await switchOff(page.getByRole('switch', { name: 'About me' }));
  const saved = page.waitForResponse((response) => /"emailID":false/.test(response.request().postData() ?? ''));
  await switchOff(page.getByRole('switch', { name: 'E-mail address' }));
  await saved;
  await page.reload();
  await page.getByRole('tab', { name: 'Wider network' }).click();
  for (const name of ['Current country', 'Job title', 'About me', 'E-mail address']) await expect(page.getByRole('switch', { name })).not.toBeChecked();
  await page.getByRole('tab', { name: 'My network' }).click();
  await expect(page.getByRole('switch', { name: 'About me' })).toBeChecked();
});

test('after unblocking, both members find each other again', async ({ page }) => {
  await logIn(page, { email: 'carla.fuentes@mail.example' });
  const farid = await lookFor(page, 'Farid Haddad');
  await farid.getByRole('button', { name: /^Options/ }).click();
  await page.getByRole('button', { name: 'Block Farid' }).click();
  await page.getByRole('dialog', { name: 'Block Farid?' }).getByRole('button', { name: 'Block' }).click();
  await expect(page.getByText('Blocked successfully')).toBeVisible();

  await openScreen(page, '/Gradum/Settings?ActiveTab=1');
  await page.getByRole('button', { name: 'Blocked members' }).click();
  await page.getByRole('button', { name: 'Unblock Farid Haddad' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Unblock' }).click();
  await expect(page.getByText("You haven't blocked anyone.")).toBeVisible();
  await expect(page.getByText('You and Farid can find each other again.')).toBeVisible();
  await expect(await lookFor(page, 'Farid Haddad')).toBeVisible();

  await openScreen(page, '/Gradum/Home');
  await logOut(page);
  await sendLogIn(page, { email: 'farid.haddad@mail.example' });
  await expect(page.getByText('Hello, ')).toBeVisible();
  await expect(await lookFor(page, 'Carla Fuentes')).toBeVisible();
});

test("a new password keeps this phone logged in and logs out the member's other phones", async ({ page, anotherPhone }) => {
  const email = 'daniel.novak@mail.example';
  const elsewhere = await anotherPhone({ email });
  await logIn(page, { email });
  await openScreen(page, '/Gradum/Settings?ActiveTab=1');
  await page.getByRole('button', { name: 'Password' }).click();
  await page.getByLabel('Current password').fill('harbour2015');
  await page.getByLabel('New password', { exact: true }).fill('lighthouse-17');
  await page.getByLabel('Repeat new password').fill('lighthouse-17');
  await page.getByRole('button', { name: 'Change password' }).click();
  await expect(page.getByText("Your current password isn't right.")).toBeVisible();
  await page.getByLabel('Current password').fill('harbour2016');
  await page.getByRole('button', { name: 'Change password' }).click();
  await expect(page.getByText('Your new password is set.')).toBeVisible();
  await page.getByRole('tab', { name: 'My network' }).click();
  await expect(page.getByRole('switch', { name: 'Job title' })).toBeChecked();

  await openScreen(elsewhere, '/Gradum/Settings');
  await sendLogIn(elsewhere, { email, password: 'lighthouse-17' });
  await expect(elsewhere.getByText('Hello, ')).toBeVisible();
});

test('a request for help keeps its text until it has been sent', async ({ page, context, server }) => {
  await logIn(page, { email: 'amara.osei@mail.example' });
  await openFromMenu(page, 'Help and support');
  await page.getByLabel('First name').fill('Amara');
  await page.getByLabel('E-mail address').fill('amara.osei@mail.example');
  await page.getByLabel('Your message').fill('I moved & lost my "old" address');
  await context.route('**/ssCreateHelpAndSupport', (route) => route.abort());
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText("This hasn't been sent yet.")).toBeVisible();
  await context.unrouteAll();
  const thanks = page.getByText("We've got your message");
  await expect(thanks).toBeVisible();
  await expect(page.getByLabel('Your message')).toHaveValue('');
  const requests = server.inDatabase((database) => database.prepare('SELECT FirstName, Message FROM HelpRequest').all([]));
  expect(requests).toEqual([{ FirstName: 'Amara', Message: 'I moved & lost my "old" address' }]);
  await page.getByLabel('Your message').fill('One more thing');
  await expect(thanks).toBeHidden();
});

test('guests can read the information pages offline, even if they have never opened them', async ({ page, context }) => {
  const lastAnswer = page.waitForResponse(/GETContactUS_Sync$/);
  await page.goto('/');
  await (await lastAnswer).finished();
  await page.getByRole('button', { name: 'Skip' }).click();
  await installApp(page);
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  await context.setOffline(true);
  for (const [entry, text] of [
    ['FAQ', 'Who can join?'],
    ['About us', 'How it began'],
    ['Contact us', 'office@gradum.example'],
  ] as const) {
    await openFromMenu(page, entry);
    await expect(page.getByText(text)).toBeVisible();
    await page.getByRole('button', { name: 'Back', exact: true }).click();
  }
  await expect(page.getByRole('heading', { name: 'Welcome' })).toBeVisible();
});

test('an invitation opens WhatsApp directly in the tap, because Safari allows it only then', async ({ page }) => {
  await startSignedIn(page);
  await page.evaluate(() => {
    let isTap = false;
    addEventListener(
      'click',
      () => {
        isTap = true;
        setTimeout(() => {
          isTap = false;
        });
      },
      true,
    );
    const { open } = window;
    window.open = (...page) => (isTap ? open(...page) : null);
  });
  await openFromMenu(page, 'Invite friends');
  await expect(async () => {
    const opened = page.waitForEvent('popup', { timeout: 2000 });
    await page.getByRole('button', { name: 'WhatsApp' }).click();
    await opened;
  }).toPass();
});
