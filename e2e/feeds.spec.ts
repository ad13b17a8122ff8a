import type { Page } from '@playwright/test';
import sharp from 'sharp';
import { holdAnswer, holdRequests } from './answers';
import { expect, test } from './gradum';
import { logIn, openMenu } from './logIn';
import { openScreen } from './openScreen';
import { startSignedIn } from './startSignedIn';

const postOf = (page: Page, text: string) => page.getByRole('listitem').filter({ hasText: text });

async function openFeed(page: Page): Promise<void> {
  await openScreen(page, '/Gradum/Feeds');
  await expect(page.getByRole('button', { name: /comments?$/ }).first()).toBeVisible();
}

async function write(page: Page, text: string): Promise<void> {
  await page.getByRole('button', { name: 'New Post' }).click();
  await page.getByLabel('Your post').fill(text);
}

test('a post can be liked, commented on, reported and deleted, and a post to a group is hidden from others', async ({ page, anotherPhone }) => {
  const [mira, farid] = [page, await anotherPhone({ email: 'farid.haddad@mail.example' })];
  await logIn(mira);

  await mira.getByRole('button', { name: 'Feed', exact: true }).click();
  await write(mira, 'Low tide <b>at six</b>');
  const choosing = mira.waitForEvent('filechooser');
  await mira.getByRole('button', { name: 'Add a picture' }).click();
  await (await choosing).setFiles('readme.png');
  await expect(mira.getByText('readme.png')).toBeVisible();
  await mira.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(postOf(mira, 'Low tide <b>at six</b>')).toBeVisible();

  await write(mira, 'Only for the class');
  await mira.getByLabel('Who is it for?').selectOption('Group');
  await expect(mira.getByRole('button', { name: 'Post', exact: true })).toBeDisabled();
  await mira.getByRole('button', { name: 'Choose a group' }).click();
  await mira.getByRole('dialog').getByRole('button', { name: 'Class of 2016' }).click();
  await mira.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(postOf(mira, 'Only for the class')).toBeVisible();

  await openFeed(farid);
  const seen = postOf(farid, 'Low tide');
  await expect(seen.getByRole('button', { name: 'Enlarge the picture' })).toBeVisible();
  await expect(postOf(farid, 'Only for the class')).toHaveCount(0);
  await farid.route('**/ActionCreatePostLike', (route) => route.abort());
  await seen.getByRole('button', { name: '0 likes' }).click();
  await expect(farid.getByText("We can't reach Gradum right now.")).toBeVisible();
  const liked = farid.waitForResponse(/CreatePostLike$/);
  await farid.unrouteAll();
  await liked;
  await expect(seen.getByRole('button', { name: '1 like' })).toHaveAttribute('aria-pressed', 'true');
  await seen.getByRole('button', { name: '0 comments' }).click();
  await expect(farid.getByText('Be the first to comment.')).toBeVisible();
  const deletion = farid.getByRole('button', { name: 'Delete this comment' });
  for (const [index, text] of ['I have boots', 'And a hat'].entries()) {
    await farid.getByRole('textbox', { name: 'Type to comment' }).fill(text);
    await farid.getByRole('button', { name: 'Send' }).click();
    await expect(deletion).toHaveCount(index + 1);
  }
  const deleted = farid.waitForResponse(/DeleteMyComments$/);
  // The first tap brings the other comment under the finger.
  await deletion.last().dblclick();
  await expect(farid.getByText('And a hat')).toBeHidden();
  await farid.getByRole('button', { name: 'Close', exact: true }).click();
  await expect(seen.getByRole('button', { name: '1 comment' })).toBeVisible();
  await deleted;

  // Mira's feed was loaded before the comment was written.
  const own = postOf(mira, 'Low tide');
  await own.getByRole('button', { name: /comments?$/ }).click();
  await expect(mira.getByText('I have boots')).toBeVisible();
  await mira.getByRole('button', { name: 'Close', exact: true }).click();
  await expect(own.getByRole('button', { name: '1 comment' })).toBeVisible();

  await openFeed(mira);
  await expect(own.getByRole('button', { name: '1 like' })).toBeVisible();
  await own.getByRole('button', { name: '1 comment' }).click();
  await mira.getByRole('dialog').getByRole('button', { name: 'Farid Haddad' }).click();
  await expect(mira.getByRole('heading', { name: 'Farid Haddad' })).toBeVisible();

  // A reported post disappears only for the reporter; a deleted one disappears for everybody.
  await seen.getByRole('button', { name: /^Options/ }).click();
  await farid.getByRole('button', { name: 'Report Post' }).click();
  await farid.getByLabel('Reason').selectOption('Advertises');
  await farid.getByRole('button', { name: 'Report', exact: true }).click();
  await expect(farid.getByText("Thank you. We'll look into it.")).toBeVisible();
  await expect(seen).toHaveCount(0);
  await openFeed(mira);
  await own.getByRole('button', { name: /^Options/ }).click();
  await mira.getByRole('button', { name: 'Delete MyPost' }).click();
  await mira.getByRole('dialog', { name: 'Delete this post?' }).getByRole('button', { name: 'Delete' }).click();
  await expect(mira.getByText('Deleted successfully')).toBeVisible();
  await expect(own).toHaveCount(0);
});

