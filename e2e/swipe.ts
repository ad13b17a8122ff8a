import type { Page } from '@playwright/test';

interface Point {
  x: number;
  y: number;
}

async function swipe(page: Page, from: Point, way: Point): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) => browser.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', from);
  for (let part = 1; part <= 12; part += 1) await touch('touchMove', { x: from.x + (way.x * part) / 12, y: from.y + (way.y * part) / 12 });
  await touch('touchEnd');
}

export const swipeToTheLeft = (page: Page) => swipe(page, { x: 320, y: 300 }, { x: -240, y: 0 });

/** Pulls the page down to refresh it. */
export const pullDown = (page: Page) => swipe(page, { x: 200, y: 250 }, { x: 0, y: 360 });
