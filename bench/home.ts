import type { Browser } from '@playwright/test';
import { logIn } from '../e2e/logIn';

const splashSeconds = 6;

/** The home screen of a member who starts the app again, on a processor four times slower than this one. */
export async function measureHome(browser: Browser, address: string): Promise<{ standsAfter: number; longFrames: number }> {
  const context = await browser.newContext({ baseURL: address, viewport: { width: 390, height: 844 }, hasTouch: true });
  const firstVisit = await context.newPage();
  await logIn(firstVisit);
  await firstVisit.locator('[aria-label="News"] img').first().waitFor();
  await firstVisit.close();

  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto('/', { waitUntil: 'commit' });
  const splashAt = await page.waitForFunction(() => document.querySelector('#splash') && performance.now());
  const homeAt = await page.waitForFunction(() => {
    const picture = document.querySelector<HTMLImageElement>('[aria-label="News"] img');
    return picture?.complete && document.body.textContent.includes('Hello, ') && performance.now();
  });
  const standsAfter = Number(await homeAt.jsonValue()) - Number(await splashAt.jsonValue()) - splashSeconds * 1000;

  // What the server has to say arrives first, and is no part of the scrolling.
  await page.waitForLoadState('networkidle');
  const scrollsFrom = await page.evaluate(() => performance.now());
  for (const distance of [{ xDistance: -900 }, { yDistance: -900 }, { xDistance: 900 }, { yDistance: 900 }]) {
    await devtools.send('Input.synthesizeScrollGesture', { x: 200, y: 400, speed: 1200, gestureSourceType: 'touch', ...distance });
  }
  // The browser notes those frames that take more than 50 ms.
  const longFrames = await page.evaluate(
    (from) => performance.getEntriesByType('long-animation-frame').filter(({ startTime }) => startTime > from).length,
    scrollsFrom,
  );
  await context.close();
  return { standsAfter, longFrames };
}