for (const hasScrollAnchoring of [true, false]) {
  test(`${hasScrollAnchoring ? 'with' : 'without'} scroll anchoring, new comments never move a member who is reading earlier ones`, async ({
    page,
    server,
  }) => {
    const say = (...texts: string[]) =>
      server.inDatabase((database) => {
        const write = database.prepare(`
          INSERT INTO PostComment (PostID, MemberID, Content) SELECT Post.ID, Member.ID, ? FROM Post, Member
          WHERE Post.Content LIKE 'Eleven seahorses%' AND UserName = 'farid.haddad@mail.example'`);
        for (const text of texts) write.run([text]);
      });
    say(...Array.from({ length: 40 }, (_, number) => `Wave ${number}`));
    if (!hasScrollAnchoring) {
      // As in Safari.
      await page.addInitScript(() => {
        CSS.supports = () => false;
        addEventListener('DOMContentLoaded', () => document.body.insertAdjacentHTML('beforeend', '<style>* { overflow-anchor: none }</style>'));
      });
    }
    await startSignedIn(page);
    await openFeed(page);
    const comments = postOf(page, 'Eleven seahorses').getByRole('button', { name: /comments$/ });
    await comments.click();
    await expect(page.getByText('Wave 39')).toBeInViewport();
    await page.getByRole('button', { name: 'Close', exact: true }).click();
    // The known comments are refreshed while the sheet is still moving up.
    await page.emulateMedia({ reducedMotion: 'no-preference' });
    await comments.click();
    const count = page.getByRole('dialog').getByRole('heading');
    await expect(page.getByText('Wave 39')).toBeInViewport();
    say('And one more');
    await expect(page.getByText('And one more')).toBeInViewport();

    await page.getByText('Wave 20').scrollIntoViewIfNeeded();
    const before = await count.innerText();
    say('The last one');
    await expect(count).not.toHaveText(before);
    await expect(page.getByText('Wave 20')).toBeInViewport();
    await page.getByRole('textbox', { name: 'Type to comment' }).fill('I was there');
    await page.getByRole('button', { name: 'Send' }).click();
    await expect(page.getByText('I was there')).toBeInViewport();

    // Outside a sheet that scrolls, iPhones don't show messages.
    await page.getByRole('button', { name: 'Delete this comment' }).last().click();
    const message = await page.getByText('Deleted successfully').boundingBox();
    expect(message!.y).toBeGreaterThan((await page.getByRole('dialog').boundingBox())!.y);
  });
}

