import type { Page } from '@playwright/test';
import { holdAnswer } from './answers';
import { listen } from './ear';
import { expect, test } from './gradum';
import { openScreen } from './openScreen';
import { choosePhotograph } from './photograph';
import { startSignedIn } from './startSignedIn';

/** Uses a button with the keyboard. */
async function press(page: Page, name: string | RegExp): Promise<void> {
  const front = (await page.getByRole('dialog').count()) ? page.getByRole('dialog').last() : page;
  await front.getByRole('button', { name }).first().press('Enter');
}

test('screen readers announce new messages, sent messages and search results', async ({ page, anotherPhone }) => {
  const heard = await listen(page);
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Search');
  await page.getByRole('searchbox').fill('zzzz');
  await expect.poll(heard).toContain('No one by that name. Try another spelling.');
  await page.getByRole('searchbox').fill('elif kaya');
  await expect.poll(heard).toContain('1 found');

  const farid = await anotherPhone({ email: 'farid.haddad@mail.example' });
  for (const [phone, name] of [
    [page, 'Farid'],
    [farid, 'Mira'],
  ] as const) {
    await openScreen(phone, '/Gradum/Chat');
    await phone
      .getByRole('button', { name: new RegExp(`^${name}`) })
      .first()
      .click();
    // Messages that are already there aren't announced.
    await expect(phone.getByRole('list', { name: 'Messages' })).toBeVisible();
  }
  await farid.getByRole('textbox').fill('Lovely to hear from you');
  await farid.getByRole('textbox').press('Enter');
  await expect.poll(heard).toContain('Farid: Lovely to hear from you');
  await page.getByRole('textbox').fill('And from you');
  await page.getByRole('textbox').press('Enter');
  await expect.poll(heard).toContain('You: And from you');
  expect((await heard()).filter((sentence) => sentence.startsWith('Farid'))).toHaveLength(1);
});

test('after an action, the focus is on its row, or on another one if that row is gone', async ({ page }) => {
  await startSignedIn(page);
  const rows = page.getByRole('main').getByRole('listitem');
  const openRows = async (address: string) => {
    await openScreen(page, `/Gradum/${address}`);
    await expect(rows.nth(1)).toBeVisible();
  };

  await openRows('Events');
  await press(page, /^Register/);
  await press(page, 'Register');
  await expect(rows.and(page.locator(':focus'))).toContainText("You're registered");
  await page.keyboard.press('Tab');
  await expect(rows.filter({ has: page.locator(':focus') })).toContainText("You're registered");

  await openRows('Groups?VarActivetabs=1');
  const left = page.getByRole('button', { name: /^Options for/ });
  const name = (await left.first().getAttribute('aria-label'))!;
  await press(page, name);
  await press(page, 'Leave');
  await press(page, 'Leave');
  await expect(page.getByRole('button', { name })).toHaveCount(0);
  await expect(rows.and(page.locator(':focus'))).toBeVisible();
});

test('keyboard users can skip the feed to get from the header to the tabs', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Feeds');
  await expect(page.getByRole('main').getByRole('listitem').nth(1)).toBeVisible();
  await page.getByRole('button', { name: /^Notifications/ }).focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('navigation').getByRole('button', { name: 'Home' })).toBeFocused();
});

test('the row of an accepted request stays as long as it has the keyboard focus', async ({ page }) => {
  await startSignedIn(page);
  await page.clock.install();
  await openScreen(page, '/Gradum/NetworkType?varActiveTab=2');
  await press(page, /^Accept /);
  const hello = page.getByRole('button', { name: /^Say hello/ });
  await hello.focus();
  await page.clock.runFor(20_000);
  await expect(hello).toBeFocused();
});

test('an incomplete form moves the focus to the first mistake, and a button keeps the focus while it is busy', async ({ page }) => {
  await page.goto('/Gradum/Login');
  const button = page.getByRole('button', { name: 'Log in', exact: true });
  await page.getByLabel('E-mail address').fill('mira@gradum.example');
  await button.press('Enter');
  await expect(page.getByLabel('Password')).toBeFocused();
  await expect(page.getByLabel('Password')).not.toHaveAccessibleDescription('');

  const answer = await holdAnswer(page, 'LoginFlow');
  await page.keyboard.type('not this one');
  await page.keyboard.press('Enter');
  await expect(button).toHaveAttribute('aria-busy');
  await expect(button).toBeFocused();
  await answer();
  await expect(page.getByText("don't match")).toBeVisible();
  await expect(button).toBeFocused();
});

test('a picture can be cropped with the keyboard', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/ProfileView');
  await press(page, 'Change your picture');
  await choosePhotograph(page);
  const picture = page.getByRole('dialog').locator('img');
  const placeOf = () => picture.evaluate((element) => element.style.transform);
  const before = await placeOf();
  await page.getByRole('slider', { name: 'Zoom' }).press('End');
  await expect.poll(placeOf).not.toBe(before);
  const large = await placeOf();
  await expect(page.getByRole('button', { name: 'Done' })).toBeEnabled();
  await press(page, 'Move up');
  await expect.poll(placeOf).not.toBe(large);
  await press(page, 'Done');
  await expect(page.getByRole('button', { name: 'Save' })).toBeFocused();
});
