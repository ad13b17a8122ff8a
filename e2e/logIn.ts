import { expect, type FrameLocator, type Page } from '@playwright/test';

export interface Credentials {
  email?: string;
  password?: string;
  isRemembered?: boolean;
}

/** Fills in and sends the login form, which must be open. */
export async function sendLogIn(
  page: Page | FrameLocator,
  { email = 'mira@gradum.example', password = 'harbour2016', isRemembered = false }: Credentials = {},
): Promise<void> {
  await page.getByLabel('E-mail address').fill(email);
  await page.getByLabel('Password').fill(password);
  await page.getByLabel('Remember me').setChecked(isRemembered);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
}

/** Logs in and waits for the home screen. */
export async function logIn(page: Page, credentials?: Credentials): Promise<void> {
  await page.goto('/Gradum/Login');
  await sendLogIn(page, credentials);
  await page.getByText('Hello, ').waitFor();
}

export async function openMenu(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeVisible();
}

export async function openFromMenu(page: Page, entry: string): Promise<void> {
  const menu = page.getByRole('dialog', { name: 'Menu' });
  // A new screen closes the menu if it appears only after the menu has been opened.
  await expect(async () => {
    if (!(await menu.isVisible())) await openMenu(page);
    await menu.getByRole('button', { name: entry }).click({ timeout: 5000 });
  }).toPass();
  await expect(menu).toBeHidden();
}

export async function logOut(page: Page): Promise<void> {
  await openMenu(page);
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('dialog', { name: 'Log out?' }).getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByLabel('Password')).toBeVisible();
}
