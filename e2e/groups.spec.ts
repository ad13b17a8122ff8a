import type { Page } from '@playwright/test';
import { holdAnswer } from './answers';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { searchFor } from './searchFor';
import { startSignedIn } from './startSignedIn';

const rowOf = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name });

async function openGroup(page: Page, name: string): Promise<void> {
  await openScreen(page, '/Gradum/Groups');
  await searchFor(page, name);
  await page.getByRole('main').getByRole('button', { name }).first().click();
  await page.waitForURL(/GroupDetails/);
}

test('members can create a group, join one by invitation or request, and leave it, and only its administrator can edit it', async ({ page, anotherPhone }) => {
  const [mira, farid] = [page, await anotherPhone({ email: 'farid.haddad@mail.example' })];
  await logIn(mira);

  // Special characters must stay the same, however often the group is edited.
  const name = 'Tom & Jerry\'s "<b>"';
  const about = 'Line one\nC:\\new &amp; 100%';
  await mira.getByRole('button', { name: 'Groups', exact: true }).click();
  await mira.getByRole('tab', { name: 'My Groups' }).click();
  await mira.getByRole('button', { name: 'New group' }).click();
  await mira.getByLabel('Name', { exact: true }).fill(name);
  await mira.getByLabel('What is it about?').fill(about);
  await mira.getByRole('button', { name: 'Add members' }).click();
  const chooser = mira.getByRole('dialog', { name: 'Add members' });
  await chooser.getByLabel('Select all').check();
  await chooser.getByLabel('Select all').uncheck();
  await searchFor(chooser, 'farid');
  await chooser.getByLabel('Farid Haddad').check();
  await chooser.getByRole('button', { name: 'Close' }).click();
  await mira.getByRole('button', { name: 'Add members' }).click();
  await expect(chooser.getByLabel('Farid Haddad')).toBeChecked();
  await chooser.getByRole('button', { name: 'Done' }).click();
  await mira.getByRole('button', { name: 'Remove Farid Haddad' }).click();
  await mira.getByRole('button', { name: 'Add members' }).click();
  await expect(chooser.getByLabel('Farid Haddad')).not.toBeChecked();
  await chooser.getByLabel('Farid Haddad').check();
  await chooser.getByRole('button', { name: 'Done' }).click();
  const choosing = mira.waitForEvent('filechooser');
  await mira.getByRole('button', { name: 'Choose a picture' }).click();
  await (await choosing).setFiles('readme.png');
  await mira.getByRole('dialog', { name: 'Group picture' }).getByRole('button', { name: 'Done' }).click();
  await expect(mira.getByText('Added Successfully')).toBeVisible();
  await mira.getByRole('button', { name: 'Create group' }).click();
  for (const _ of ['first', 'second']) {
    await expect(mira.getByRole('tab', { name: 'All Groups', selected: true })).toBeVisible();
    await mira.getByRole('main').getByRole('button', { name }).click();
    await mira.getByRole('button', { name: 'Edit' }).click();
    await expect(mira.getByLabel('Name', { exact: true })).toHaveValue(name);
    await expect(mira.getByLabel('What is it about?')).toHaveValue(about);
    await mira.getByRole('button', { name: 'Save' }).click();
    await expect(mira.getByText('Group updated successfully')).toBeVisible();
  }
  await mira.getByRole('main').getByRole('button', { name }).click();
  await expect(mira.getByRole('heading', { level: 1 })).toHaveText('Tom & Jerry\'s "...');
  await expect(mira.getByRole('heading', { name, level: 2 })).toBeVisible();
  await expect(mira.getByRole('region', { name: 'Members' }).getByText('Invited')).toBeVisible();

  await openScreen(farid, '/Gradum/Groups?VarActivetabs=2');
  await farid.getByRole('button', { name: `Accept ${name}` }).click();
  await expect(farid.getByText('No invitations.')).toBeVisible();
  await farid.getByRole('tab', { name: 'My Groups' }).click();
  await expect(rowOf(farid, name)).toContainText('2 Members');
  // Mira is looking at the group, and sees the new number without reloading.
  await expect(mira.getByText('2 Members', { exact: true })).toBeVisible();
  await expect(mira.getByRole('region', { name: 'Members' }).getByText('Invited')).toBeHidden();

  await farid.getByRole('tab', { name: 'All Groups' }).click();
  await farid.getByRole('button', { name: 'Join Class of 2016' }).click();
  await expect(rowOf(farid, 'Class of 2016')).toContainText('Pending');
  await expect(farid.getByText('Join Request sent successfully')).toBeVisible();

  await openGroup(mira, 'Class of 2016');
  await mira.getByRole('button', { name: 'Accept Farid Haddad' }).click();
  await expect(mira.getByRole('region', { name: 'Members' }).getByText('Farid')).toBeVisible();
  await expect(mira.getByText('28 Members')).toBeVisible();

  // Only the administrator can open this form, and the server accepts it only from them.
  await openGroup(farid, 'Class of 2016');
  await expect(farid.getByRole('region', { name: 'Members' }).getByText('Farid')).toBeVisible();
  await expect(farid.getByRole('button', { name: 'Edit' })).toBeHidden();
  const GroupID = Number(new URL(farid.url()).searchParams.get('GroupID'));
  await farid.evaluate((group) => history.replaceState({ ...history.state, usr: { ...history.state.usr, UpdateGroup: group } }, '', '/Gradum/CreateGroup'), {
    GroupID,
    GroupName: 'Mine now',
  });
  await farid.reload();
  await farid.getByRole('button', { name: 'Save' }).click();
  await expect(farid.getByText('Only the administrator of the group can do this.')).toBeVisible();

  await openScreen(farid, '/Gradum/Groups?VarActivetabs=1');
  await farid.getByRole('button', { name: 'Options for Class of 2016' }).click();
  await farid.getByRole('button', { name: 'Block the group' }).click();
  await farid.getByRole('dialog', { name: 'Block Class of 2016?' }).getByRole('button', { name: 'Cancel' }).click();
  await farid.getByRole('button', { name: 'Leave the group' }).click();
  await farid.getByRole('dialog', { name: 'Leave Class of 2016?' }).getByRole('button', { name: 'Leave' }).click();
  await expect(rowOf(farid, 'Class of 2016')).toBeHidden();

  await openGroup(mira, name);
  await mira.getByRole('button', { name: 'Edit' }).click();
  await mira.getByRole('button', { name: 'Remove Farid Haddad' }).click();
  await mira.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  await mira.getByRole('button', { name: 'Save' }).click();
  await expect(rowOf(mira, name)).toContainText('1 Member');
  await mira.getByRole('main').getByRole('button', { name }).click();
  await mira.getByRole('button', { name: 'Edit' }).click();
  await mira.getByRole('button', { name: 'Delete group' }).click();
  await mira.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await expect(mira.getByText('Group deleted successfully')).toBeVisible();
  await expect(rowOf(mira, 'Class of 2016')).toBeVisible();
  await expect(rowOf(mira, name)).toBeHidden();
});

