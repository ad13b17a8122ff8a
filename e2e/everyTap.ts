import { type BrowserContext, type ElementHandle, expect, type Page, type Request } from '@playwright/test';
import { inventMembers } from '../server/demo/members';
import { openScreen } from './openScreen';

/** Something to tap, and the taps that lead to it once its screen is open. */
interface Tap {
  name: string;
  after: string[];
}

interface Visit {
  url: string;
  state: object | null;
}

interface WatchedPage {
  /** Whatever a tap can do that a person notices, counted. */
  effects: number;
  /** Until the app has answered and drawn everything, however slow the machine is. */
  rest(): Promise<void>;
}

async function watchPages(context: BrowserContext): Promise<void> {
  await context.addInitScript(() => {
    const page = window as unknown as WatchedPage;
    page.effects = 0;
    const noticed = () => {
      page.effects += 1;
    };
    new MutationObserver(noticed).observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
    for (const event of ['change', 'scroll', 'toggle']) addEventListener(event, noticed, true);

    // The local database gives its answers the numbers of their questions.
    const questions = new Set<unknown>();
    const { postMessage } = Worker.prototype;
    Worker.prototype.postMessage = function (this: Worker, ...given: [{ id?: number }]) {
      if (given[0].id) questions.add(given[0].id);
      this.addEventListener('message', answered);
      return postMessage.apply(this, given as Parameters<typeof postMessage>);
    };
    const answered = ({ data }: MessageEvent) => void questions.delete(data?.id);

    const isBusy = () => questions.size > 0 || !document.querySelector('main :is(button, p), dialog button') || !!document.querySelector('[aria-busy="true"]');
    page.rest = async () => {
      const end = performance.now() + 10_000;
      for (let calm = 0; calm < 4 && performance.now() < end; ) {
        const before = page.effects;
        await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
        calm = page.effects === before && !isBusy() ? calm + 1 : 0;
      }
    };
  });
}

const namesOfPeople = new Set(inventMembers().flatMap(({ firstName, lastName }) => `${firstName} ${lastName}`.split(' ')));

/** What can be done about one member can be done about the others. */
const withoutPeople = (text: string) =>
  text
    .split(' ')
    .filter((word) => !namesOfPeople.has(word))
    .join(' ');

const screenOf = (url: string) => new URL(url).pathname.split('/').at(-1)!;

/** Taps whatever can be tapped on the screens of an area, and hears what goes wrong on the way. */
export class Taps {
  readonly faults: string[] = [];
  /** The screens that a tap has led to. */
  readonly opened = new Set<string>();
  readonly #page: Page;
  #area: string[] = [];
  readonly #toExplore: Visit[] = [];
  readonly #explored = new Set<string>();
  readonly #known = new Set<string>();
  #elsewhere = 0;
  #asked = 0;
  readonly #underWay = new Set<Request>();
  #doing = '';

