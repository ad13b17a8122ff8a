import type { Page } from '@playwright/test';
import { holdRequests, loseAnswer } from './answers';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { searchFor } from './searchFor';
import { sendMessage } from './sendMessage';
import { startSignedIn } from './startSignedIn';

const messages = (page: Page) => page.getByRole('list', { name: 'Messages' }).getByRole('listitem');

async function openChat(page: Page, name: string): Promise<void> {
  await openScreen(page, '/Gradum/Chat');
  await page.getByRole('button', { name }).click();
}

/** Starts a chat with somebody from the same school whom the member hasn't written to yet. */
async function beginChat(page: Page, name: string): Promise<void> {
  await openScreen(page, '/Gradum/NetworkType?varActiveTab=0');
  await searchFor(page, name);
  await page.getByRole('button', { name: `Options for ${name}` }).click();
  await page.getByRole('button', { name: 'Send Message' }).click();
  // The sheet with the options has the same title, at level 2.
  await expect(page.getByRole('heading', { name, level: 1 })).toBeVisible();
}

/** Checks that the texts are the last messages, in this order, and that none is repeated. */
async function expectAtEnd(page: Page, ...texts: string[]): Promise<void> {
  await expect(async () => {
    const shown = await messages(page).allInnerTexts();
    expect(shown.slice(-texts.length).map((text, place) => text.includes(texts[place]!))).toEqual(texts.map(() => true));
    for (const text of texts) expect(shown.filter((one) => one.includes(text))).toHaveLength(1);
  }).toPass({ timeout: 30_000 });
  await expect(messages(page).last()).toBeInViewport();
}

test('chat messages arrive once and in order, even if the network or the server fails', async ({ page, server, anotherPhone }) => {
  test.slow();
  const [mira, farid] = [page, await anotherPhone({ email: 'farid.haddad@mail.example' })];
  await logIn(mira);
  await openChat(mira, 'Farid Haddad');
  await openChat(farid, 'Mira Jansen');

  await sendMessage(mira, 'Is the boat afloat?');
  await expectAtEnd(farid, 'Is the boat afloat?');
  await sendMessage(farid, 'Mostly.');
  await expectAtEnd(mira, 'Is the boat afloat?', 'Mostly.');

  await mira.context().setOffline(true);
  await sendMessage(mira, 'Which part is not?');
  await sendMessage(mira, 'Farid?');
  await expect(mira.getByRole('button', { name: 'Try again' }).first()).toBeVisible();
  await mira.context().setOffline(false);
  await expectAtEnd(farid, 'Mostly.', 'Which part is not?', 'Farid?');

  await loseAnswer(farid, 'SendMessage');
  await sendMessage(farid, 'The anchor.');
  await expectAtEnd(mira, 'Farid?', 'The anchor.');

  await installApp(farid);
  await server.kill();
  await sendMessage(farid, 'It is meant to do that.');
  // The answer to the message before it was lost, so that one may say the same.
  await expect(messages(farid).filter({ hasText: 'It is meant to do that.' })).toContainText('Not sent yet.');
  await farid.reload();
  await expect(farid.getByRole('list', { name: 'Messages' }).getByText('It is meant to do that.')).toBeVisible();
  await farid.getByRole('button', { name: 'Try again' }).first().click();
  await expect(farid.getByText('Not sent yet.').first()).toBeVisible();
  // It is sent automatically once the server is back.
  await server.start();
  await expectAtEnd(mira, 'The anchor.', 'It is meant to do that.');
  await expectAtEnd(farid, 'Farid?', 'The anchor.', 'It is meant to do that.');
  await expect(farid.getByText('Not sent yet.')).toBeHidden();
});

