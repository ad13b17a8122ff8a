import type { Page } from '@playwright/test';
import { loseAnswer } from './answers';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { searchFor } from './searchFor';
import { startSignedIn } from './startSignedIn';

const balloons = 'Balloon mornings with Mr Okoro';
const cardOf = (page: Page, name: string) => page.getByRole('main').getByRole('listitem').filter({ hasText: name });
const tiles = '**/map-tiles/*/**';

test("an event is shown as saved or registered in every list, on its own page, after the server's restart and offline", async ({ page, context, server }) => {
  await logIn(page, { email: 'carla.fuentes@mail.example' });
  await page.getByRole('button', { name: 'Events', exact: true }).click();
  await searchFor(page, 'mr oko');
  await page.getByRole('button', { name: `Save: ${balloons}` }).click();
  await expect(page.getByText('Saved Successfully')).toBeVisible();

  await page.getByRole('button', { name: /^Balloon mornings/ }).click();
  // Wait for the event's own page: its card in the list has the same button.
  await expect(page.getByRole('heading', { name: balloons })).toBeVisible();
  await page.getByRole('button', { name: `Remove from saved: ${balloons}` }).click();
  await expect(page.getByText('Removed Successfully')).toBeVisible();
  await page.getByRole('button', { name: `Save: ${balloons}` }).click();

  // The first answer is lost, and the phone repeats the request.
  await loseAnswer(page, 'RegisterEvent');
  await page.getByRole('button', { name: 'Register', exact: true }).click();
  const form = page.getByRole('dialog', { name: 'Register' });
  await expect(form.getByLabel('Name')).toHaveValue('Carla');
  await expect(form.getByLabel('E-mail address')).toHaveValue('carla.fuentes@mail.example');
  await form.getByLabel('Name').pressSequentially('-Ruiz');
  await expect(form.getByText('Avoid Special Characters in fullname')).toBeVisible();
  // The warning doesn't count as an error.
  await form.getByLabel('Mobile number').fill('12');
  await form.getByRole('button', { name: 'Register' }).click();
  await expect(form.getByLabel('Mobile number')).toBeFocused();
  await form.getByLabel('Mobile number').fill('');
  await form.getByRole('button', { name: 'Register' }).click();
  await expect(page.getByText("This hasn't been sent yet.")).toBeVisible();
  await expect(page.getByText("You're registered. See you there!")).toBeVisible();
  await expect(page.getByRole('tab', { name: 'All events', selected: true })).toBeVisible();

  await server.kill();
  await server.start();
  await page.getByRole('tab', { name: 'My events' }).click();
  await expect(cardOf(page, balloons)).toContainText("You're registered");
  await installApp(page);
  await context.setOffline(true);
  await page.reload();
  await page.getByRole('tab', { name: 'My events' }).click();
  await expect(cardOf(page, balloons)).toContainText('39 Attending');
  // A change that is still waiting to be sent survives a restart.
  for (const [before, after] of [
    ['Remove from saved', 'Save'],
    ['Save', 'Remove from saved'],
  ]) {
    await page.getByRole('button', { name: `${before}: ${balloons}` }).click();
    await expect(page.getByText("We'll send this as soon as you're connected.")).toBeVisible();
    await page.reload();
    await page.getByRole('tab', { name: 'My events' }).click();
    await expect(page.getByRole('button', { name: `${after}: ${balloons}` })).toBeVisible();
  }
});

test('a double tap on the bookmark of a saved event leaves the next one saved', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Events');
  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('checkbox', { name: 'Saved' }).check();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: /^Save:/ })).toHaveCount(0);
  const saved = page.getByRole('button', { name: /^Remove from saved/ });
  await expect(saved.nth(1)).toBeVisible();
  const before = await saved.count();
  await saved.first().dblclick();
  await expect(page.getByText('Removed Successfully')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(saved).toHaveCount(before - 1);
});

