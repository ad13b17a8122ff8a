import type { Page } from '@playwright/test';

/** Opens the registration form and fills it in. */
export async function fillRegistration(page: Page, email: string): Promise<void> {
  await page.goto('/Gradum/Registration');
  await page.getByLabel('First name').fill('Ada');
  await page.getByLabel('Last name').fill('Okafor');
  await page.getByLabel('E-mail address').fill(email);
  await page.getByLabel('School', { exact: true }).selectOption('Harbour View');
  await page.getByLabel('Year you left school').selectOption('2016');
  await page.getByLabel('Date of birth').fill('1998-05-14');
  await page.getByLabel('Country code').click();
  await page.getByRole('searchbox').fill('KING');
  await page.getByRole('dialog').getByRole('button', { name: '+44 United Kingdom' }).click();
  await page.getByLabel('Mobile number').fill('07700 900123');
  await page.getByLabel("I'm not a robot").check();
}
