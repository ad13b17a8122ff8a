import type { Browser, Page } from '@playwright/test';
import { logIn } from '../e2e/logIn';
import { drag } from './finger';

/** The splash screen's animation, counted from the start of the page. */
const splashSeconds = 6;

/** Measures the home screen after a restart of the app, on a processor slowed down four times. */
export async function measureHome(browser: Browser, address: string): Promise<{ standsAfter: number; longFrames: number; slowestTap: number }> {
  const context = await browser.newContext({ baseURL: address, viewport: { width: 390, height: 844 }, hasTouch: true });
  const firstVisit = await context.newPage();
  await logIn(firstVisit);
  await firstVisit.locator('[aria-label="News"] img').first().waitFor();
  await firstVisit.close();

  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto('/', { waitUntil: 'commit' });
  const homeAt = await page.waitForFunction(() => {
    const picture = document.querySelector<HTMLImageElement>('[aria-label="News"] img');
    return picture?.complete && document.body.textContent.includes('Hello, ') && performance.now();
  });
  const standsAfter = Number(await homeAt.jsonValue()) - splashSeconds * 1000;

  // Wait until the phone has stored the server's answers, so that this doesn't slow down the scrolling.
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(2000);
  const scrollsFrom = await page.evaluate(() => performance.now());
  await drag(devtools, [200, 700], [200, 150]);
  await drag(devtools, [200, 150], [200, 700]);
  await drag(devtools, [350, 400], [60, 400]);
  await drag(devtools, [60, 400], [350, 400]);
  // The browser reports frames that take longer than 50 ms.
  const longFrames = await page.evaluate(
    (from) => performance.getEntriesByType('long-animation-frame').filter(({ startTime }) => startTime > from).length,
    scrollsFrom,
  );
  const slowestTap = await measureTaps(page);
  await context.close();
  return { standsAfter, longFrames, slowestTap };
}

/** The longest time from a tap on a tab to the first frame that shows its effect, as reported by the browser. */
async function measureTaps(page: Page): Promise<number> {
  const observer = await page.evaluateHandle(() => {
    const durations: number[] = [];
    new PerformanceObserver((list) => durations.push(...list.getEntries().map(({ duration }) => duration))).observe({
      type: 'event',
      durationThreshold: 16,
    } as PerformanceObserverInit);
    return durations;
  });
  for (const tab of ['Network', 'Feed', 'Groups', 'Events', 'Home']) {
    await page.getByRole('button', { name: tab, exact: true }).tap();
    await page.getByRole('heading', { name: tab, exact: true, level: 1 }).waitFor();
    await page.waitForLoadState('networkidle');
  }
  return observer.evaluate((durations) => Math.max(0, ...durations));
}