test('comments that have been sent stay in view, and never hold up the next one, even if the list cannot be loaded any more', async ({ page, context }) => {
  await startSignedIn(page);
  await openFeed(page);
  const comments = postOf(page, 'Eleven seahorses').getByRole('button', { name: /comments$/ });
  await comments.click();
  await expect(page.getByRole('dialog').getByRole('listitem').first()).toBeVisible();
  await page.route('**/ActionGetPostComments', () => {});
  const texts = ['Was that a seal?', 'No, a buoy'];
  for (const text of texts) {
    const sent = page.waitForResponse(/CreatePostComment$/);
    await page.getByRole('textbox', { name: 'Type to comment' }).fill(text);
    await page.getByRole('button', { name: 'Send' }).click();
    await sent;
  }
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await comments.click();
  for (const text of texts) await expect(page.getByRole('dialog').getByText(text)).toBeVisible();
});

test('if a post is deleted before a comment on it has been sent, logging out gives no warning about that comment', async ({ page, server }) => {
  await startSignedIn(page);
  await openFeed(page);
  await page.route('**/ActionCreatePostComment', (route) => route.abort());
  await postOf(page, 'Eleven seahorses')
    .getByRole('button', { name: /comments$/ })
    .click();
  for (const text of ['From the tunnel', 'Still in the tunnel']) {
    await page.getByRole('textbox', { name: 'Type to comment' }).fill(text);
    await page.getByRole('button', { name: 'Send' }).click();
  }
  await expect(page.getByText('Not sent yet.')).toHaveCount(2);
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  const logOut = page.getByRole('dialog', { name: 'Log out?' });
  await openMenu(page);
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(logOut).toContainText("hasn't been sent yet");
  server.inDatabase((database) => database.exec("DELETE FROM Post WHERE Content LIKE 'Eleven seahorses%'"));
  await page.unrouteAll();
  await expect(logOut).not.toContainText("hasn't been sent yet");
});

/** An animated GIF with two frames of one pixel. */
const gif = Buffer.from(
  'GIF89a\x01\x00\x01\x00\x80\x00\x00\xff\xff\xff\x00\x00\x00' +
    '!\xf9\x04\x00\x0a\x00\x00\x00,\x00\x00\x00\x00\x01\x00\x01\x00\x00\x02\x02D\x01\x00'.repeat(2) +
    ';',
  'latin1',
);

test('a post waits for a picture that takes long to read, and an animated picture is stored unchanged', async ({ page, server }) => {
  await page.addInitScript(() => {
    const { decode } = HTMLImageElement.prototype;
    HTMLImageElement.prototype.decode = async function () {
      await new Promise((resolve) => setTimeout(resolve, 1500));
      return decode.call(this);
    };
  });
  await startSignedIn(page);
  await openScreen(page, '/Gradum/CreateFeed');
  await page.getByLabel('Your post').fill('It waves');
  await page.getByRole('button', { name: 'School Network' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close', exact: true }).click();
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Add a picture' }).click();
  await (await choosing).setFiles('readme.png');
  const choosingAgain = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Change the picture' }).click();
  await (await choosingAgain).setFiles({ name: 'long.gif', mimeType: 'image/gif', buffer: Buffer.alloc(2_000_001) });
  await expect(page.getByText('Maximum allowed file size is 2MB')).toBeVisible();
  // A refused picture also removes the one before.
  const choosingLast = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Add a picture' }).click();
  await (await choosingLast).setFiles({ name: 'wave.gif', mimeType: 'image/gif', buffer: gif });
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(postOf(page, 'It waves').getByRole('button', { name: 'Enlarge the picture' })).toBeVisible();
  const stored = server.inDatabase((database) =>
    database.prepare("SELECT Picture.Content FROM Post JOIN Picture ON Picture.ID = PictureID WHERE Post.Content = 'It waves'").get([]),
  );
  expect(stored).toMatchObject({ Content: gif.toString('base64') });
});

test('on a profile, a reported post is replaced by the next one', async ({ page, server }) => {
  const author = server.inDatabase((database) => {
    const { ID } = database.prepare("SELECT ID FROM Member WHERE UserName = 'carla.fuentes@mail.example'").get() as { ID: number };
    const write = database.prepare("INSERT INTO Post (MemberID, Content, Audience, AudienceID) VALUES (?, ?, 'close', ?)");
    for (const text of ['Keel laid', 'Mast up', 'Afloat']) write.run(ID, text, ID);
    return ID;
  });
  await startSignedIn(page);
  await openScreen(page, `/Gradum/SearchDetails?Response=${author}`);
  await expect(postOf(page, 'Mast up')).toBeVisible();
  await expect(postOf(page, 'Keel laid')).toHaveCount(0);
  await postOf(page, 'Afloat')
    .getByRole('button', { name: /^Options/ })
    .click();
  await page.getByRole('button', { name: 'Report Post' }).click();
  await page.getByLabel('Reason').selectOption('Advertises');
  await page.getByRole('button', { name: 'Report', exact: true }).click();
  await expect(postOf(page, 'Keel laid')).toBeVisible();
  await expect(postOf(page, 'Afloat')).toHaveCount(0);
});

test('with the on-screen keyboard open, the people to tag and "Post" stay visible', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/CreateFeed');
  const search = page.getByRole('combobox', { name: 'Search by name' });
  await page.getByLabel('Your post').fill('Who still has the key to the boathouse?');
  await page.setViewportSize({ width: 390, height: 510 });
  await expect(page.getByRole('button', { name: 'Post', exact: true })).toBeInViewport({ ratio: 1 });
  await search.click();
  // On some phones, the keyboard makes the page shorter; on others, it covers it.
  await page.setViewportSize({ width: 390, height: 480 });
  await search.pressSequentially('farid');
  await expect(page.getByRole('option', { name: 'Farid Haddad' })).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('button', { name: 'Post', exact: true })).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 390, height: 844 });
  await page.evaluate(() => {
    Object.defineProperty(VisualViewport.prototype, 'height', { get: () => 480 });
    visualViewport!.dispatchEvent(new Event('resize'));
  });
  await expect.poll(async () => (await page.getByRole('button', { name: 'Post', exact: true }).boundingBox())!.y).toBeLessThan(480 - 50);
});

