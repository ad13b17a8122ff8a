import { resolve } from 'node:path';
import type { Locator } from '@playwright/test';
import { expect, test } from './gradum';
import { installApp } from './installApp';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { choosePhotograph } from './photograph';
import { startSignedIn } from './startSignedIn';

/** The colours near the top and bottom of a picture. */
const coloursOf = (picture: Locator) =>
  picture.evaluate(async (image: HTMLImageElement) => {
    // The picture may be replaced by the server's copy in the meantime.
    await image.decode().catch(() => image.decode());
    const canvas = Object.assign(document.createElement('canvas'), { width: 100, height: 100 });
    const paper = canvas.getContext('2d')!;
    paper.drawImage(image, 0, 0, 100, 100);
    return [2, 97].map((y) => {
      const [red, , blue] = paper.getImageData(50, y, 1, 1).data;
      return blue! > red! + 100 ? 'blue' : red! > blue! + 100 ? 'orange' : 'another colour';
    });
  });

test('a photo from the phone is shown upright, always fills its circle, and appears on every screen, even if it is sent late', async ({ page }) => {
  await logIn(page, { email: 'amara.osei@mail.example' });
  await page.getByRole('button', { name: 'Open your profile' }).click();
  await page.getByRole('button', { name: 'Change your picture' }).click();
  await choosePhotograph(page);
  const done = page.getByRole('button', { name: 'Done' });
  await expect(done).toBeEnabled();
  const frame = (await page.getByRole('group', { name: 'The part of the picture to keep' }).boundingBox())!;
  const middle = { x: frame.x + frame.width / 2, y: frame.y + frame.height / 2 };
  await page.mouse.move(middle.x, middle.y);
  await page.mouse.wheel(0, 1000);
  await page.mouse.down();
  await page.mouse.move(middle.x, middle.y + 350, { steps: 5 });
  await page.mouse.up();
  await done.click();
  await page.route('**/ActionChangeProfilePic', (route) => route.abort());
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText("This hasn't been sent yet.")).toBeVisible();
  await page.getByRole('button', { name: 'Feed', exact: true }).click();
  await page.unrouteAll();
  await expect.poll(() => coloursOf(page.getByRole('button', { name: 'New Post' }).locator('img').first())).toEqual(['blue', 'orange']);

  await openScreen(page, '/Gradum/ProfileView');
  const profile = page.getByRole('button', { name: 'Change your picture' });
  await expect(page.getByRole('heading', { name: 'My profile' })).toBeVisible();
  expect(await coloursOf(profile.locator('img').first())).toEqual(['blue', 'orange']);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  const card = page.getByRole('region', { name: 'Your profile', exact: true });
  await expect(card).toBeVisible();
  expect(await coloursOf(card.locator('img').first())).toEqual(['blue', 'orange']);
});

test('the app gets the chosen picture even if the browser has freed memory in the meantime', async ({ page, context }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/ProfileView');
  await page.getByRole('button', { name: 'Change your picture' }).click();
  // Playwright's own file chooser would keep the input element alive, which is the app's job.
  const browser = await context.newCDPSession(page);
  await browser.send('Page.enable');
  await browser.send('Page.setInterceptFileChooserDialog', { enabled: true });
  const choosing = new Promise<{ backendNodeId?: number }>((resolve) => browser.on('Page.fileChooserOpened', resolve));
  await page.getByRole('button', { name: 'Choose a picture' }).click();
  const { backendNodeId } = await choosing;
  await browser.send('HeapProfiler.collectGarbage');
  await browser.send('DOM.setFileInputFiles', { backendNodeId, files: [resolve('package.json')] });
  await expect(page.getByText("We can't read this picture")).toBeVisible();
});

test("the profile doesn't say how complete it is until it has loaded", async ({ page }) => {
  await page.route(/GetUserProfileWrapper/, (route) => route.abort());
  await logIn(page);
  await openScreen(page, '/Gradum/ProfileView');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.getByText('– complete')).toBeVisible();
});

test('the profile is available offline, and expanded lists stay expanded on going back', async ({ page, context }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/ProfileView');
  const education = page.getByRole('region', { name: 'Education' });
  await expect(education.getByRole('listitem')).toHaveText([/Harbour View/, /University/]);
  await installApp(page);
  await context.setOffline(true);
  await page.reload();
  await education.getByRole('button', { name: 'Show more' }).click();
  await education.getByRole('listitem').nth(2).getByRole('button').click();
  await expect(page.getByRole('heading', { name: 'Studies' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(education.getByRole('listitem')).toHaveCount(3);
  await expect(page.getByText('mira@gradum.example')).toBeVisible();
});

/** A picture of a single red pixel. */
const dot =
  '89504e470d0a1a0a0000000d4948445200000001000000010802000000907753de0000000970485973000003e8000003e801b57b526b0000000c4944415408d763f8cfc000000301010018dd8db00000000049454e44ae426082';

test('members can view the document of an achievement, share the achievement, and delete it after confirming', async ({ page, server }) => {
  const title = 'Best Apprentice';
  const userName = 'carla.fuentes@mail.example';
  server.inDatabase((database) => {
    database.exec(`
      INSERT INTO StoredFile (Key, OwnerID, Name, Mimetype, Content) VALUES ('apprentice', 1, 'apprentice.png', 'image/png', x'${dot}');
      INSERT INTO Achievement (UserID, IsAward, Title, Issue_by, FileID)
        SELECT Member.ID, 1, '${title}', 'Guild of Craftspeople', StoredFile.ID FROM Member JOIN StoredFile ON Key = 'apprentice' WHERE UserName = '${userName}'`);
  });
  await logIn(page, { email: userName });
  await openScreen(page, '/Gradum/ProfileView');
  await page.getByRole('button', { name: `${title} Guild` }).click();
  const enlarged = page.getByRole('dialog', { name: 'Enlarged picture' });
  await expect(enlarged.locator('img')).toHaveAttribute('src', /\/files\/apprentice\?/);
  await enlarged.getByRole('button', { name: 'Close' }).click();

  const options = page.getByRole('button', { name: `Options for ${title}` });
  await options.click();
  await page.getByRole('button', { name: 'Share' }).click();
  await page.getByLabel('A few words about it').fill('Look, mother!');
  await page.getByRole('button', { name: 'Share' }).click();
  await expect(page.getByText('Your network can see it now.')).toBeVisible();
  const posts = server.inDatabase((database) =>
    database
      .prepare(
        `SELECT Post.Content FROM Post JOIN Achievement ON Achievement.ID = AchievementID JOIN StoredFile ON StoredFile.ID = FileID WHERE Key = 'apprentice'`,
      )
      .all([]),
  );
  expect(posts).toEqual([{ Content: 'Look, mother!' }]);

  await options.click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page
    .getByRole('dialog', { name: `Delete ${title}?` })
    .getByRole('button', { name: 'Cancel' })
    .click();
  await expect(options).toBeVisible();
  await options.click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page
    .getByRole('dialog', { name: `Delete ${title}?` })
    .getByRole('button', { name: 'Delete' })
    .click();
  await expect(page.getByText('Deleted successfully')).toBeVisible();
  await expect(options).toBeHidden();
});

test('members who open their own profile as others see it can neither connect with nor write to themselves', async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/SearchDetails?Response=1');
  const main = page.getByRole('main');
  await expect(main.getByRole('heading', { name: 'Mira Jansen' })).toBeVisible();
  await expect(main.getByRole('region', { name: 'Education' })).toBeVisible();
  await expect(main.getByRole('button', { name: /^(Connect|Message)$/ })).toHaveCount(0);
});
