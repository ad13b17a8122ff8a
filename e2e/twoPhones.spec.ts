import { expect, test } from './gradum';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { searchFor } from './searchFor';
import { startSignedIn } from './startSignedIn';
import { switchOff } from './switchOff';

test("two phones that edit the same settings or profile keep each other's changes", async ({ page, anotherPhone }) => {
  const email = 'amara.osei@mail.example';
  await logIn(page, { email });
  const other = await anotherPhone({ email });

  const choices = { 'Mobile number': page, 'Job title': other };
  for (const phone of [page, other]) {
    await openScreen(phone, '/Gradum/Settings');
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
    await openScreen(phone, '/Gradum/ProfileEdit?In1=1');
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

test('a double tap on "Accept" accepts only one request, and its row shows the result before it disappears', async ({ page, server }) => {
  server.inDatabase((database) => {
    database.exec(`
      INSERT INTO Mentorship (MentorID, MenteeID, State, Expertises)
      SELECT Mira.ID, Member.ID, 'asked', 'First job' FROM Member, Member AS Mira
      WHERE Mira.UserName = 'mira@gradum.example' AND Member.FName IN ('Daniel', 'Amara') AND Member.LName IN ('Novak', 'Osei')`);
  });
  await startSignedIn(page);
  for (const [address, said] of [
    ['/Gradum/NetworkType?varActiveTab=2', /^You and .* are connected$/],
    ['/Gradum/MentorAbove19?VarActivetabs=1', /^You're now .*'s mentor$/],
  ] as const) {
    await openScreen(page, address);
    const accept = page.getByRole('button', { name: /^Accept / });
    await expect(accept.nth(2)).toBeVisible();
    const waiting = await accept.evaluateAll((buttons) => buttons.map((button) => button.ariaLabel));
    // For a moment after a screen has opened, taps are ignored.
    await accept.first().click({ trial: true });
    const { x, y } = (await accept.first().boundingBox())!;
    for (const _ of ['first', 'second']) {
      await page.touchscreen.tap(x + 20, y + 20);
      await page.waitForTimeout(250);
    }
    await expect(page.getByText(said)).toBeVisible();
    await expect(page.getByText(said)).toBeHidden();
    expect(await accept.evaluateAll((buttons) => buttons.map((button) => button.ariaLabel))).toEqual(waiting.slice(1));
  }
});

test("cancelling or declining an accepted request doesn't end the connection, and says that there is one", async ({ page, server, anotherPhone }) => {
  const [amara, email] = [page, 'farid.haddad@mail.example'];
  server.inDatabase((database) => {
    const both = "SELECT ID FROM Member WHERE UserName IN ('amara.osei@mail.example', 'farid.haddad@mail.example')";
    database.exec(`DELETE FROM Relation WHERE MemberID IN (${both}) AND OtherID IN (${both})`);
  });
  await logIn(amara, { email: 'amara.osei@mail.example' });
  const farid = await anotherPhone({ email });
  const late = await anotherPhone({ email });

  await openScreen(amara, '/Gradum/WiderNetworks?varActiveTab=0');
  await searchFor(amara, 'farid');
  await amara.getByRole('button', { name: 'Connect with Farid Haddad' }).click();
  await expect(amara.getByText('Pending', { exact: true }).first()).toBeVisible();
  await amara.getByRole('tab', { name: 'Pending' }).click();
  const cancel = amara.getByRole('button', { name: 'Cancel the request to Farid Haddad' });
  await expect(cancel).toBeVisible();
  for (const phone of [farid, late]) {
    await openScreen(phone, '/Gradum/NetworkType?varActiveTab=2');
    await expect(phone.getByRole('button', { name: 'Decline Amara Osei' })).toBeVisible();
  }
  // Stops the lists from updating by themselves before these taps.
  for (const phone of [amara, late]) await phone.route(/Get(Pending|My)FriendRequest$/, () => {});
  const accepted = farid.waitForResponse(/AcceptFriendRequest$/);
  await farid.getByRole('button', { name: 'Accept Amara Osei' }).click();
  await expect(farid.getByText('You and Amara are connected')).toBeVisible();
  await accepted;

  await cancel.click();
  await expect(amara.getByText('You and Farid Haddad are connected.')).toBeVisible();
  await late.getByRole('button', { name: 'Decline Amara Osei' }).click();
  await expect(late.getByText('You and Amara Osei are connected.')).toBeVisible();
  await amara.unrouteAll();
  await expect(cancel).toBeHidden();
  await farid.getByRole('tab', { name: 'Close Network' }).click();
  await expect(farid.getByRole('button', { name: 'Options for Amara Osei' })).toBeVisible();
});