test('messages written offline are sent after a restart, and the list of chats marks them as not sent yet', async ({ page, anotherPhone }) => {
  const carla = await anotherPhone({ email: 'carla.fuentes@mail.example' });
  await logIn(page, { email: 'farid.haddad@mail.example' });
  await beginChat(page, 'Carla Fuentes');
  await installApp(page);
  await page.context().setOffline(true);
  await sendMessage(page, 'One more thing:');
  await sendMessage(page, 'the seahorses are awake.');
  await expect(page.getByText('Not sent yet.')).toHaveCount(2);
  await page.goto('/Gradum/Chat');
  await expect(page.getByRole('button', { name: /Carla Fuentes.*Not sent yet: the seahorses are awake\./ })).toBeVisible();

  await page.goto('/Gradum/Home');
  await expect(page.getByText('Hello, ')).toBeVisible();
  await page.context().setOffline(false);
  await openChat(carla, 'Farid Haddad');
  await expectAtEnd(carla, 'One more thing:', 'the seahorses are awake.');

  // The conversation hasn't been loaded since, because that would mark Carla's messages as read.
  await openScreen(page, '/Gradum/Chat');
  await expect(page.getByRole('button', { name: /Carla Fuentes.*You: the seahorses are awake\./ })).toBeVisible();
  await page.context().setOffline(true);
  await page.goto('/Gradum/Chat');
  await page.getByRole('button', { name: 'Carla Fuentes' }).click();
  await expectAtEnd(page, 'One more thing:', 'the seahorses are awake.');
  await sendMessage(carla, 'Both of them?');
  await page.context().setOffline(false);
  await expectAtEnd(page, 'One more thing:', 'the seahorses are awake.', 'Both of them?');

  // Neither the next message nor the list of chats may wait for these answers, which never come.
  await page.route(/Action(GetChatMessage|GetMyAllChats)$/, () => {});
  await sendMessage(page, 'Both.');
  await sendMessage(page, 'Come and see!');
  await expectAtEnd(carla, 'Both of them?', 'Both.', 'Come and see!');
  await expect(page.getByLabel('Not sent yet')).toHaveCount(0);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('button', { name: /Carla Fuentes.*You: Come and see!/ })).toBeVisible();
});

test('messages, deletions and the end of a mentorship never wait for the list of chats, which shows them at once', async ({ page }) => {
  await startSignedIn(page);
  await openChat(page, 'Farid Haddad');
  await expect(messages(page).last()).toBeVisible();
  // The list never loads, not even after a restart.
  await page.route('**/ActionGetMyAllChats', () => {});
  await page.reload();
  await sendMessage(page, 'Is that the tide?');
  await sendMessage(page, 'It is.');
  await expectAtEnd(page, 'Is that the tide?', 'It is.');
  await expect(page.getByLabel('Not sent yet')).toHaveCount(0);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: /Farid Haddad.*You: It is\./ }).click();
  await page.getByRole('button', { name: 'Options' }).click();
  await page.getByRole('button', { name: 'Delete conversation' }).click();
  await expect(page.getByText('Deleted Successfully')).toBeVisible();
  await expect(page.getByRole('button', { name: /Signe Virtanen/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /Farid Haddad/ })).toBeHidden();

  await page.getByRole('tab', { name: 'My Mentees' }).click();
  await page.getByRole('button', { name: /Faith Njoroge/ }).click();
  await page.getByRole('button', { name: 'End conversation' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'End', exact: true }).click();
  await expect(page.getByText("You've ended the conversation.")).toBeVisible();
  await expect(page.getByRole('button', { name: /Faith Njoroge.*This conversation has ended\./ })).toBeVisible();
});

test('messages to a mentee arrive in order, even if the first was written before the phone knew whose conversation it is', async ({ page, server }) => {
  const letThrough = await holdRequests(page, '**/ActionGetMyAllChats');
  await logIn(page);
  const ofFaith = "SELECT ConversationID AS ID FROM Correspondent JOIN Member ON Member.ID = OtherID WHERE FName = 'Faith' AND LName = 'Njoroge'";
  const { ID } = server.inDatabase((database) => database.prepare(ofFaith).get([])) as { ID: number };
  await openScreen(page, `/Gradum/ChatWithUser?ChatID=${ID}`);
  await page.route('**/ActionSendMessage', (route) => route.abort());
  await sendMessage(page, 'First things first.');
  await expect(page.getByText('Not sent yet.')).toBeVisible();
  letThrough();
  await expect(page.getByRole('heading', { name: 'Faith Njoroge' })).toBeVisible();
  await page.unroute('**/ActionSendMessage');
  await sendMessage(page, 'And now the rest.');
  await expect(page.getByText('Not sent yet.')).toBeHidden();
  await page.reload();
  await expectAtEnd(page, 'First things first.', 'And now the rest.');
});

