import type { Page } from '@playwright/test';
import { expectAccessible } from './accessible';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';

const openNetwork = async (page: Page, tile: 'Close' | 'School' | 'Wider') => {
  await openScreen(page, '/Gradum/Network');
  await page.getByRole('main').getByRole('button', { name: tile }).click();
};

/** A row of the current list. */
const rowOf = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name });

async function choose(page: Page, name: string, option: string): Promise<void> {
  await page.getByRole('button', { name: `Options for ${name}` }).click();
  await page.getByRole('dialog').getByRole('button', { name: option }).click();
}

test('a new connection appears for both members, and disappears for both when one blocks the other', async ({ page, server, anotherPhone }) => {
  const [amara, farid] = [page, await anotherPhone({ email: 'farid.haddad@mail.example' })];
  await logIn(amara, { email: 'amara.osei@mail.example' });

  await openNetwork(amara, 'Wider');
  await amara.getByRole('searchbox').fill('farid');
  const written = amara.waitForResponse(/CreateFriendRequest$/);
  await amara.getByRole('button', { name: 'Connect with Farid Haddad' }).click();
  await expect(rowOf(amara, 'Farid Haddad')).toContainText('Pending');

  await written;
  await server.kill();
  await server.start();
  await openNetwork(farid, 'School');
  await farid.getByRole('tab', { name: /Requests/ }).click();
  await farid.getByRole('button', { name: 'Accept Amara Osei' }).click();
  await farid.getByRole('button', { name: 'Say hello to Amara Osei' }).click();
  await expect(farid.getByText('Say hello to Amara.')).toBeVisible();
  await farid.getByRole('button', { name: 'Back', exact: true }).click();
  await farid.getByRole('tab', { name: 'Close Network' }).click();
  await expect(rowOf(farid, 'Amara Osei')).toBeVisible();

  await openNetwork(amara, 'Close');
  await expect(rowOf(amara, 'Farid Haddad')).toBeVisible();
  await choose(amara, 'Farid Haddad', 'Block Farid');
  await amara.getByRole('dialog', { name: 'Block Farid?' }).getByRole('button', { name: 'Block' }).click();
  await expect(amara.getByText('Blocked successfully')).toBeVisible();
  await expect(rowOf(amara, 'Farid Haddad')).toBeHidden();

  await openNetwork(farid, 'Close');
  await expect(farid.getByRole('listitem').first()).toBeVisible();
  await expect(rowOf(farid, 'Amara Osei')).toBeHidden();
  await farid.getByRole('searchbox').fill('amara osei');
  await expect(farid.getByText('No one by that name.')).toBeVisible();
});

test('a request to connect appears in every list at once, and is sent when the server can be reached again', async ({ page, context }) => {
  await logIn(page, { email: 'carla.fuentes@mail.example' });
  await openNetwork(page, 'Wider');
  await page.getByRole('searchbox').fill('daniel novak');
  const add = page.getByRole('button', { name: 'Connect with Daniel Novak' });
  await context.route('**/ActionCreateFriendRequest', (route) => route.abort());
  await add.click();
  await expect(page.getByText("We can't reach Gradum right now.")).toBeVisible();
  await expect(rowOf(page, 'Daniel Novak')).toContainText('Pending');
  const asked = page.waitForResponse(/CreateFriendRequest$/);
  await context.unrouteAll();
  await asked;
  await page.getByRole('tab', { name: 'Pending' }).click();
  await page.getByRole('button', { name: 'Cancel the request to Daniel Novak' }).click();
  await expect(page.getByText('Request cancelled successfully')).toBeVisible();
  await page.getByRole('tab', { name: 'All' }).click();
  await expect(add).toBeVisible();
});

test("a request that was sent isn't reported as failed if the connection is lost right after it", async ({ page, context }) => {
  await logIn(page, { email: 'carla.fuentes@mail.example' });
  await openNetwork(page, 'Wider');
  await page.getByRole('searchbox').fill('daniel novak');
  await context.route('**/ActionGetMemberProfileWrapper', (route) => route.abort());
  await page.getByRole('button', { name: 'Connect with Daniel Novak' }).click();
  await expect(page.getByText('Request sent successfully')).toBeVisible();
});