test('after posting, a member who had scrolled down the feed sees their new post at the top', async ({ page }) => {
  await startSignedIn(page);
  await openFeed(page);
  await page.mouse.wheel(0, 1500);
  await expect.poll(() => page.evaluate(() => scrollY)).toBeGreaterThan(1000);
  // "New Post" follows the member down the page, but not with reduced motion, as in the tests. A real click would scroll up to it.
  await page.getByRole('button', { name: 'New Post' }).dispatchEvent('click');
  await page.getByLabel('Your post').fill('Low tide at six');
  // On a slow line, the member shouldn't have to wait for more than one answer.
  await page.route('**/ActionGetAllPost', () => {});
  const answer = await holdAnswer(page, 'GetAllPost');
  const loading = page.waitForRequest(/GetAllPost$/);
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await loading;
  // It is too late for corrections. They mustn't turn into a draft that looks like an unsent post.
  await page.getByLabel('Your post').pressSequentially('!');
  await answer();
  await expect(postOf(page, 'Low tide at six')).toBeInViewport();
  await page.getByRole('button', { name: 'New Post' }).click();
  await expect(page.getByLabel('Your post')).toHaveValue('');
});

test("if the feed can't be loaded after posting, the member is told that their post has been sent", async ({ page }) => {
  await startSignedIn(page);
  await openFeed(page);
  await write(page, 'Low tide at six');
  await page.route('**/ActionGetAllPost', (route) => route.abort());
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(page.getByText('Your post has been sent.')).toBeVisible();
});

test('the age of a post stays right while the feed is open', async ({ page }) => {
  await page.clock.install();
  await startSignedIn(page);
  await openFeed(page);
  const post = postOf(page, 'Eleven seahorses');
  const [, hours] = /(\d+) h ago/.exec(await post.innerText())!;
  await page.clock.fastForward('01:00:00');
  await expect(post).toContainText(`${Number(hours) + 1} h ago`);
});

