import { expect, type Page } from '@playwright/test';

interface Credentials {
  email?: string;
  password?: string;
  isRemembered?: boolean;
}

/** Types into the sign-in form, which must be open, and sends it. */
export async function sendLogIn(
  page: Page,
  { email = 'mira@gradum.example', password = 'harbour2016', isRemembered = false }: Credentials = {},
): Promise<void> {
  await page.getByLabel('E-mail address').fill(email);
  await page.getByLabel('Password').fill(password);
  await page.getByLabel('Remember me').setChecked(isRemembered);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
}

/** Ends on the home screen. */
export async function logIn(page: Page, credentials?: Credentials): Promise<void> {
  await page.goto('/Gradum/Login');
  await sendLogIn(page, credentials);
  await expect(page.getByText('Hello, ')).toBeVisible();
}
