import type { Page } from '@playwright/test';

/** EXIF data for a photo taken with the phone upright: the left side of the stored picture is the top. */
const turned = Buffer.from('ffe1 0022 457869660000 4d4d002a00000008 0001 0112 0003 00000001 00060000 00000000'.replaceAll(' ', ''), 'hex');

/** A photo as phones store it. Held upright, it is blue at the top and orange at the bottom. */
async function takePhotograph(page: Page) {
  const base64 = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 2400, height: 1800 });
    const paper = canvas.getContext('2d')!;
    paper.fillStyle = 'blue';
    paper.fillRect(0, 0, 1200, 1800);
    paper.fillStyle = 'orange';
    paper.fillRect(1200, 0, 1200, 1800);
    return canvas.toDataURL('image/jpeg').split(',')[1]!;
  });
  const photograph = Buffer.from(base64, 'base64');
  return { name: 'IMG_0412.JPG', mimeType: 'image/jpeg', buffer: Buffer.concat([photograph.subarray(0, 2), turned, photograph.subarray(2)]) };
}

/** By default, for the screen for the profile picture. */
export async function choosePhotograph(page: Page, control = page.getByRole('button', { name: 'Choose a picture' })): Promise<void> {
  const photograph = await takePhotograph(page);
  const chooser = page.waitForEvent('filechooser');
  await control.click();
  await (await chooser).setFiles(photograph);
}