test('the administrator can find and remove anyone in a group of hundreds', async ({ page }) => {
  await logIn(page, { email: 'carla.fuentes@mail.example' });
  await openGroup(page, 'Founders and makers');
  const faces = page.getByRole('region', { name: 'Members' }).getByRole('listitem');
  await expect(faces).toHaveCount(9);
  await faces.getByRole('button', { name: '+304' }).click();
  const members = page.getByRole('dialog', { name: 'Members' });
  await members.getByRole('searchbox').fill('simran singh');
  await expect(members.getByRole('listitem')).toHaveText([/Simran Singh/]);
  await members.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByRole('button', { name: 'View all 312' }).click();
  const everybody = page.getByRole('dialog', { name: 'Members' });
  await everybody.getByRole('searchbox').fill('singh');
  await everybody.getByRole('searchbox').press('Enter');
  await everybody.getByRole('button', { name: 'Remove Simran Singh' }).click();
  await page.getByRole('dialog', { name: 'Remove Simran Singh?' }).getByRole('button', { name: 'Remove', exact: true }).click();
  await expect(everybody.getByText('Simran Singh')).toHaveCount(0);
  await everybody.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(rowOf(page, 'Founders and makers')).toContainText('311 Members');
});

test("requests to join don't push down a page that the administrator is already using", async ({ page }) => {
  await startSignedIn(page);
  const answer = await holdAnswer(page, 'GetPendingRequestsForMyGroup');
  await openGroup(page, 'Class of 2016');
  const members = page.getByRole('region', { name: 'Members' });
  await expect(page.getByRole('button', { name: 'Edit' })).toBeVisible();
  await expect(page.getByRole('status', { name: 'Loading' })).toBeVisible();
  await expect(members).toBeHidden();
  await answer();
  await expect(members).toBeVisible();
  await expect(page.getByRole('region', { name: 'Waiting to join' })).toBeVisible();
});

test("what was decided offline isn't asked again", async ({ page, context }) => {
  await startSignedIn(page);
  await installApp(page);
  await openScreen(page, '/Gradum/Groups?VarActivetabs=1');
  await page.getByRole('button', { name: 'Options for Founders and makers' }).click();
  await page.getByRole('button', { name: 'Leave the group' }).click();
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Leave', exact: true }).click();
  await expect(page.getByText("We'll send this as soon as you're connected.")).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.getByRole('tab', { name: 'All Groups' }).click();
  await page.getByRole('main').getByRole('button', { name: 'The Lisbon table' }).first().click();
  await page.waitForURL(/GroupDetails/);
  await page.getByRole('button', { name: 'Join The Lisbon table' }).click();
  await expect(page.getByText('Pending', { exact: true })).toBeVisible();
});
