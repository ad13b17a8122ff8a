import type { Page } from '@playwright/test';

export async function swipeToTheLeft(page: Page): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 320, y: 300 });
  for (let x = 300; x >= 80; x -= 20) await touch('touchMove', { x, y: 300 });
  await touch('touchEnd');
}