test('a registration that the server refuses is undone with an explanation, and the filter shows past events', async ({ page, server }) => {
  await logIn(page, { email: 'daniel.novak@mail.example' });
  await openScreen(page, '/Gradum/Events');
  await expect(cardOf(page, 'How we found the comet')).toContainText('Fully booked');
  const workshop = 'Write it badly first';
  await page.getByRole('button', { name: `Register: ${workshop}` }).click();
  // Somebody else gets the last place while the form is open.
  server.inDatabase((database) => database.prepare('UPDATE Event SET Places = Registrations WHERE Name = ?').run([workshop]));
  await page.getByRole('dialog').getByRole('button', { name: 'Register' }).click();
  await expect(page.getByText('This event is fully booked.')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).first().click();
  await expect(cardOf(page, workshop)).toContainText('19 Attending');

  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('checkbox', { name: 'Past' }).check();
  await page.keyboard.press('Escape');
  await expect(cardOf(page, 'Nine schools, one field')).toContainText('This event is over');
  await expect(cardOf(page, workshop)).toBeHidden();
});

test('the next events are on the home screen even offline, and directions are available with or without a map', async ({ page, context }) => {
  const tile = '<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><path fill="#d3ebc9" d="M0 0h256v256H0z"/></svg>';
  await context.route(tiles, (route) => route.fulfill({ contentType: 'image/svg+xml', body: tile }));
  await startSignedIn(page);
  const coming = page.getByRole('region', { name: 'Events' });
  await expect(coming.getByRole('listitem')).toHaveCount(6);
  await coming.getByRole('button', { name: 'The great seahorse count' }).click();
  const map = page.getByRole('button', { name: 'Get directions: The old jetty, Bristol' });
  await expect(map.locator('[data-state=drawn]')).toBeVisible();
  await context.route('https://www.openstreetmap.org/**', (route) => route.fulfill({ body: '' }));
  const openedBy = async () => {
    const opened = page.waitForEvent('popup');
    await map.click();
    const way = await opened;
    const { searchParams } = new URL(way.url());
    await way.close();
    return Object.fromEntries(searchParams);
  };
  expect(await openedBy()).toEqual({ mlat: '51.4472', mlon: '-2.6071' });
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 51.45, longitude: -2.59 });
  expect(await openedBy()).toEqual({ route: '51.45,-2.59;51.4472,-2.6071' });

  await context.unroute(tiles);
  await context.route(tiles, (route) => route.abort());
  await page.reload();
  await expect(map).toHaveText('Get directions');
  await installApp(page);
  await context.setOffline(true);
  await page.reload();
  await expect(map).toHaveText('Get directions');
  await page.goto('/Gradum/Home');
  await expect(coming.getByRole('listitem')).toHaveCount(6);
  await coming.getByRole('button', { name: 'View all: Events' }).click();
  await expect(cardOf(page, balloons)).toBeVisible();
});

test("directions open even if the browser never returns the user's location", async ({ page, context }) => {
  await context.route('https://www.openstreetmap.org/**', (route) => route.fulfill({ body: '' }));
  await page.addInitScript(() => {
    navigator.geolocation.getCurrentPosition = () => {};
    // Under test, Chromium doesn't block late windows, so this does.
    const { open } = window;
    let tappedAt = 0;
    addEventListener('click', ({ timeStamp }) => (tappedAt = timeStamp), { capture: true });
    window.open = (...given) => (performance.now() - tappedAt < 5000 ? open(...given) : null);
  });
  await page.goto('/Gradum/ContactUs');
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: /^Get directions/ }).click();
  expect((await opened).url()).toContain('mlat=');
});

test('upcoming events are grouped by month, and a registration there shows in the other list too', async ({ page }) => {
  await logIn(page, { email: 'amara.osei@mail.example' });
  await page.getByRole('button', { name: 'Events', exact: true }).click();
  await page.getByRole('button', { name: 'Upcoming events' }).click();
  const months = page.getByRole('region');
  await expect(months.nth(1)).toBeVisible();
  await page.getByRole('button', { name: `Register: ${balloons}` }).click();
  await page.getByRole('dialog', { name: 'Register' }).getByRole('button', { name: 'Register' }).click();
  await expect(cardOf(page, balloons)).toContainText("You're registered");
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(cardOf(page, balloons)).toContainText("You're registered");
});
