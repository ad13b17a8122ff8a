import { addAndroidShell } from './androidShell';
import { holdAnswer, loseAnswer } from './answers';
import { expect, test } from './gradum';
import { logIn, logOut, openMenu, sendLogIn } from './logIn';
import { findInMail } from './mail';

test('a member who forgot their password gets a code by mail, sets a new password and is logged in', async ({ page, server }) => {
  const email = 'tessa.kerr@mail.example';
  await page.goto('/Gradum/Login');
  await page.getByRole('button', { name: 'Forgot password?' }).click();
  await expect(page.getByRole('heading', { name: 'Forgot password' })).toBeVisible();
  await page.getByLabel('E-mail address').fill(email);
  const sendCode = await holdAnswer(page, 'PostGetOTPWrapper');
  await page.keyboard.press('Enter');
  await page.getByLabel('E-mail address').fill('somebody.else@mail.example');
  await sendCode();
  const code = page.getByLabel('Four-digit code');
  await expect(code).toBeFocused();
  // Phones may close the app while somebody looks for the code in their mail.
  await page.goto('/Gradum/ForgotPassword');
  await expect(code).toBeFocused();
  await code.fill('٠١٢٣');
  await page.keyboard.press('Enter');
  const refusal = page.getByRole('alert');
  await expect(refusal).toContainText('This code is wrong or too old.');
  // The message doesn't cover the field, and disappears with the tap.
  await code.click();
  await expect(refusal).toBeHidden();

  await code.fill(await findInMail(server, email, /\d{4}(?= is your)/));
  const unreachable = page.getByText("We couldn't reach Gradum.");
  await loseAnswer(page, 'OTPValidationWrapper');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(unreachable).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('New password').fill('another harbour');
  await page.getByLabel('Repeat password').fill('another harbour');
  await loseAnswer(page, 'ChangePasswordAfterOTP');
  await page.keyboard.press('Enter');
  await expect(unreachable).toBeVisible();
  await page.getByRole('button', { name: 'Save and log in' }).click();
  await expect(page.getByText('Hello, Tessa')).toBeVisible();
});

test('the next person on the phone is not asked for the code of a member who has logged in since', async ({ page }) => {
  await page.goto('/Gradum/ForgotPassword');
  await page.getByLabel('E-mail address').fill('mira@gradum.example');
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('Four-digit code')).toBeFocused();
  await logIn(page);
  await logOut(page);
  await page.getByRole('button', { name: 'Forgot password?' }).click();
  // The sheet that asks for the code would cover the button.
  await page.getByRole('button', { name: 'Send me a code' }).click();
  await expect(page.getByText('Enter the e-mail address you log in with.')).toBeVisible();
});

test('if the sheet for the code has opened by itself, closing it leads back to the form', async ({ page }) => {
  await page.goto('/Gradum/ForgotPassword');
  await page.getByLabel('E-mail address').fill('mira@gradum.example');
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('Four-digit code')).toBeFocused();
  await page.reload();
  await expect(page.getByLabel('Four-digit code')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Send me a code' })).toBeFocused();
});

test('somebody who leaves while their new password is being saved is told that it is set', async ({ page, server }) => {
  const email = 'tessa.kerr@mail.example';
  server.inDatabase((database) => database.prepare('UPDATE Member SET MustChangePassword = 1 WHERE UserName = ?').run(email));
  await page.goto('/Gradum/Login');
  await sendLogIn(page, { email });
  await page.getByLabel('New password').fill('another harbour');
  await page.getByLabel('Repeat password').fill('another harbour');
  const answer = await holdAnswer(page, 'ChangePassword');
  const sent = page.waitForRequest('**/ActionChangePassword');
  await page.getByRole('button', { name: 'Save and log in' }).click();
  await sent;
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page).toHaveURL('/Gradum/Login');
  await answer();
  await expect(page.getByText('Your new password is set. Log in with it.')).toBeVisible();
});

test('the login form reports a wrong password and a lost connection, and keeps its entries', async ({ page, context }) => {
  await page.goto('/Gradum/Login');
  await sendLogIn(page, { password: 'harbour2061' });
  await expect(page.getByRole('alert')).toHaveText("This e-mail address and password don't match.");
  await page.evaluate(() => document.documentElement.style.setProperty('font-size', '200%'));
  // No message covers it, even at large text sizes.
  await page.getByLabel('Password').click({ trial: true });

  await context.setOffline(true);
  await sendLogIn(page);
  await expect(page.getByText("We couldn't reach Gradum.")).toBeVisible();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test("a late answer to a cancelled login doesn't log out the next member", async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  await page.getByRole('button', { name: 'Log in' }).click();
  const answerMira = await holdAnswer(page, 'LoginFlow');
  // On a busy machine, "Back" could otherwise cancel the login before it is sent.
  const sent = page.waitForRequest('**/ActionLoginFlow');
  await sendLogIn(page);
  await sent;
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'Log in' }).click();
  await sendLogIn(page, { email: 'miguel.cruz@mail.example' });
  await expect(page.getByText('Hello, Miguel')).toBeVisible();
  await answerMira();
  await openMenu(page);
  await page.reload();
  await expect(page.getByText('Hello, Miguel')).toBeVisible();
});

test('a remembered member can log in with fingerprint or face instead of the password', async ({ page }) => {
  await addAndroidShell(page);
  const byFinger = page.getByRole('button', { name: 'Log in with fingerprint or face' });
  await page.goto('/Gradum/Login');
  await expect(byFinger).toBeHidden();
  await logIn(page, { isRemembered: true });
  const userName = page.getByLabel('E-mail address');
  await logOut(page);
  await expect(userName).toHaveValue('mira@gradum.example');
  await byFinger.click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();

  await logOut(page);
  await expect(userName).toHaveValue('mira@gradum.example');
  await sendLogIn(page, { isRemembered: false });
  await expect(page.getByText('Hello, Mira')).toBeVisible();
  await logOut(page);
  await expect(userName).toHaveValue('');
  await expect(byFinger).toBeHidden();
});

test('the legal pages can be opened', async ({ page }) => {
  await page.goto('/Gradum/Login');
  for (const name of ['Privacy policy', 'Terms and conditions']) {
    const opened = page.waitForEvent('popup');
    await page.getByRole('button', { name }).click();
    await expect((await opened).getByRole('heading', { name })).toBeVisible();
  }
});
