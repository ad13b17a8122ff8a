import type { Browser } from '@playwright/test';
import { logIn } from '../e2e/logIn';
import { drag } from './finger';

const rows = 500;
const slower = 4;

/** Measures the main thread's work per frame while scrolling through 500 posts, on a processor slowed down four times. */
export async function measureFeed(browser: Browser, address: string): Promise<number> {
  const context = await browser.newContext({ baseURL: address, viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true });
  const page = await context.newPage();
  await logIn(page);
  await page.goto('/Gradum/Feeds');
  const posts = page.locator('main').getByRole('listitem');
  await posts.first().waitFor();
  while (Number(await posts.last().getAttribute('aria-posinset')) < rows) {
    await page.evaluate(() => scrollTo(0, document.body.scrollHeight));
    await page.waitForTimeout(50);
  }

  // Uses the thread's own time, because clock time depends on what else the machine is doing.
  const devtools = await context.newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => (await devtools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
  const measured: number[] = [];
  for (let time = 0; time < 10; time += 1) {
    const [before, start] = [await worked(), performance.now()];
    await drag(devtools, [200, 150], [200, 750]);
    const frames = (performance.now() - start) / (1000 / 60);
    measured.push(((await worked()) - before) / frames);
  }
  await context.close();
  return measured.sort((a, b) => a - b)[measured.length / 2]! * slower;
}
