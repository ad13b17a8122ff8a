import type { Page, Request } from '@playwright/test';
import { inventMembers } from '../server/demo/members';
import { openScreen } from './openScreen';
import { type PageOfTaps, preparePage } from './pageOfTaps';

/** A control, and the taps that lead to it from its screen. */
interface Tap {
  name: string;
  after: string[];
}

interface Visit {
  url: string;
  state: object;
}

/** Defined by `preparePage` in every page. */
declare const page: PageOfTaps;

const namesOfPeople = new Set(inventMembers().flatMap(({ firstName, lastName }) => `${firstName} ${lastName}`.split(' ')));

/** Removes people's names: what works for one member works for all. */
const withoutPeople = (text: string) =>
  text
    .split(' ')
    .filter((word) => !namesOfPeople.has(word))
    .join(' ');

const screenOf = (url: string) => new URL(url).pathname.split('/').at(-1)!;

/** Taps every control on the screens of an area, and records everything that goes wrong. */
export class Taps {
  readonly faults: string[] = [];
  /** The screens that were opened by a tap. */
  readonly opened = new Set<string>();
  readonly #page: Page;
  #area: string[] = [];
  readonly #toExplore: Visit[] = [];
  readonly #explored = new Set<string>();
  readonly #known = new Set<string>();
  #asked = 0;
  readonly #underWay = new Set<Request>();
  #doing = '';

  private constructor(page: Page) {
    this.#page = page;
    const fault = (text: string) => this.faults.push(`${this.#doing}: ${text}`);
    page.on('pageerror', ({ message }) => fault(message));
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
    page.on('popup', (other) => {
      this.#noticed();
      void other.close();
    });
  }

  /** Something has opened outside the page, such as a new window. */
  #noticed(): void {
    this.#page.evaluate(() => page.notice()).catch(() => {});
  }

  static async on(page: Page): Promise<Taps> {
    await page.addInitScript(preparePage);
    const taps = new Taps(page);
    // Links to phone numbers and e-mail addresses don't change the page, so they are noticed here.
    const browser = await page.context().newCDPSession(page);
    await browser.send('Page.enable');
    browser.on('Page.frameRequestedNavigation', () => taps.#noticed());
    return taps;
  }

  /** Opens the `from` screens directly, as a menu would, and the `to` screens once a tap has led there. The app must already be open. */
  async explore(from: string[], to: string[]): Promise<void> {
    this.#area = to;
    this.#toExplore.push(...from.map((screen) => ({ url: `/Gradum/${screen}`, state: {} })));
    for (let visit = this.#next(); visit; visit = this.#next()) await this.#exploreScreen(visit);
  }

  #next(): Visit | undefined {
    // A tap on this screen logs out, so it comes last.
    const isLast = ({ url }: Visit) => Number(url.endsWith('ChangePassword'));
    return this.#toExplore.sort((one, other) => isLast(one) - isLast(other)).shift();
  }

  async #exploreScreen(visit: Visit): Promise<void> {
    const screen = screenOf(new URL(visit.url, 'http://app').href);
    if (this.#explored.has(screen)) return;
    this.#explored.add(screen);
    this.#doing = screen;
    await this.#open(visit);
    const here = this.#page.url();
    const place = await this.#page.evaluate(() => history.state.idx);
    const todo: Tap[] = [];
    const look = async (after: string[]) => {
      for (const { name, kind } of await this.#page.evaluate(() => page.tappable())) {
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
      // More tries are for busy machines, where the screen may be redrawn during a tap.
      for (let tries = 2; effect !== 'something' && tries > 0; tries -= 1) {
        await this.#open(visit);
        for (const name of way) effect = await this.#tap(name);
      }
      // "Not there" is fine: an earlier tap may have removed the control, for example by answering a request.
      if (effect === 'no effect' || effect === 'covered') this.faults.push(`${this.#doing}: ${effect}`);
      if (this.#page.url() === here) await look(way);
      // If the page has changed only now, the new screen was slow.
      if (this.#page.url() === here) continue;
      await this.#arrived();
      // Return to the same position in the history, whichever way the tap has led.
      await this.#page.evaluate((place) => page.returnTo(place), place);
      await this.#settled();
      if (this.#page.url() !== here) await this.#open(visit);
    }
  }

  async #open({ url, state }: Visit): Promise<void> {
    await openScreen(this.#page, url, state);
    await this.#settled();
    if (!url.endsWith('/Search')) return;
    await this.#page.getByRole('searchbox').fill('el');
    await this.#page.getByRole('button', { name: /^View/ }).waitFor();
    await this.#settled();
  }

  async #arrived(): Promise<void> {
    const url = this.#page.url();
    const screen = screenOf(url);
    const fault = await this.#page.evaluate(() => page.faultOfArrival());
    if (fault) this.faults.push(`${this.#doing}: ${fault} ${screen}`);
    this.opened.add(screen);
    if (this.#area.includes(screen) && !this.#explored.has(screen))
      this.#toExplore.push({ url, state: await this.#page.evaluate(() => ({ ...history.state, idx: 0 })) });
  }

  async #tap(name: string): Promise<'not there' | 'covered' | 'no effect' | 'something'> {
    const spot = await this.#page.evaluate((name) => page.spotOf(name), name);
    if (typeof spot === 'string') return spot;
    await this.#page.mouse.click(spot.x, spot.y);
    // If the page is gone, the tap has had an effect.
    const hasEffect = await this.#page.evaluate((before) => page.hasEffect(before), spot).catch(() => true);
    if (!hasEffect) return 'no effect';
    await this.#settled();
    // On a busy machine, the page may be quiet for a while before the next screen appears.
    if (await this.#page.evaluate((before) => page.nextScreen(before), spot).catch(() => true)) await this.#settled();
    return 'something';
  }

  /** Waits until the page is idle and no requests are pending. */
  async #settled(): Promise<void> {
    const end = Date.now() + 10_000;
    let asked: number;
    do {
      asked = this.#asked;
      await this.#page.evaluate(() => page.rest()).catch(() => {});
    } while ((this.#asked !== asked || this.#underWay.size) && Date.now() < end);
  }
}

/** These taps remove things that other taps need, so they come last. */
const takesAway = (name: string) => /log out|delete|remove|block|leave|report|end conversation|ignore|decline|accept|cancel/i.test(name);
