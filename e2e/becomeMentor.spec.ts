import type { Page } from '@playwright/test';
import { expect, test } from './gradum';
import { logIn, openFromMenu } from './logIn';
import { openScreen } from './openScreen';

const ben = 'ben.tanaka@mail.example';

async function choose(page: Page, name: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page
    .getByRole('button', { name: /document|certificate/ })
    .last()
    .click();
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from(`%PDF ${name}`) });
  await expect(page.getByText(name)).toBeVisible();
}

test('an application to become a mentor is sent only with all its documents, and the applicant is told when it is approved', async ({ page, server }) => {
  await logIn(page, { email: ben });
  await openFromMenu(page, 'Mentoring');
  await page.getByRole('button', { name: 'Become a mentor' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByLabel('What can you help with?')).toBeFocused();
  await page.getByLabel('What can you help with?').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Choose a subject' }).click();
  for (const [field, fault] of [
    ['What can you help with?', 'Choose at least one subject.'],
    ['Mobile number', 'Enter your mobile number.'],
    ['How can you help?', 'Write a few words about how you can help.'],
  ] as const) {
    await expect(page.getByLabel(field)).toHaveAccessibleDescription(fault);
  }

  for (const subject of ['Engineering', 'Applications']) {
    await page.getByLabel('What can you help with?').click();
    await page.getByLabel('Find your subject').fill(subject.slice(0, 4));
    await page.getByRole('dialog').getByRole('button', { name: subject }).click();
  }
  await page.getByRole('button', { name: 'Remove Applications' }).click();
  await page.getByLabel('Mobile number').fill('07700 900123');
  await page.getByLabel('How can you help?').fill('I have just been through it.');
  await choose(page, 'certificate.pdf');
  await choose(page, 'letter.pdf');

  await page.route('**/ActionMultipartUpload', (route) => (route.request().postData()!.includes('letter.pdf') ? route.abort() : route.continue()));
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText("“letter.pdf” couldn't be uploaded, so your application hasn't been sent.")).toBeVisible();
  expect(server.operate('mentors')).not.toContain(ben);
  await page.unroute('**/ActionMultipartUpload');
  await page.route('**/ActionMultipartUpload', () => {});
  const uploading = page.waitForRequest(/MultipartUpload$/);
  await page.getByRole('button', { name: 'Apply' }).click();
  await uploading;
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByText("so your application hasn't been sent")).toBeVisible();
  await page.unroute('**/ActionMultipartUpload');
  await page.getByRole('button', { name: 'Become a mentor' }).click();
  // Two days later, the server deletes the document that did arrive.
  server.inDatabase((database) => database.exec("UPDATE StoredFile SET CreatedOn = datetime('now', '-2 days')"));
  await page.evaluate(() => {
    const { now } = Date;
    Date.now = () => now() + 2 * 24 * 60 * 60 * 1000;
  });
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText('We have your application')).toBeVisible();
  await expect(page).toHaveURL(/Home$/);
  // As after a reload while the application was being sent.
  await openScreen(page, '/Gradum/BecomeMentor');
  await expect(page.getByText("We have your application. You'll hear from us")).toBeVisible();

  expect(server.operate('mentor', 'show', ben)).toMatch(
    / 07700 900123\n.* Engineering\n.* I have just been through it\.\n.* certificate\.pdf, .*\n.* letter\.pdf, /,
  );
  server.operate('mentor', 'approve', ben);
  // Until the slow answer arrives, the phone shows the stored status: not a mentor.
  await page.route('**/ActionGetUsersMentorStatus', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 2000));
    await route.continue();
  });
  await page.getByLabel(/Notifications, \d+ unread/).click();
  await page.getByRole('button', { name: /^You are now a mentor/ }).click();
  await expect(page.getByRole('tab', { name: 'My mentees', selected: true })).toBeVisible();
  await openScreen(page, '/Gradum/MentorshipLanding');
  await expect(page.getByText("You're a mentor.")).toBeVisible();
});