test('rows of people have the same height unless a name is long, and large text cuts nothing off', async ({ page, server }) => {
  server.inDatabase((database) =>
    database.exec(`
      UPDATE Member SET FName = 'Ana Maria Francisca', LName = 'de Albuquerque e Vasconcelos' WHERE UserName = 'elif.kaya@mail.example';
      UPDATE Member SET Title = 'Head of strategic partnerships and community development' WHERE UserName = 'amara.osei@mail.example';
    `),
  );
  await startSignedIn(page);
  await openNetwork(page, 'Wider');
  const rows = page.getByRole('listitem').filter({ has: page.getByRole('button', { name: /^Options for/ }) });
  await expect(rows.filter({ hasText: /community development/ })).toContainText('2014');
  const heights = await rows.filter({ hasNotText: 'Vasconcelos' }).evaluateAll((all) => all.slice(1, 12).map((row) => row.getBoundingClientRect().height));
  expect(new Set(heights)).toEqual(new Set([72]));
  const name = page.getByText('Ana Maria Francisca de Albuquerque e Vasconcelos', { exact: true });
  expect(await name.evaluate((one) => one.scrollHeight - one.clientHeight)).toBeLessThanOrEqual(1);
  await expectAccessible(page, 'long names');
});

test('every empty list offers a new member a next step', async ({ page, server }) => {
  server.inDatabase((database) => {
    const newcomer = "(SELECT ID FROM Member WHERE UserName = 'angus.webb@mail.example')";
    database.exec(`DELETE FROM Relation WHERE ${newcomer} IN (MemberID, OtherID); DELETE FROM Standing WHERE MemberID = ${newcomer}`);
  });
  await logIn(page, { email: 'angus.webb@mail.example' });
  for (const [address, way, tab] of [
    ['Network', 'Find school friends', 'School Network'],
    ['NetworkType?varActiveTab=1', 'Find school friends', 'School Network'],
    ['Groups?VarActivetabs=1', 'Find a group', 'All Groups'],
    ['Chat', 'Write to someone', 'Close Network'],
  ] as const) {
    await openScreen(page, `/Gradum/${address}`);
    await page.getByRole('button', { name: way }).click();
    await expect(page.getByRole('tab', { name: tab, selected: true })).toBeVisible();
  }
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Network', exact: true })).toBeVisible();

  await openScreen(page, '/Gradum/Search');
  await page.getByRole('searchbox').fill('nobody at all');
  await page.getByRole('button', { name: 'Invite a friend' }).click();
  await expect(page.getByRole('heading', { name: 'Invite friends' })).toBeVisible();
});

