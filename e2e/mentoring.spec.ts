import type { Page } from '@playwright/test';
import { expect, test } from './gradum';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { sendMessage } from './sendMessage';
import { startSignedIn } from './startSignedIn';

const rowOf = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name });

test('a member asks a mentor for advice, they chat until the mentor ends it, and both see each step', async ({ page, anotherPhone }) => {
  const [mira, achara] = [page, await anotherPhone({ email: 'achara.boonmee@mail.example' })];
  await logIn(mira);

  await achara.getByRole('button', { name: 'Mentoring', exact: true }).click();
  await achara.getByRole('searchbox').fill('marine');
  await achara.getByRole('button', { name: 'Ask for mentorship, Mira Jansen' }).click();
  const sheet = achara.getByRole('dialog', { name: 'Mira Jansen' });
  await expect(sheet.getByRole('button', { name: 'Ask for mentorship' })).toBeDisabled();
  await sheet.getByLabel('Field work').check();
  await sheet.getByRole('button', { name: 'Ask for mentorship' }).click();
  await expect(rowOf(achara, 'Mira Jansen')).toContainText('Pending');

  await mira.getByRole('button', { name: 'Mentoring', exact: true }).click();
  await mira.getByRole('tab', { name: 'My mentees' }).click();
  await mira.getByRole('button', { name: 'May be later, Achara Boonmee' }).click();
  await expect(rowOf(mira, 'Achara Boonmee')).toContainText('set aside for later');
  await mira.getByRole('button', { name: 'Accept Achara Boonmee' }).click();
  await mira.getByRole('button', { name: 'Send Message to Achara Boonmee' }).click();
  await sendMessage(mira, `https://tides.example${'\n'.repeat(50)}Do you own rubber boots?`);

  await achara.getByRole('tab', { name: 'My mentors' }).click();
  await achara.getByRole('button', { name: 'Send Message to Mira Jansen' }).click();
  await expect(achara.getByText('Do you own rubber boots?')).toBeVisible();
  // This is what the keyboard leaves of a phone held sideways.
  const upright = achara.viewportSize()!;
  await achara.setViewportSize({ width: 844, height: 132 });
  await sendMessage(achara, 'Two pairs.');
  await achara.setViewportSize(upright);
  await expect(mira.getByText('Two pairs.')).toBeVisible();

  await achara.getByRole('textbox').pressSequentially('And');
  await mira.context().setOffline(true);
  await sendMessage(mira, 'It was a pleasure.');
  await mira.getByRole('button', { name: 'End conversation' }).click();
  await mira.getByRole('dialog').getByRole('button', { name: 'End', exact: true }).click();
  await expect(mira.getByText('This conversation has ended.')).toBeVisible();
  await mira.context().setOffline(false);
  await mira.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(rowOf(mira, 'Achara Boonmee')).toContainText('conversation ended');
  await expect(achara.getByText('This conversation has ended.')).toBeVisible();
  // The focus has moved on from the text field, which is gone.
  await expect(achara.getByRole('main').locator(':focus')).toBeAttached();
  await expect(achara.getByText('It was a pleasure.')).toBeInViewport();
  await achara.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(rowOf(achara, 'Mira Jansen')).toContainText('conversation ended');

  await achara.getByRole('button', { name: 'Options for Mira Jansen' }).click();
  await achara.getByRole('button', { name: 'Remove Mira' }).click();
  await expect(rowOf(achara, 'Mira Jansen')).toBeHidden();
  await achara.getByRole('tab', { name: 'All mentors' }).click();
  await expect(achara.getByRole('button', { name: 'Ask for mentorship, Mira Jansen' })).toBeVisible();
});

test('what a mentor has written offline arrives before the end, and an end that comes too late never ends the next mentorship', async ({
  page,
  context,
  anotherPhone,
  server,
}) => {
  const setState = (state: string) =>
    server.inDatabase((database) => {
      const idOf = (name: string) => `(SELECT ID FROM Member WHERE UserName LIKE '${name}%')`;
      database.exec(`INSERT INTO Mentorship (MentorID, MenteeID, State) VALUES (${idOf('mira')}, ${idOf('achara')}, '${state}')
        ON CONFLICT DO UPDATE SET State = excluded.State`);
    });
  setState('accepted');
  const achara = await anotherPhone({ email: 'achara.boonmee@mail.example' });
  await startSignedIn(page);
  await page.getByRole('button', { name: 'Mentoring', exact: true }).click();
  await page.getByRole('tab', { name: 'My mentees' }).click();
  const end = async () => {
    await page.getByRole('button', { name: 'End conversation' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'End', exact: true }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
  };

  await page.getByRole('button', { name: 'Send Message to Achara Boonmee' }).click();
  await expect(page.getByRole('textbox', { name: 'Type Something here' })).toBeVisible();
  await context.setOffline(true);
  await sendMessage(page, 'Too late');
  await end();
  setState('ended');
  const endArrived = page.waitForResponse(/EndMentorChat$/);
  await context.setOffline(false);
  await expect(page.getByText('This conversation has ended.')).toHaveCount(2);
  await endArrived;
  await openScreen(page, '/Gradum/Chat?ActiveTabValue=True');
  await expect(page.getByRole('button', { name: /Achara Boonmee.*Not sent: Too late/ })).toBeVisible();
  await page.goBack();
  setState('accepted');
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await expect(page.getByText('Too late')).toBeHidden();
  await sendMessage(page, 'Welcome back');
  await expect(page.getByText('Not sent yet')).toBeHidden();

  await context.setOffline(true);
  await sendMessage(page, 'Farewell');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'Options for Achara Boonmee' }).click();
  await page.getByRole('button', { name: 'Remove Achara' }).click();
  await context.setOffline(false);
  await openScreen(achara, '/Gradum/Chat?ActiveTabValue=true');
  await achara.getByRole('button', { name: /Mira Jansen/ }).click();
  await expect(achara.getByText('This conversation has ended.')).toBeVisible();
  await expect(achara.getByText(/^(You: |Mira: )?(Too late|Welcome back|Farewell)/)).toHaveText([/Welcome back/, /Farewell/]);
});
