interface Tappable {
  name: string;
  /** Things of one kind do alike. */
  kind: string;
}

/** Where to tap, and how the page is before that. */
interface Spot {
  x: number;
  y: number;
  place: string;
  /** How much has happened in it. */
  effects: number;
}

/** What a page under the taps tells of itself. */
export interface PageOfTaps {
  /** What can be tapped in front. */
  tappable(): Tappable[];
  /** Where to tap it, once it is in sight. */
  spotOf(name: string): Promise<Spot | 'not there' | 'covered'>;
  /** Something has happened outside the page. */
  notice(): void;
  /** Whether anything happens that a person notices. */
  hasEffect(before: Spot): Promise<boolean>;
  /** Waits for one that is still to come, and says whether it has. */
  nextScreen(before: Spot): Promise<boolean>;
  /** Until the app has answered and drawn everything, however slow the machine is. */
  rest(): Promise<void>;
  /** What is wrong with the screen that a tap has led to. */
  faultOfArrival(): Promise<string | undefined>;
}

/** Runs in every page before the app does. */
export function preparePage(): void {
  let effects = 0;
  const notice = () => {
    effects += 1;
  };
  new MutationObserver(notice).observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
  for (const event of ['change', 'scroll', 'toggle']) addEventListener(event, notice, true);

  // The local database gives its answers the numbers of their questions.
  const questions = new Set<unknown>();
  const answered = ({ data }: MessageEvent) => void questions.delete(data?.id);
  const { postMessage } = Worker.prototype;
  Worker.prototype.postMessage = function (this: Worker, ...given: [{ id?: number }]) {
    if (given[0].id) questions.add(given[0].id);
    this.addEventListener('message', answered);
    return postMessage.apply(this, given as Parameters<typeof postMessage>);
  };
  const isBusy = () => questions.size > 0 || !document.querySelector('main :is(button, p), dialog button') || !!document.querySelector('[aria-busy="true"]');

  const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

  /** Says whether it has come true in time. */
  async function isSoon(seconds: number, condition: () => boolean): Promise<boolean> {
    const end = performance.now() + seconds * 1000;
    while (!condition()) {
      if (performance.now() > end) return false;
      await nextFrame();
    }
    return true;
  }

  function elementsInFront(): (Tappable & { element: HTMLElement })[] {
    const isHome = location.pathname.endsWith('/Home') || location.pathname.endsWith('/PreLogin');
    const front = [...document.querySelectorAll('dialog[open], [role="dialog"]')].filter((dialog) => dialog.checkVisibility()).at(-1) ?? document.body;
    const elements = front.querySelectorAll<HTMLElement>(
      'button, a[href], summary, [role="tab"], [role="button"], input[type="checkbox"], input[type="radio"]',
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
    const passedOver = ':disabled, [aria-disabled="true"], [aria-selected="true"], [aria-current], [aria-pressed="true"], :checked[type="radio"]';
    const elsewhere = '[inert], [aria-hidden="true"], [aria-label="Close the message"]';
    const onEveryScreen = 'body > div nav, header [aria-label^="Notifications"], header [aria-label="Menu"]';
    return (
      [...elements]
        .filter((element) => element.checkVisibility({ visibilityProperty: true }) && !element.matches(passedOver) && !element.closest(elsewhere))
        .filter((element) => isHome || !element.closest(onEveryScreen))
        // No finger finds it.
        .filter((element) => element.textContent !== 'Skip to the bar below')
        .map((element) => ({ name: nameOf(element), kind: kindOf(element), element }))
    );
  }

  /** Whether a tap there meets the element, or the label that stands for it. */
  function isMet(element: HTMLElement, x: number, y: number): boolean {
    const met = document.elementFromPoint(x, y);
    return !!met && (element.contains(met) || !!element.closest('label')?.contains(met));
  }

  /** Two places may have the same address. */
  const placeInHistory = () => `${history.state?.key}`;

  const page: PageOfTaps = {
    tappable: () => elementsInFront().map(({ name, kind }) => ({ name, kind })),
    async spotOf(name) {
      document.querySelector<HTMLElement>('[aria-label="Close the message"]')?.click();
      const element = elementsInFront().find((one) => one.name === name)?.element;
      if (!element) return 'not there';
      delete document.documentElement.dataset.direction;
      element.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
      let spot = { x: 0, y: 0 };
      const isInSight = await isSoon(5, () => {
        const { left, top, width, height } = element.getClientRects()[0] ?? new DOMRect();
        spot = { x: left + width / 2, y: top + height / 2 };
        return isMet(element, spot.x, spot.y);
      });
      if (!isInSight) return element.isConnected ? 'covered' : 'not there';
      // What the scrolling has done is not the tap's doing.
      await nextFrame();
      return { ...spot, place: placeInHistory(), effects };
    },
    notice() {
      notice();
      // As when another app comes to the front.
      dispatchEvent(new Event('blur'));
    },
    hasEffect: (before) => isSoon(3, () => effects !== before.effects),
    async nextScreen(before) {
      // The app says in which direction the next screen slides in before it looks for it.
      const isComing = !!document.documentElement.dataset.direction && placeInHistory() === before.place;
      return isComing && isSoon(10, () => placeInHistory() !== before.place);
    },
    async rest() {
      let calm = 0;
      let before = -1;
      await isSoon(10, () => {
        calm = effects === before && !isBusy() ? calm + 1 : 0;
        before = effects;
        return calm > 1;
      });
    },
    async faultOfArrival() {
      const text = () => document.querySelector('#root')?.textContent ?? '';
      if (!(await isSoon(10, () => text().length > 20)) || /couldn't show this page|page doesn't exist/.test(text())) return 'leads to an empty';
      const names = [...document.querySelectorAll('button')].map((button) => button.getAttribute('aria-label') ?? button.textContent);
      return names.some((name) => /^(Back|Menu|Close|Cancel|Skip)$/.test(name)) ? undefined : 'no way back from';
    },
  };
  Object.assign(window, { page });
}
