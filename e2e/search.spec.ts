import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn, openFromMenu } from './logIn';
import { openScreen } from './openScreen';
import { searchFor } from './searchFor';
import { startSignedIn } from './startSignedIn';

test('a member can find a school friend and ask to connect; the results show the request, and the profile is available offline', async ({ page, context }) => {
  await startSignedIn(page);
  await openFromMenu(page, 'Search');
  const field = page.getByRole('searchbox');
  await expect(field).toBeFocused();

  // The answer to the first letters arrives after the one to the whole name.
  let answerLate = () => {};
  const isLate = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  await context.route('**/ActionSearchMembersWrapper', async (route) => {
    if (route.request().postData()?.includes('"sam"')) await isLate;
    await route.continue();
  });
  const asked = page.waitForRequest((request) => !!request.postData()?.includes('"sam"'));
  await field.fill('sam');
  await asked;
  await field.fill('elena o');
  const found = page.getByRole('listitem');
  await expect(found).toHaveText([/Elena Ortega/]);
  const late = page.waitForResponse((response) => !!response.request().postData()?.includes('"sam"'));
  answerLate();
  await late;
  await expect(found).toHaveText([/Elena Ortega/]);

  await found.getByRole('button', { name: /^Elena Ortega/ }).click();
  await expect(page.getByRole('heading', { name: 'Elena Ortega' })).toBeVisible();
  await expect(page.getByRole('region', { name: 'Education' })).toContainText('Rosehill');
  await page.getByRole('button', { name: 'Connect with Elena Ortega' }).click();
  await expect(page.getByText('Request sent successfully')).toBeVisible();
  await expect(page.getByRole('main')).toContainText('Pending');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(found).toHaveText([/Elena Ortega.*Pending/]);
  await found.getByRole('button', { name: /^Elena Ortega/ }).click();
  await expect(page.getByRole('region', { name: 'Education' })).toContainText('Rosehill');
  await installApp(page);

  await context.setOffline(true);
  await page.reload();
  await expect(page.getByRole('main')).toContainText('Pending');
  await expect(page.getByRole('region', { name: 'Education' })).toContainText('Rosehill');
});

test('a search says where it looks, and can be extended to everyone if it finds no one there', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Search');
  for (const [filter, place] of [
    ['Batch', 'the class of 2016'],
    ['Location', 'the United Kingdom'],
  ] as const) {
    await page.getByRole('tab', { name: filter }).click();
    await expect(page.getByRole('searchbox', { name: `Search ${place}` })).toBeVisible();
  }
  await page.getByRole('tab', { name: 'School' }).click();
  await page.getByRole('searchbox', { name: 'Search your school' }).fill('samuel reid');
  await expect(page.getByText('No one by that name at your school.')).toBeVisible();
  await page.getByRole('button', { name: 'Search everyone' }).click();
  await expect(page.getByRole('listitem')).toHaveText([/Samuel Reid/]);
});

test('lists offer to accept a request, and a profile offers only what is possible with its member', async ({ page, server }) => {
  server.inDatabase((database) => {
    const idOf = (name: string) => `(SELECT ID FROM Member WHERE UserName = '${name}@mail.example')`;
    const [grace, samuel] = [idOf('grace.marsh'), idOf('samuel.reid')];
    database.exec(`INSERT OR REPLACE INTO Relation (MemberID, OtherID, State) VALUES (${grace}, ${samuel}, 'was asked'), (${samuel}, ${grace}, 'asked')`);
  });
  await logIn(page, { email: 'grace.marsh@mail.example' });
  const accept = page.getByRole('button', { name: 'Accept Samuel Reid' });
  await openScreen(page, '/Gradum/WiderNetworks?varActiveTab=0');
  await searchFor(page, 'samuel reid');
  await expect(accept).toBeVisible();
  await openScreen(page, '/Gradum/Search');
  await searchFor(page, 'samuel reid');
  await accept.click();
  await expect(page.getByText('You and Samuel are connected.')).toBeVisible();
  await page.getByRole('button', { name: /^Samuel Reid/ }).click();
  await expect(page.getByRole('button', { name: 'Message', exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Options for Samuel Reid' }).click();
  await expect(page.getByRole('button', { name: 'Remove from close Network' })).toBeVisible();
  await page.getByRole('button', { name: 'Block Samuel' }).click();
  await page.getByRole('dialog', { name: 'Block Samuel?' }).getByRole('button', { name: 'Block' }).click();
  await expect(page.getByText('No one by that name.')).toBeVisible();

  // She is under twenty, so there is no button to write to her.
  await searchFor(page, 'achara boonmee');
  await page.getByRole('button', { name: /^Achara Boonmee/ }).click();
  await expect(page.getByRole('button', { name: 'Options for Achara Boonmee' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Message', exact: true })).toBeHidden();
});
