import type { Browser, Page } from '@playwright/test';
import { expect, type GradumServer, test } from './gradum';
import { logIn } from './logIn';
import { switchOff } from './switchOff';

async function anotherPhone(browser: Browser, server: GradumServer, email: string): Promise<Page> {
  const page = await (await browser.newContext({ baseURL: server.address, viewport: { width: 390, height: 844 } })).newPage();
  await logIn(page, { email });
  return page;
}

test('two phones that have the same page open keep what each of them has changed', async ({ page, browser, server }) => {
  const email = 'amara.osei@mail.example';
  await logIn(page, { email });
  const other = await anotherPhone(browser, server, email);

  const choices = { 'Mobile number': page, 'Job title': other };
  for (const phone of [page, other]) {
    await phone.goto('/Gradum/Settings');
    await expect(phone.getByRole('switch', { name: 'Job title' })).toBeChecked();
  }
  for (const [name, phone] of Object.entries(choices)) {
    const saved = phone.waitForResponse(/UpdateSettings$/);
    await switchOff(phone.getByRole('switch', { name }));
    await saved;
  }
  await page.reload();
  for (const name of Object.keys(choices)) await expect(page.getByRole('switch', { name })).not.toBeChecked();

  const texts = { 'What you do': page, 'About me': other };
  for (const phone of [page, other]) {
    await phone.goto('/Gradum/ProfileEdit?In1=1');
    await expect(phone.getByLabel('First name')).toHaveValue('Amara');
  }
  for (const [label, phone] of Object.entries(texts)) {
    await phone.getByLabel(label).fill(`Sails, says "${label}"`);
    await phone.getByRole('button', { name: 'Save' }).click();
    await expect(phone.getByRole('button', { name: 'Save' })).toBeHidden();
  }
  await page.goto('/Gradum/ProfileEdit?In1=1');
  for (const label of Object.keys(texts)) await expect(page.getByLabel(label)).toHaveValue(`Sails, says "${label}"`);
});