test("the message about an unsent post doesn't cover the offline notice", async ({ page, context }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/CreateFeed');
  await page.getByLabel('Your post').fill('From the tunnel');
  await context.setOffline(true);
  const line = page.getByText('Currently you are offline');
  await expect(line).toBeVisible();
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  const notice = (await page.getByText("This hasn't been sent yet.").boundingBox())!;
  const { y, height } = (await line.boundingBox())!;
  expect(notice.y).toBeGreaterThanOrEqual(y + height);
});

test('people can be tagged with the keyboard, and the suggestions add no stops on the way to "Post"', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/CreateFeed');
  await page.getByLabel('Your post').fill('Low tide at six');
  const search = page.getByRole('combobox', { name: 'Search by name' });
  const offered = page.getByRole('listbox').getByRole('option');
  await search.focus();
  await page.keyboard.press('ArrowDown');
  await expect(offered).not.toHaveCount(0);
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Post', exact: true })).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.type('farid h');
  await expect(offered).toHaveText([/^Farid Haddad/]);
  await page.keyboard.press('ArrowDown');
  await expect(offered).toHaveAttribute('aria-selected', 'true');
  // In Safari, this is how Enter arrives if it only chooses a suggestion of a Japanese keyboard.
  await search.dispatchEvent('keydown', { key: 'Enter', keyCode: 229 });
  await expect(offered).toHaveAttribute('aria-selected', 'true');
  await page.keyboard.press('Enter');
  await expect(offered).toHaveCount(0);
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Remove Farid Haddad' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Post', exact: true })).toBeFocused();
});

test('only members who can see a post can be tagged in it', async ({ page, server }) => {
  const { name } = server.inDatabase(
    (database) =>
      database
        .prepare(`
          SELECT Other.FName || ' ' || Other.LName AS name FROM Member
          JOIN Relation ON MemberID = Member.ID AND State = 'connected' JOIN Member AS Other ON Other.ID = OtherID
          WHERE Member.UserName = 'mira@gradum.example' AND Other.SchoolID <> Member.SchoolID`)
        .get([]) as { name: string },
  );
  await startSignedIn(page);
  await openScreen(page, '/Gradum/CreateFeed');
  const tags = page.getByRole('region', { name: 'Tag people' });
  const choose = async (network: string) => {
    await page.getByRole('button', { name: /Network$/ }).click();
    await page.getByRole('dialog').getByRole('button', { name: network }).click();
  };
  await tags.getByRole('combobox').fill(name);
  await expect(tags.getByText('No one by that name can see this post.')).toBeVisible();
  await choose('Close Network');
  await tags.getByRole('combobox').click();
  await tags.getByRole('option', { name }).click();
  const chip = tags.getByRole('button', { name: `Remove ${name}` });
  await expect(chip).toBeVisible();
  await choose('School Network');
  await expect(chip).toBeHidden();
});

test('cropping a tall photo keeps the head, and its space is reserved before it has loaded', async ({ page, anotherPhone }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/CreateFeed');
  await page.getByLabel('Your post').fill('Our new captain');
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Add a picture' }).click();
  // Red in the place where a head would be.
  const photograph = sharp({ create: { width: 900, height: 1600, channels: 3, background: 'navy' } }).composite([
    { input: { create: { width: 900, height: 300, channels: 3, background: 'red' } }, top: 150, left: 0 },
  ]);
  await (await choosing).setFiles({ name: 'captain.jpg', mimeType: 'image/jpeg', buffer: await photograph.jpeg().toBuffer() });
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(postOf(page, 'Our new captain')).toBeVisible();

  const farid = await anotherPhone({ email: 'farid.haddad@mail.example' });
  const arrive = await holdRequests(farid, '**/pictures/**');
  await openFeed(farid);
  const picture = postOf(farid, 'Our new captain').getByRole('button', { name: 'Enlarge the picture' });
  await expect(picture).toBeVisible();
  const place = await picture.boundingBox();
  const image = picture.getByRole('presentation');
  await expect(image).toHaveJSProperty('complete', false);
  arrive();
  await expect(image).toHaveJSProperty('complete', true);
  await image.evaluate((one: HTMLImageElement) => one.decode());
  expect(await picture.boundingBox()).toEqual(place);
  expect(place!.width / place!.height).toBeCloseTo(4 / 5, 1);
  const pixel = sharp(await picture.screenshot()).extract({ left: 100, top: 60, width: 1, height: 1 });
  const [red = 0, , blue = 0] = await pixel.raw().toBuffer();
  expect(red).toBeGreaterThan(blue);
});