  private constructor(page: Page) {
    this.#page = page;
    const fault = (text: string) => this.faults.push(`${this.#doing}: ${text}`);
    // A browser of tests has no other apps beside it.
    page.on('pageerror', ({ message }) => message.startsWith('Nothing has opened') || fault(message));
    page.on('response', (response) => response.status() >= 500 && fault(`${response.status()} ${response.url()}`));
    page.on('filechooser', (chooser) => {
      this.#noticed();
      void chooser.element().dispatchEvent('cancel');
    });
    page.on('request', (request) => {
      this.#asked += 1;
      this.#underWay.add(request);
    });
    page.on('requestfinished', (request) => this.#underWay.delete(request));
    page.on('requestfailed', (request) => this.#underWay.delete(request));
    page.on('framenavigated', (frame) => void this.opened.add(screenOf(frame.url())));
    page.context().on('page', (other) => {
      this.#noticed();
      void other.close();
    });
  }

  #noticed(): void {
    this.#elsewhere += 1;
  }

  static async on(page: Page): Promise<Taps> {
    await watchPages(page.context());
    const taps = new Taps(page);
    // Telephone numbers and mail addresses leave the page as it is.
    const browser = await page.context().newCDPSession(page);
    await browser.send('Page.enable');
    browser.on('Page.frameRequestedNavigation', () => taps.#noticed());
    return taps;
  }

  /** The first ones are opened by their address, the others once a tap has led there. */
  async explore(from: string[], to: string[]): Promise<void> {
    this.#area = to;
    this.#toExplore.push(...from.map((screen) => ({ url: `/Gradum/${screen}`, state: null })));
    for (let visit = this.#toExplore.shift(); visit; visit = this.#toExplore.shift()) await this.#exploreScreen(visit);
  }

  async #exploreScreen(visit: Visit): Promise<void> {
    const screen = screenOf(new URL(visit.url, 'http://app').href);
    if (this.#explored.has(screen)) return;
    this.#explored.add(screen);
    this.#doing = screen;
    await this.#open(visit);
    const here = this.#page.url();
    const todo: Tap[] = [];
    const look = async (after: string[]) => {
      for (const { name, kind } of await this.#page.evaluate(tappable)) {
        const kindForAll = withoutPeople(kind);
        if (!this.#known.has(kindForAll)) todo.push({ name, after });
        this.#known.add(kindForAll);
      }
      todo.sort((one, other) => Number(takesAway(one.name)) - Number(takesAway(other.name)));
    };

    await look([]);
    for (let tap = todo.shift(); tap; tap = todo.shift()) {
      const way = [...tap.after, tap.name];
      this.#doing = [screen, ...way].join(' > ');
      let effect = await this.#tap(tap.name);
      if (effect === 'not there') {
        await this.#reopen(visit);
        for (const name of way) effect = await this.#tap(name);
      }
      // What an earlier tap has done away with, such as an answered request, is not there any longer.
      if (effect === 'nothing' || effect === 'covered') this.faults.push(`${this.#doing}: ${effect}`);
      if (this.#page.url() === here) await look(way);
      // It may have been slow to come.
      if (this.#page.url() === here) continue;
      await this.#arrived();
      await this.#page.goBack();
      await this.#settled();
      if (this.#page.url() !== here) await this.#reopen(visit);
    }
  }

  async #open({ url, state }: Visit): Promise<void> {
    await this.#page.goto(url);
    if (state) {
      await this.#page.evaluate((known) => history.replaceState(known, ''), state);
      await this.#page.reload();
    }
    await this.#begin(url);
  }

  async #reopen({ url, state }: Visit): Promise<void> {
    await openScreen(this.#page, url, state ?? {});
    await this.#begin(url);
  }

  async #begin(url: string): Promise<void> {
    await this.#settled();
    if (!url.endsWith('/Search')) return;
    await this.#page.getByRole('searchbox').fill('el');
    await this.#page.getByRole('button', { name: /^View/ }).waitFor();
    await this.#settled();
  }

  async #arrived(): Promise<void> {
    const url = this.#page.url();
    const screen = screenOf(url);
    const text = () =>
      this.#page
        .locator('body')
        .innerText()
        .catch(() => '');
    const isShown = await expect
      .poll(text, { timeout: 10_000 })
      .toMatch(/\S{3}[\s\S]{20}/)
      .then(
        () => true,
        () => false,
      );
    if (!isShown || /could not be shown|does not exist/.test(await text())) this.faults.push(`${this.#doing}: leads to an empty ${screen}`);
    const ways = this.#page.getByRole('button', { name: /^(Back|Menu|Close|Cancel|Skip)$/ });
    if (!(await ways.count())) this.faults.push(`${this.#doing}: no way back from ${screen}`);
    this.opened.add(screen);
    if (this.#area.includes(screen) && !this.#explored.has(screen))
      this.#toExplore.push({ url, state: await this.#page.evaluate(() => ({ ...history.state, idx: 0 })) });
  }

  async #tap(name: string): Promise<'not there' | 'covered' | 'nothing' | 'something'> {
    await this.#page.evaluate(() => document.querySelector<HTMLElement>('[aria-label="Close the message"]')?.click());
    const handle = await this.#page.evaluateHandle(`(${tappable})().find(({ name }) => name === ${JSON.stringify(name)})?.element`);
    const element = handle.asElement() as ElementHandle<HTMLElement> | null;
    if (!element) return 'not there';
    const from = this.#page.url();
    await this.#page.evaluate(() => delete document.documentElement.dataset.direction);
    const before = await this.#effects();
    const elsewhere = this.#elsewhere;
    const isTapped = await element.click({ timeout: 5000 }).then(
      () => true,
      () => false,
    );
    if (!isTapped) return (await element.evaluate(({ isConnected }) => isConnected).catch(() => false)) ? 'covered' : 'not there';
    const hasEffect = async () => this.#elsewhere !== elsewhere || (await this.#effects()) !== before;
    const end = Date.now() + 3000;
    while (!(await hasEffect())) {
      if (Date.now() > end) return 'nothing';
      await this.#page.waitForTimeout(20);
    }
    // On a busy machine the page is quiet for long before the next screen is there.
    if (await this.#isLeaving()) await this.#page.waitForURL((url) => url.href !== from, { timeout: 10_000 }).catch(() => {});
    await this.#settled();
    return 'something';
  }

  /** The app says in which direction the next screen slides in before it looks for it. */
  #isLeaving = () => this.#page.evaluate(() => 'direction' in document.documentElement.dataset).catch(() => false);

  /** A page that goes away has had its effect. */
  #effects = () => this.#page.evaluate(() => (window as unknown as WatchedPage).effects).catch(() => -1);

  /** Until the page is at rest and waits for no answer. */
  async #settled(): Promise<void> {
    const end = Date.now() + 10_000;
    let asked: number;
    do {
      asked = this.#asked;
      await this.#page.evaluate(() => (window as unknown as WatchedPage).rest()).catch(() => {});
    } while ((this.#asked !== asked || this.#underWay.size) && Date.now() < end);
  }
}

/** Whoever taps these first finds less for the others. */
const takesAway = (name: string) => /log out|delete|remove|block|leave|report|end conversation|ignore|decline|accept|cancel/i.test(name);

/** What can be tapped in front. Things of one kind do alike. It runs in the page. */
function tappable(): { name: string; kind: string; element: HTMLElement }[] {
  const isHome = location.pathname.endsWith('/Home') || location.pathname.endsWith('/PreLogin');
  const front = [...document.querySelectorAll('dialog[open], [role="dialog"]')].filter((dialog) => dialog.checkVisibility()).at(-1) ?? document.body;
  const elements = front.querySelectorAll<HTMLElement>(
    'button, a[href], summary, select, [role="tab"], [role="button"], input[type="checkbox"], input[type="radio"]',
  );
  // A sheet may offer what its screen does under the same name.
  const sheet = front.getAttribute('aria-label') ?? '';
  const nameOf = (element: HTMLElement) =>
    `${sheet} ${element.getAttribute('aria-label') ?? (element.textContent || element.closest('label')?.textContent || (element as HTMLInputElement).name)}`
      .replace(/[\s\d–]+/g, ' ')
      .trim()
      .slice(0, 80);
  /** Its look and, where it says in a word what it does, that word. */
  function kindInRow(element: HTMLElement): string {
    const look = [element, ...element.querySelectorAll('*')].map((part) => part.getAttribute('class'));
    return `${look} ${element.textContent.match(/^\p{L}+$/u)}`;
  }
  function kindOf(element: HTMLElement): string {
    const place = front === document.body ? location.pathname : '';
    const row = element.closest('li, details');
    // Few rows beside each other may be alike and lead to different screens.
    if (row && row.parentElement!.children.length > 3) return `${place} ${kindInRow(element)}`;
    return `${place} ${nameOf(element)}`;
  }
  return [...elements]
    .filter(
      (element) => element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert], [aria-hidden="true"], [aria-label="Close the message"]'),
    )
    .filter(
      (element) =>
        !element.matches(':disabled, [aria-disabled="true"], [aria-selected="true"], [aria-current], [aria-pressed="true"], :checked[type="radio"], select'),
    )
    .filter((element) => isHome || !element.closest('body > div nav, header [aria-label^="Notifications"], header [aria-label="Menu"]'))
    .map((element) => ({ name: nameOf(element), kind: kindOf(element), element }));
}