test('a conversation with a member who is no longer available can be deleted, even if it has an unsent message', async ({ page, server }) => {
  await logIn(page, { email: 'daniel.novak@mail.example' });
  await beginChat(page, 'Carla Fuentes');
  server.inDatabase((database) => database.exec("UPDATE Member SET IsBlocked = 1 WHERE UserName = 'carla.fuentes@mail.example'"));
  await sendMessage(page, 'Anybody?');
  await expect(messages(page).getByText('This member is no longer available.')).toBeVisible();
  await openScreen(page, '/Gradum/Chat');
  await page.getByRole('button', { name: /Carla Fuentes.*Not sent: Anybody\?/ }).click();
  await page.getByRole('button', { name: 'Options' }).click();
  await page.getByRole('button', { name: 'Delete conversation' }).click();
  await expect(page.getByText('Deleted Successfully')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Chats' })).toBeVisible();
  await expect(page.getByRole('button', { name: /Carla Fuentes/ })).toBeHidden();
});

test("a link to a conversation can't show it under another member's name", async ({ page }) => {
  await startSignedIn(page);
  await openChat(page, 'Farid Haddad');
  await expect(page.getByRole('heading', { name: 'Farid Haddad' })).toBeVisible();
  await expect(page).toHaveURL(/\/ChatWithUser\?ChatID=\d+$/);
  expect(await page.evaluate(() => JSON.stringify(history.state))).not.toContain('Farid');
  await page.goto(`${page.url()}&Username=Amara+Osei&schoolname=Northbrook`);
  await expect(page.getByRole('heading', { name: 'Farid Haddad' })).toBeVisible();
  await expect(page.getByText('Amara Osei')).toHaveCount(0);
});

test('conversations with mentees, mentors and other members are on separate tabs', async ({ page, server }) => {
  server.inDatabase((database) =>
    database.exec(
      "UPDATE Mentorship SET MentorID = MenteeID, MenteeID = MentorID WHERE MenteeID = (SELECT ID FROM Member WHERE LName = 'Ziegler' AND FName = 'Tobias')",
    ),
  );
  await startSignedIn(page);
  await openScreen(page, '/Gradum/Chat');
  for (const [tab, name] of [
    ['My Mentees', 'Faith Njoroge'],
    ['My Mentors', 'Tobias Ziegler'],
    ['My Networks', 'Farid Haddad'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    // At first, the list may be the one that the phone has stored.
    await expect(page.getByRole('button', { name: /Njoroge|Ziegler|Haddad/ })).toHaveText([new RegExp(name)]);
  }
  // Phone keyboards add a space after a suggestion.
  await page.getByRole('searchbox').fill('haddad ');
  await expect(page.getByRole('button', { name: /Farid Haddad/ })).toBeVisible();
});

test("the text that a member is reading doesn't move when older or new messages are added", async ({ page, anotherPhone }) => {
  await startSignedIn(page);
  await openChat(page, 'Farid Haddad');
  await expect(page.getByText('Carla likes biscuits.')).toBeInViewport();
  const oldest = messages(page).first();
  await oldest.scrollIntoViewIfNeeded();
  const text = page.getByText(await oldest.locator('p').innerText());
  const before = await text.boundingBox();
  await page.getByRole('button', { name: 'View more' }).click();
  await expect(page.getByText('Mira! They say you know about fish.')).toBeAttached();
  await expect(page.getByRole('button', { name: 'View more' })).toBeHidden();
  expect((await text.boundingBox())!.y).toBeCloseTo(before!.y, -1);

  const farid = await anotherPhone({ email: 'farid.haddad@mail.example' });
  await openChat(farid, 'Mira Jansen');
  await sendMessage(farid, 'Are you still reading?');
  await expect(page.getByText('Are you still reading?')).toBeAttached();
  expect((await text.boundingBox())!.y).toBeCloseTo(before!.y, -1);
});

test('a message stays unread while the app is in the background, even if the phone goes online again and sends another', async ({ page, anotherPhone }) => {
  const farid = await anotherPhone({ email: 'farid.haddad@mail.example' });
  await startSignedIn(page);
  await openChat(page, 'Farid Haddad');
  await openChat(farid, 'Mira Jansen');
  await expect(messages(page).last()).toBeVisible();
  const become = (state: 'hidden' | 'visible') =>
    page.evaluate((state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }, state);
  await page.context().setOffline(true);
  await sendMessage(page, 'Are you awake?');
  await expect(page.getByText('Not sent yet.')).toBeVisible();
  await become('hidden');
  await sendMessage(farid, 'Look outside!');
  await expect(farid.getByLabel('Not sent yet')).toHaveCount(0);
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await page.context().setOffline(false);
  await expect(page.getByText('Not sent yet.')).toBeHidden();
  // A second after a late message, the app refreshes everything.
  await page.waitForTimeout(2000);
  expect(asked.filter((url) => url.endsWith('GetChatMessage'))).toEqual([]);
  await become('visible');
  await expect(messages(page).filter({ hasText: 'Look outside!' })).toBeVisible();
});

test('messages of two members stay apart, even if their phones have given them the same draft id', async ({ page, server }) => {
  server.inDatabase((database) =>
    database.exec(`
      INSERT INTO Message (ConversationID, SenderID, DraftID, Content)
      SELECT ConversationID, MemberID, ConversationID, 'Love, ' || FName FROM Correspondent JOIN Member ON ID = MemberID`),
  );
  await startSignedIn(page);
  await openChat(page, 'Farid Haddad');
  const signed = messages(page).filter({ hasText: 'Love, ' });
  await expect(signed).toHaveCount(2);
  await page.getByRole('button', { name: 'View more' }).click();
  await expect(page.getByText('Mira! They say you know about fish.')).toBeAttached();
  await expect(signed).toHaveCount(2);
});

test('a new conversation is marked as unread until it is opened, and once deleted, returns without its old messages', async ({ page, anotherPhone }) => {
  const carla = await anotherPhone({ email: 'carla.fuentes@mail.example' });
  await logIn(page, { email: 'daniel.novak@mail.example' });
  // Neither the next message nor the list of chats may wait for these answers, which never come.
  await page.route('**/ActionGetChatMessage', () => {});
  await beginChat(page, 'Carla Fuentes');
  await page.route('**/ActionGetMyAllChats', () => {});
  await sendMessage(page, 'Hello!');
  await sendMessage(page, 'Did the keel pass physics?');

  await expect(carla.getByLabel('Notifications, 1 unread')).toBeVisible();
  await carla.getByRole('button', { name: 'Menu' }).click();
  await carla.getByRole('button', { name: 'Chats 1 unread' }).click();
  const row = carla.getByRole('button', { name: /Daniel Novak.*Did the keel pass physics\?.*2 unread/ });
  await row.click();
  await expect(messages(carla)).toHaveCount(2);
  const secondPhone = await anotherPhone({ email: 'carla.fuentes@mail.example' });
  await openChat(secondPhone, 'Daniel Novak');
  await expect(messages(secondPhone)).toHaveCount(2);
  // The phone shows this before the server has confirmed it.
  await carla.context().setOffline(true);
  await carla.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(carla.getByRole('button', { name: /Daniel Novak/ })).not.toContainText('unread');
  await carla.getByRole('button', { name: /Daniel Novak/ }).click();
  await sendMessage(carla, 'The keel is my business.');
  await expect(carla.getByText('Not sent yet.')).toBeVisible();
  await carla.getByRole('button', { name: 'Options' }).click();
  await carla.getByRole('button', { name: 'Delete conversation' }).click();
  await expect(carla.getByText("We'll send this as soon as you're connected.")).toBeVisible();
  await expect(carla.getByRole('button', { name: /Mira Jansen/ })).toBeVisible();
  await expect(carla.getByRole('button', { name: /Daniel Novak/ })).toBeHidden();
  const deleted = carla.waitForResponse(/DeleteChatMsg$/);
  await carla.context().setOffline(false);
  await deleted;

  await page.unroute('**/ActionGetChatMessage');
  await openScreen(page, '/Gradum/Chat');
  await page.getByRole('button', { name: /Carla Fuentes.*You: Did the keel pass physics\?/ }).click();
  await sendMessage(page, 'And chemistry?');
  await carla.getByRole('button', { name: /Daniel Novak/ }).click();
  await expect(messages(carla)).toHaveCount(1);
  await expect(messages(secondPhone)).toHaveText([/And chemistry\?/]);
  // The message that was still on the phone has been deleted too.
  await expect(messages(page)).toHaveText([/Hello!/, /Did the keel pass physics\?/, /And chemistry\?/]);
});