test('"New Post" disappears while scrolling down, and returns on the first scroll up', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await startSignedIn(page);
  await openFeed(page);
  const newPost = page.getByRole('button', { name: 'New Post' });
  const scroll = async (by: number) => {
    for (let part = 0; part < 10; part += 1) await page.mouse.wheel(0, by / 10);
  };
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 900);
  await expect(newPost).not.toBeInViewport();
  await scroll(-100);
  await expect(newPost).toBeInViewport({ ratio: 1 });
  await scroll(900);
  await expect(newPost).not.toBeInViewport();
});

test('a web address in a post is a link, without the full stop after it, and HTML is not', async ({ page, context, server }) => {
  server.inDatabase((database) => {
    const { ID } = database.prepare("SELECT ID FROM Member WHERE UserName = 'mira@gradum.example'").get([]) as { ID: number };
    const write = database.prepare("INSERT INTO Post (MemberID, Content, Audience, AudienceID) VALUES (?, ?, 'close', ?)");
    write.run([ID, 'The tides are at https://tides.example/bristol?day=3. Bring <a href="javascript:alert()">boots</a>.', ID]);
  });
  await context.route('https://tides.example/**', (route) => route.fulfill({ body: 'High at six' }));
  await startSignedIn(page);
  await openFeed(page);
  await expect(postOf(page, 'The tides are at').getByRole('link')).toHaveCount(1);
  const opened = page.waitForEvent('popup');
  await postOf(page, 'The tides are at').getByRole('link').click();
  await expect(await opened).toHaveURL('https://tides.example/bristol?day=3');
});

test('pictures that failed to load on a weak connection are loaded again automatically', async ({ page }) => {
  await page.clock.install();
  await startSignedIn(page);
  await page.route('**/pictures/**', (route) => route.abort());
  await openFeed(page);
  const pictures = page.getByRole('main').getByRole('listitem').first().locator('img');
  await expect(pictures).toHaveCount(0);
  await page.getByRole('button', { name: 'Enlarge the picture' }).first().click();
  const enlarged = page.getByRole('dialog', { name: 'Enlarged picture' });
  await expect(enlarged.getByText("This picture hasn't loaded yet.")).toBeVisible();

  await page.unrouteAll();
  await page.clock.fastForward(10_000);
  await expect.poll(() => pictures.first().evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  await expect(enlarged.locator('img')).toBeVisible();
});

for (const browser of ['this browser', 'an older Safari']) {
  test(`in ${browser}, the field for a comment grows with the text, and shows the end of a pasted one above the counter`, async ({ page }) => {
    if (browser === 'an older Safari') {
      await page.addInitScript(() => {
        CSS.supports = () => false;
        addEventListener('DOMContentLoaded', () => document.body.insertAdjacentHTML('beforeend', '<style>textarea { field-sizing: fixed !important }</style>'));
      });
    }
    await startSignedIn(page);
    await openFeed(page);
    await page
      .getByRole('button', { name: /comments?$/ })
      .first()
      .click();
    const field = page.getByLabel('Type to comment');
    const hidden = () => field.evaluate((area) => area.scrollHeight - area.clientHeight);
    await field.fill('One\nTwo\nThree');
    await expect.poll(hidden).toBe(0);
    await field.fill('');
    await page.keyboard.insertText('Line\n'.repeat(30));
    await expect.poll(hidden).toBeGreaterThan(0);
    const [text, counter] = [await field.boundingBox(), await page.getByText('150 / 500').boundingBox()];
    expect(text!.y + text!.height).toBeLessThanOrEqual(counter!.y);
    const lineHeight = 20;
    expect(await field.evaluate((area) => area.scrollHeight - area.clientHeight - area.scrollTop)).toBeLessThan(lineHeight);
  });
}
