import type { Browser, BrowserContext, Page } from '@playwright/test';
import { holdInstallation } from './installApp';

/** What makes Chromium keep the pages of the app in one process. */
const isolation = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Origin-Agent-Cluster': '?1' };

/** Phones that go from test to test, each as empty as a new one: starting a browser's process takes longer than emptying it. */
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
    // It shows nothing, and keeps the process while no test has a page in it.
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
    await Promise.all(pages.map((page) => page.close()));
    // A clock that a test has set cannot be mended.
    if (!keeper || !(await keeper.evaluate(() => String(setTimeout).includes('[native code]')))) return phone.close();
    await phone.unrouteAll({ behavior: 'ignoreErrors' });
    await phone.setOffline(false);
    await phone.clearPermissions();
    const browser = await phone.newCDPSession(keeper);
    await browser.send('Storage.clearDataForOrigin', { origin: this.address, storageTypes: 'all' });
    await browser.send('Network.clearBrowserCache');
    // This also forgets what the process itself remembers.
    for (const cacheDisabled of [true, false]) await browser.send('Network.setCacheDisabled', { cacheDisabled });
    await browser.detach();
    this.#free.push(phone);
  }
}