test('if the server never answers, a list says so and can be loaded again', async ({ page, context }) => {
  await logIn(page, { email: 'daniel.novak@mail.example' });
  await page.clock.install();
  await context.route('**/ActionGetSchoolNetwork', () => {}, { times: 1 });
  const asked = page.waitForRequest(/ActionGetSchoolNetwork$/);
  await page.goto('/Gradum/NetworkType?varActiveTab=0');
  await expect(page.getByRole('status', { name: 'Loading' })).toBeVisible();
  await asked;
  await page.clock.runFor(20_000);
  await expect(page.getByText('This is taking longer than usual.')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(rowOf(page, 'Logan Mitchell')).toBeVisible();
});

test('if the server never answers, lists say so even if they were empty before', async ({ page, server }) => {
  server.inDatabase((database) => database.exec('DELETE FROM Relation'));
  await logIn(page, { email: 'daniel.novak@mail.example' });
  const connections = page.getByRole('region', { name: 'Recent connections' });
  const received = page.getByRole('region', { name: 'Received' });
  await openScreen(page, '/Gradum/Network');
  await expect(connections.getByText('Your first connection is a tap away.')).toBeVisible();
  await openScreen(page, '/Gradum/NetworkType?varActiveTab=2');
  await expect(received.getByText('No requests.')).toBeVisible();

  await page.clock.install();
  await page.route(/Action(GetRecentConnections|GetMyFriendRequest)$/, () => {});
  for (const [screen, list] of [
    ['Network', connections],
    ['NetworkType?varActiveTab=2', received],
  ] as const) {
    await openScreen(page, `/Gradum/${screen}`);
    await expect(list.getByRole('status', { name: 'Loading' })).toBeVisible();
    await page.clock.runFor(20_000);
    await expect(list.getByText('This is taking longer than usual.')).toBeVisible();
  }
});

test('the lists of members are available offline, and a report about a member is stored', async ({ page, context, server }) => {
  await startSignedIn(page);
  await page.getByRole('button', { name: 'Network', exact: true }).click();
  const newest = page.getByRole('region', { name: 'Recent connections' });
  await expect(newest.getByRole('listitem')).toHaveCount(10);
  await openNetwork(page, 'School');
  await expect(page.getByRole('button', { name: /^Options for/ }).first()).toBeVisible();
  await installApp(page);

  await context.setOffline(true);
  await page.reload();
  const first = page.getByRole('button', { name: /^Options for/ }).first();
  await expect(first).toBeVisible();
  await page.goto('/Gradum/Network');
  await expect(newest.getByRole('listitem')).toHaveCount(10);
  await expect(page.getByRole('main').getByRole('button', { name: 'Close' })).toContainText(/\d+/);
  await context.setOffline(false);

  await openNetwork(page, 'School');
  await first.click();
  await context.route('**/ActionReportReasonList', (route) => route.abort());
  await page.getByRole('button', { name: /^Report/ }).click();
  await expect(page.getByText("Part of this form hasn't loaded yet.")).toBeVisible();
  await context.unrouteAll();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByLabel('Reason')).toContainText('Advertises');
  await expect(page.getByLabel('Reason').locator('option:checked')).toHaveText('Unwanted messages');
  await page.getByLabel('Reason').selectOption('Advertises');
  await page.getByLabel('What happened?').fill('Sells pills');
  await page.getByRole('button', { name: 'Report' }).click();
  await expect(page.getByText("Thank you. We'll look into it.")).toBeVisible();
  const reported = server.inDatabase((database) => database.prepare('SELECT Reason, Description FROM MemberReport').all([]));
  expect(reported).toEqual([{ Reason: 'Advertises', Description: 'Sells pills' }]);
});

test('a search shows only matching members at once, even on a slow network or offline', async ({ page, context }) => {
  await startSignedIn(page);
  await openNetwork(page, 'School');
  await expect(rowOf(page, 'Logan Mitchell')).toBeVisible();
  await context.route('**/ActionSearchMembersWrapper', () => {});
  await page.getByRole('searchbox').fill('logan');
  await expect(page.getByRole('listitem')).toHaveText([/Logan Mitchell/]);
  await openNetwork(page, 'Close');
  await expect(rowOf(page, 'Logan Mitchell')).toBeVisible();
  await installApp(page);

  await context.setOffline(true);
  await page.reload();
  await expect(rowOf(page, 'Logan Mitchell')).toBeVisible();
  // The phone has the whole list, so nothing is missing.
  await expect(page.getByText("We couldn't load the rest.")).toBeHidden();
  await page.getByRole('searchbox').fill('farid');
  await expect(page.getByRole('listitem')).toHaveText([/Farid Haddad/]);
  await page.getByRole('searchbox').fill('zzz');
  await expect(page.getByText('No one by that name.')).toBeVisible();

  await openScreen(page, '/Gradum/CreateGroup');
  await page.getByRole('button', { name: 'Add members' }).click();
  const people = page.getByRole('dialog', { name: 'Add members' });
  await people.getByRole('searchbox').fill('farid');
  await people.getByRole('checkbox', { name: 'Select all' }).check();
  await people.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('region', { name: 'Members' }).getByRole('listitem')).toHaveText([/Farid/]);
});
