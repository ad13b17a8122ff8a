/*
 * Plays a whole evening with two members, Ada and Farid, in one long test: they meet, chat, share
 * a group, an event and mentoring, and finally part. What one does on a phone is then looked for
 * on the other's, without reloading either. The steps build on each other, both through what the
 * server has stored and through the screen on which each phone was left. At the end, the phones
 * used all evening are compared with newly logged-in ones, which shows whether they have missed a
 * change.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './gradum';
import { logOut, openFromMenu, sendLogIn } from './logIn';
import { findInMail } from './mail';
import { fillRegistration } from './register';
import { sendMessage } from './sendMessage';
import { switchOff } from './switchOff';

/**
 * A string has to be the whole name, so "Report" doesn't press "Report Ada". A regular expression
 * may match a part, which suits names that contain a count or a message.
 */
const tap = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .first()
    .click();
/**
 * Looks only at the main part of the screen, so that rows in a dialog outside it don't count.
 */
const rowOf = (page: Page, text: string) => page.getByRole('main').getByRole('listitem').filter({ hasText: text });

/** Waits for the heading, because the previous screen may have rows and buttons with the same names. */
async function openTab(page: Page, name: string): Promise<void> {
  await page.getByRole('navigation', { name: 'Main' }).getByRole('button', { name, exact: true }).click();
  await expect(page.getByRole('heading', { name, level: 1 })).toBeVisible();
}

/** Waits for a notification and opens it. */
async function follow(page: Page, notification: RegExp): Promise<void> {
  // The count in the button's name shows that the news has arrived, so the list isn't opened too
  // early. Among its rows only an unread one is accepted, because an older one may have the same
  // words.
  await expect(page.getByRole('button', { name: /^Notifications, \d+ unread/ })).toBeVisible();
  await tap(page, /^Notifications/);
  await page.getByRole('button', { name: notification }).filter({ hasText: 'unread' }).click();
}

/** Goes back to a main screen. Only these have the menu. */
async function goToMenu(page: Page): Promise<void> {
  const menu = page.getByRole('button', { name: 'Menu' });
  // Presses "Back" as often as needed. From a screen two levels deep, the first attempt fails
  // because the menu isn't there yet, and the second goes back once more. The short limits leave
  // time for further attempts within the minute.
  await expect(async () => {
    if (!(await menu.isVisible())) await page.getByRole('button', { name: 'Back', exact: true }).click({ timeout: 2000 });
    await expect(menu).toBeVisible({ timeout: 2000 });
  }).toPass({ timeout: 60_000 });
}

const asFarid = { email: 'farid.haddad@mail.example' };
const asCarla = { email: 'carla.fuentes@mail.example' };

/** The texts at the top of the screen, without times such as "5 min ago", which change by themselves. */
async function textsOn(page: Page): Promise<string[]> {
  const texts = await page.getByRole('banner').or(page.getByRole('main')).allInnerTexts();
  const lines = texts.flatMap((text) => text.split('\n'));
  // A line such as "Ada, 5 min ago" is dropped as a whole. The first 25 of the others are enough
  // to compare the counts and the newest rows.
  return lines.filter((line) => line && !/\d (min|h) ago/.test(line)).slice(0, 25);
}

/** How to open the screens that show counts. */
const ways: Record<string, (page: Page, name: string) => Promise<void>> = {
  ...Object.fromEntries(['Home', 'Network', 'Feed', 'Groups', 'Events'].map((name) => [name, openTab])),
  Chats: openFromMenu,
  'My profile': openFromMenu,
};

