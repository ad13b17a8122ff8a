import type { Browser, BrowserContext, Page } from '@playwright/test';
import { holdInstallation } from './installApp';

/** Makes Chromium run all pages of the app in one process. */
const isolation = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Origin-Agent-Cluster': '?1' };

/** Reuses browser contexts as phones, and empties them between tests, because that is faster than starting a new process. */
export class Phones {
  readonly #free: BrowserContext[] = [];

  constructor(
    readonly browser: Browser,
    readonly address: string,
  ) {}

  async take(): Promise<BrowserContext> {
    return this.#free.pop() ?? this.#make();
  }

  async #make(): Promise<BrowserContext> {
    const phone = await this.browser.newContext({ baseURL: this.address });
    await holdInstallation(phone);
    // An empty page that keeps the process running between tests.
    const keeper = await phone.newPage();
    await keeper.route(this.address, (route) => route.fulfill({ headers: isolation, contentType: 'text/html', body: '' }));
    await keeper.goto(this.address);
    return phone;
  }

  async open(phone: BrowserContext): Promise<Page> {
    const opening = phone.waitForEvent('page');
    await phone.pages()[0]!.evaluate(() => {
      window.open()!.opener = null;
    });
    return opening;
  }

  async giveBack(phone: BrowserContext): Promise<void> {
    const [keeper, ...pages] = phone.pages();
    // Requests that a test is still holding must not fail it when the page or the server is gone.
    await Promise.all([phone, ...pages].map((routed) => routed.unrouteAll({ behavior: 'ignoreErrors' })));
    await Promise.all(pages.map((page) => page.close()));
    // If a test has replaced the clock, the context can't be reused.
    if (!keeper || !(await keeper.evaluate(() => String(setTimeout).includes('[native code]')))) return phone.close();
    await phone.setOffline(false);
    await phone.clearPermissions();
    const browser = await phone.newCDPSession(keeper);
    await browser.send('Storage.clearDataForOrigin', { origin: this.address, storageTypes: 'all' });
    await browser.send('Network.clearBrowserCache');
    // Turning the cache off and on also clears the one in memory.
    for (const cacheDisabled of [true, false]) await browser.send('Network.setCacheDisabled', { cacheDisabled });
    await browser.detach();
    this.#free.push(phone);
  }
}
