/*
 * Opens a series of long lists one after another on a single page and reports for each how long
 * its rows took to appear and how many elements the page then holds. A step may first go to
 * another screen, then opens its list with a click, and a selector tells when the rows are there.
 * The steps share the page and its login, so one without a preparation starts from the screen that
 * the previous step has left.
 */
import type { Browser, Page } from '@playwright/test';
import { logIn } from '../e2e/logIn';
import { largeGroupId } from './content';

type Way = (page: Page) => Promise<unknown>;

const tap = (name: string | RegExp) => (page: Page) => page.getByRole('button', { name }).first().click();
const tapTab = (name: string | RegExp) => (page: Page) => page.getByRole('tab', { name }).click();
const open = (address: string) => (page: Page) => page.goto(`/Gradum/${address}`);

interface Step {
  /** Opens the screen that leads to the list. */
  before?: Way;
  open: Way;
  /** Selects rows that only this list has. */
  rows: string;
}

/** Measured in this order, because some lists are opened from the previous one. */
const steps: Record<string, Step> = {
  'Close network, 2000 people': {
    before: open('Network'),
    open: (page) => page.getByRole('main').getByRole('button', { name: 'Close' }).click(),
    rows: '[aria-label^="Options for"]',
  },
  '300 requests': { open: tapTab(/Requests/), rows: '[aria-label^="Accept"]' },
  'Close network again': { open: tapTab('Close Network'), rows: '[aria-label^="Options for"]' },
  '2000 mentors': { before: open('Home'), open: tap('Mentoring'), rows: '[aria-label^="Ask for mentorship"]' },
  'Members for a new group': { before: open('CreateGroup'), open: tap('Add members'), rows: 'dialog[open] [role=listitem]' },
  'A group of 5000': { before: open(`GroupDetails?GroupID=${largeGroupId}`), open: tap(/View all/), rows: 'dialog[open] [role=listitem]' },
  '500 comments': { before: open('Feeds'), open: tap('500 comments'), rows: 'dialog[open] [role=listitem]' },
};

interface Measured {
  list: string;
  milliseconds: number;
  nodes: number;
}

/** Measures the time from the tap until a list shows its rows, on a processor slowed down four times. */
export async function measureLongLists(browser: Browser, address: string): Promise<Measured[]> {
  const context = await browser.newContext({ baseURL: address, viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await logIn(page);
  const measured = [];
  for (const [list, step] of Object.entries(steps)) {
    await step.before?.(page);
    await page.waitForLoadState('networkidle');
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    // Both watchers start before the click, or it could be missed. The selector must match nothing
    // on the screen before, since the wait would otherwise end too early.
    const shown = page.waitForFunction((rows) => document.querySelector(rows) && performance.now(), step.rows);
    const tapped = page.evaluate(
      () => new Promise<number>((resolve) => addEventListener('click', ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true })),
    );
    await step.open(page);
    // Both times count from the start of the same document, so opening a list must not load a new
    // one. A click at 5200 and rows at 5650 give 450 ms.
    const milliseconds = Number(await (await shown).jsonValue()) - (await tapped);
    // Only the opening is slowed down. The next step's preparation runs at full speed.
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await page.waitForLoadState('networkidle');
    measured.push({ list, milliseconds, nodes: await page.evaluate(() => document.querySelectorAll('*').length) });
  }
  await context.close();
  return measured;
}