test('two members who use the app together for an evening see what the other does, on all their phones and without a reload', async ({
  page: ada,
  server,
  anotherPhone,
}) => {
  // Ten minutes for everything, because the steps can't be split into tests of their own.
  test.setTimeout(600_000);
  // Farid is logged in on two phones, so that his own actions have to reach his other phone as
  // well.
  const [farid, tablet] = [await anotherPhone(asFarid), await anotherPhone(asFarid)];

  await test.step('Ada registers', async () => {
    const email = 'ada.okafor@example.org';
    await fillRegistration(ada, email);
    await tap(ada, 'Create account');
    await tap(ada, 'OK');
    // The password in the mail stands on a line of its own and consists of four words with
    // hyphens, like "one-two-three-four".
    const password = await findInMail(server, email, /^\w+(-\w+){3}$/m);
    await tap(ada, 'Log in');
    await sendLogIn(ada, { email, password });
    // The password from the mail serves for the first login only. The app then asks for a new one
    // before it shows the home screen.
    await ada.getByLabel('New password').fill('lights over the harbour');
    await ada.getByLabel('Repeat password').fill('lights over the harbour');
    await tap(ada, 'Save and log in');
    await expect(ada.getByText('Hello, Ada')).toBeVisible();
  });

  await test.step('Ada and Farid connect', async () => {
    await openFromMenu(ada, 'Search');
    await ada.getByRole('searchbox').fill('farid h');
    await tap(ada, 'Connect with Farid Haddad');
    // Farid has done nothing since he logged in, so the request has to reach his open page by
    // itself.
    await follow(farid, /^Ada Okafor would like to connect/);
    await tap(farid, 'Accept Ada Okafor');
    await tap(ada, 'Back');
    await follow(ada, /^Farid Haddad has accepted your request/);
  });

  await test.step('they chat while the server restarts and a phone goes offline', async () => {
    await tap(ada, 'Message');
    await sendMessage(ada, 'Is there a ferry tonight?');
    await goToMenu(farid);
    await follow(farid, /^Ada Okafor sent you a message/);
    await expect(farid.getByText('Is there a ferry tonight?')).toBeVisible();
    // Farid writes while there is no server. His phone has to keep the message and send it after
    // the restart, and Ada's has to find its connection again, since nobody touches either in
    // between.
    await server.kill();
    await sendMessage(farid, 'At nine.');
    await server.start();
    await expect(ada.getByText('At nine.')).toBeVisible();

    await tablet.context().setOffline(true);
    await sendMessage(ada, 'From which pier?');
    // Makes sure that the message was delivered while the tablet was still offline. Otherwise the
    // tablet might get it in the usual way, and the test wouldn't show that it catches up.
    await expect(farid.getByText('From which pier?')).toBeVisible();
    await tablet.context().setOffline(false);
    await openFromMenu(tablet, 'Chats');
    await tablet.getByRole('button', { name: /^Ada Okafor/ }).click();
    // Looks in the list of messages, so that the same text elsewhere, such as in a preview of the
    // chat, isn't enough.
    await expect(tablet.getByRole('list', { name: 'Messages' }).getByText('From which pier?')).toBeVisible();
    await tablet.context().setOffline(true);
    // Written without a connection, so it can leave the tablet only after the next line. It then
    // has to reach Ada and also Farid's other phone.
    await sendMessage(tablet, 'From the old one.');
    await tablet.context().setOffline(false);
    for (const phone of [ada, farid]) await expect(phone.getByText('From the old one.')).toBeVisible();
  });

  await test.step('Ada creates a group, and they post and comment in it', async () => {
    await goToMenu(ada);
    await openTab(ada, 'Groups');
    await tap(ada, 'New group');
    await ada.getByLabel('Name', { exact: true }).fill('The nine o’clock ferry');
    await ada.getByLabel('What is it about?').fill('Who is on board?');
    await tap(ada, 'Add members');
    await ada.getByLabel('Farid Haddad').check();
    await tap(ada, 'Done');
    await tap(ada, 'Create group');
    await expect(rowOf(ada, 'The nine o’clock ferry')).toBeVisible();

    await goToMenu(farid);
    await openTab(farid, 'Groups');
    // Ada has only invited Farid. He has to accept before he can take part in the group.
    await farid.getByRole('tab', { name: /^Pending Requests/ }).click();
    await tap(farid, 'Accept The nine o’clock ferry');

    await openTab(ada, 'Feed');
    await tap(ada, 'New Post');
    await ada.getByLabel('Your post').fill('Bring a coat.');
    await ada.getByLabel('Who is it for?').selectOption('Group');
    await tap(ada, 'Choose a group');
    await ada.getByRole('dialog').getByRole('button', { name: 'The nine o’clock ferry' }).click();
    await tap(ada, 'Post');
    await expect(rowOf(ada, 'Bring a coat.')).toBeVisible();

    await openTab(farid, 'Feed');
    // A new post has no comments yet, so the exact count also shows that Farid sees it as it was
    // created.
    await rowOf(farid, 'Bring a coat.').getByRole('button', { name: '0 comments' }).click();
    await farid.getByRole('textbox', { name: 'Type to comment' }).fill('And biscuits.');
    await tap(farid, 'Send');
    await follow(ada, /^Farid Haddad commented on your post/);
    await expect(ada.getByRole('dialog').getByText('And biscuits.')).toBeVisible();
    await tap(ada, 'Close');
    await tap(farid, 'Close');
  });

  await test.step('Ada registers for an event, and Farid sees the new number of guests', async () => {
    const event = 'Balloon mornings with Mr Okoro';
    await goToMenu(ada);
    await openTab(ada, 'Events');
    await openTab(farid, 'Events');
    // A locator searches anew each time it is used, so this one still works after Farid has left
    // the screen and returned.
    const attending = rowOf(farid, event).getByText(/\d+ Attending/);
    // Reads the number at the start of the text: "12 Attending" gives 12, and 13 is expected after
    // Ada has registered.
    const before = Number.parseInt((await attending.textContent())!, 10);
    await rowOf(ada, event).getByRole('button', { name: 'Register' }).click();
    // The button in the dialog has the same name as the one in the row, so the search is limited
    // to the dialog.
    await ada.getByRole('dialog', { name: 'Register' }).getByRole('button', { name: 'Register' }).click();
    await expect(ada.getByText("You're registered. See you there!")).toBeVisible();
    // Leaving the tab and returning shows the events again without a reload of the page.
    await openTab(farid, 'Home');
    await openTab(farid, 'Events');
    await expect(attending).toContainText(`${before + 1} Attending`);
  });

  await test.step('Ada becomes a mentor, and Farid asks for her advice', async () => {
    await openFromMenu(ada, 'Mentoring');
    await tap(ada, 'Become a mentor');
    await ada.getByLabel('What can you help with?').click();
    await ada.getByRole('dialog').getByRole('button', { name: 'Engineering' }).click();
    await ada.getByLabel('Mobile number').fill('07700 900123');
    await ada.getByLabel('How can you help?').fill('I know the tides.');
    await tap(ada, 'Apply');
    await expect(ada.getByText('We have your application')).toBeVisible();
    // Ada can't approve herself, so this is done on the server, as an operator would. Farid can
    // ask her only after that.
    server.operate('mentor', 'approve', 'ada.okafor@example.org');

    await openTab(farid, 'Mentoring');
    await farid.getByRole('searchbox').fill('ada');
    await tap(farid, 'Ask for mentorship, Ada Okafor');
    await farid.getByLabel('Engineering').check();
    await farid.getByRole('dialog').getByRole('button', { name: 'Ask for mentorship' }).click();
    await follow(ada, /^Farid Haddad would like your advice/);
    await tap(ada, 'Accept Farid Haddad');
    await tap(ada, 'Send Message to Farid Haddad');
    await sendMessage(ada, 'What would you like to know?');
    await follow(farid, /^Ada Okafor sent you a message/);
    await expect(farid.getByText('What would you like to know?')).toBeVisible();
  });

  await test.step('Ada hides her e-mail address from Farid, who then reports and blocks her, so that she no longer finds him', async () => {
    await goToMenu(farid);
    await openTab(farid, 'Network');
    const contact = farid.getByRole('dialog', { name: 'Contact details' });
    // Used before and after Ada's change. It needs the list of the network on Farid's screen,
    // which is why the dialog and the profile are closed after each use.
    const lookUpAda = async () => {
      await rowOf(farid, 'Ada Okafor').getByRole('button').first().click();
      await tap(farid, 'Contact details');
    };
    await lookUpAda();
    await expect(contact).toContainText('ada.okafor@example.org');
    await tap(farid, 'Close');
    await tap(farid, 'Back');

    await goToMenu(ada);
    await openFromMenu(ada, 'Settings');
    // The wait begins before the switch is pressed, or a quick answer could be missed. Farid looks
    // again only after the server has answered, because he might otherwise still see the old
    // setting.
    const saved = ada.waitForResponse(/UpdateSettings$/);
    await switchOff(ada.getByRole('switch', { name: 'E-mail address' }));
    await saved;
    await lookUpAda();
    await expect(contact).not.toContainText('ada.okafor@example.org');
    await tap(farid, 'Close');
    await tap(farid, 'Back');

    await farid.getByRole('main').getByRole('button', { name: 'Close' }).click();
    await tap(farid, 'Options for Ada Okafor');
    await tap(farid, 'Report Ada');
    // Takes the second entry, whatever its text, as the count starts at 0.
    await farid.getByLabel('Reason').selectOption({ index: 1 });
    await tap(farid, 'Report');
    await expect(farid.getByText("Thank you. We'll look into it.")).toBeVisible();
    await tap(farid, 'Options for Ada Okafor');
    await tap(farid, 'Block Ada');
    await farid.getByRole('dialog', { name: 'Block Ada?' }).getByRole('button', { name: 'Block' }).click();
    await expect(rowOf(farid, 'Ada Okafor')).toBeHidden();
    await expect(farid.getByText('Blocked successfully')).toBeVisible();

    await tap(ada, 'Back');
    await openFromMenu(ada, 'Search');
    await ada.getByRole('searchbox').fill('farid h');
    // Farid did the blocking, but it has to work in both directions. The same search found him
    // when they connected.
    await expect(ada.getByText('No one by that name.')).toBeVisible();
  });

  await test.step('Carla logs in on Ada’s phone, and each member’s phones show the same as a new one', async () => {
    await tap(ada, 'Back');
    await logOut(ada);
    // The phone has held Ada's data all evening. Carla must see only her own, which the comparison
    // below checks.
    await sendLogIn(ada, asCarla);
    await expect(ada.getByText('Hello, Carla')).toBeVisible();
    for (const phone of [farid, tablet]) await goToMenu(phone);
    for (const [member, phones] of [
      [asFarid, [farid, tablet]],
      [asCarla, [ada]],
    ] as const) {
      // A phone that has just logged in has no earlier state of this evening, so what it shows
      // serves as the measure for the others.
      const newPhone = await anotherPhone(member);
      for (const [name, open] of Object.entries(ways)) {
        for (const phone of [newPhone, ...phones]) {
          // The screens are opened from the main ones, and the round before may have ended in the
          // chats or the profile.
          await goToMenu(phone);
          await open(phone, name);
          await expect(phone.getByRole('heading', { name, level: 1 })).toBeVisible();
        }
        // Reads all phones again in each attempt, because a late change may still be on its way to
        // any of them. Only a difference that lasts for a minute fails the test, and the name of
        // the screen is part of the message.
        await expect(async () => {
          const texts = await textsOn(newPhone);
          for (const phone of phones) expect(await textsOn(phone)).toEqual(texts);
        }, name).toPass({ timeout: 60_000 });
      }
    }
  });
});
