import type { Page } from '@playwright/test';
import { holdAnswer, loseAnswer } from './answers';
import { expect, test } from './gradum';
import { logOut, sendLogIn } from './logIn';
import { findInMail } from './mail';
import { fillRegistration } from './register';

const createAccount = (page: Page) => page.getByRole('button', { name: 'Create account' });

/** Records the registrations that the page sends from now on. */
function watchRegistrations(page: Page): string[] {
  const sent: string[] = [];
  page.on('request', (request) => void (request.url().endsWith('ActionPostProfileWrapper') && sent.push(request.url())));
  return sent;
}

test('a new member registers, gets a password by mail, replaces it and is logged in, even if answers get lost', async ({ page, server }) => {
  const email = 'newcomer@example.org';
  await fillRegistration(page, email);
  const unreachable = page.getByText("We couldn't reach Gradum.");
  await loseAnswer(page, 'PostProfileWrapper');
  await createAccount(page).click();
  await expect(unreachable).toBeVisible();
  await createAccount(page).click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page).toHaveURL('/Gradum/PreLogin');

  const firstPassword = await findInMail(server, email, /^\w+(-\w+){3}$/m);
  await page.getByRole('button', { name: 'Log in' }).click();
  await sendLogIn(page, { email, password: firstPassword, isRemembered: true });
  await page.getByLabel('New password').fill('lights over the harbour');
  await page.getByLabel('Repeat password').fill('lights over the harbour');
  await loseAnswer(page, 'ChangePassword');
  await page.getByRole('button', { name: 'Save and log in' }).click();
  await expect(unreachable).toBeVisible();
  await server.kill();
  await server.start();
  await page.getByRole('button', { name: 'Save and log in' }).click();
  await expect(page.getByText('Hello, Ada')).toBeVisible();

  await logOut(page);
  await expect(page.getByLabel('E-mail address')).toHaveValue(email);
});

test('a refused registration keeps its entries, and can be corrected and sent again', async ({ page }) => {
  const sent = watchRegistrations(page);
  await fillRegistration(page, 'mira@gradum.example');
  await createAccount(page).click();
  await expect(page.getByText('already has an account')).toBeVisible();
  await expect(page.getByLabel('Mobile number')).toHaveValue('07700 900123');

  await page.getByLabel('E-mail address').fill('second.try@example.org');
  await expect(page.getByText('already has an account')).toBeHidden();
  await createAccount(page).dblclick();
  await expect(page.getByRole('heading', { name: 'Welcome to Gradum' })).toBeVisible();
  expect(sent).toHaveLength(2);
});

test('somebody who leaves while their account is being created is told that it is ready', async ({ page }) => {
  await fillRegistration(page, 'in.a.hurry@example.org');
  const release = await holdAnswer(page, 'PostProfileWrapper');
  const sent = page.waitForRequest('**/ActionPostProfileWrapper');
  await createAccount(page).click();
  await sent;
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page).toHaveURL('/Gradum/PreLogin');
  await release();
  await expect(page.getByText('Your account is ready.')).toBeVisible();
});

test('missing and wrong entries are explained at their fields, and nothing is sent', async ({ page }) => {
  await page.goto('/Gradum/Registration');
  await page.getByLabel('E-mail address').fill('ada@harbour');
  const sent = watchRegistrations(page);
  await createAccount(page).click();
  await expect(page.getByLabel('E-mail address')).toHaveAccessibleDescription('That address looks incomplete. Try name@example.org.');
  await expect(page.getByLabel('Country code')).toHaveAccessibleDescription('Choose your country code.');
  await expect(page.getByLabel("I'm not a robot")).toHaveAccessibleDescription('Tick the box to continue.');

  await page.getByLabel('E-mail address').fill('ada@harbour.example');
  await page.getByLabel('First name').focus();
  await expect(page.getByLabel('E-mail address')).toHaveAccessibleDescription('');
  await expect(page.getByLabel('Country code')).toHaveAccessibleDescription('Choose your country code.');
  expect(sent).toEqual([]);
});

test('somebody who leaves the form for another website and goes back finds it as it was, also if the browser has kept the page', async ({ page }) => {
  await page.goto('/Gradum/Registration');
  await page.getByLabel('First name').fill('Noor');
  await page.evaluate(() => scrollTo(0, 200));
  const reloaded = page.waitForEvent('load');
  await page.evaluate(() => {
    for (const moment of ['pagehide', 'pageshow']) dispatchEvent(new PageTransitionEvent(moment, { persisted: true }));
  });
  await reloaded;
  await expect(page.getByLabel('First name')).toHaveValue('Noor');
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(200);
});
