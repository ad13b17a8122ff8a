interface Tappable {
  name: string;
  /** Controls of the same kind do the same thing, so only one of them is tapped. */
  kind: string;
}

/** Where to tap, and the state of the page before the tap. */
interface Spot {
  x: number;
  y: number;
  place: string;
  /** How many changes there have been on the page. */
  effects: number;
}

/** Functions in the page that `everyTap.ts` uses. */
export interface PageOfTaps {
  /** The controls that can be tapped now. */
  tappable(): Tappable[];
  /** Scrolls to a control and returns where to tap it. */
  spotOf(name: string): Promise<Spot | 'not there' | 'covered'>;
  /** Reports that something has happened outside the page. */
  notice(): void;
  /** Whether the tap has a visible effect. */
  hasEffect(before: Spot): Promise<boolean>;
  /** Waits if another screen is about to open. Returns whether it has. */
  nextScreen(before: Spot): Promise<boolean>;
  /** Waits until the app has received all answers and rendered them, however slow the machine is. */
  rest(): Promise<void>;
  /** Returns to a position in the history, and waits for its screen. */
  returnTo(place: number): Promise<void>;
  /** The problem with the screen that the tap has opened, if any. */
  faultOfArrival(): Promise<string | undefined>;
}

/** Runs in every page, before the app. */
export function preparePage(): void {
  let effects = 0;
  const notice = () => {
    effects += 1;
  };
  new MutationObserver(notice).observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
  for (const event of ['change', 'scroll', 'toggle']) addEventListener(event, notice, true);

  // The local database gives each answer the id of its request.
  const questions = new Set<unknown>();
  const answered = ({ data }: MessageEvent) => void questions.delete(data?.id);
  const { postMessage } = Worker.prototype;
  Worker.prototype.postMessage = function (this: Worker, ...given: [{ id?: number }]) {
    if (given[0].id) questions.add(given[0].id);
    this.addEventListener('message', answered);
    return postMessage.apply(this, given as Parameters<typeof postMessage>);
  };

  // The browser takes a step in the history some time after it has been asked to.
  let isStepping = false;
  const { go } = history;
  history.go = (steps) => {
    isStepping = true;
    go.call(history, steps);
  };
  addEventListener('popstate', () => (isStepping = false), true);

  const isBusy = () =>
    isStepping || questions.size > 0 || !document.querySelector('main :is(button, p), dialog button') || !!document.querySelector('[aria-busy="true"]');

  const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

  /** Waits for a condition. Returns false if it isn't met in time. */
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
    // A sheet may have a button with the same name as one on its screen.
    const sheet = front.getAttribute('aria-label') ?? '';
    const nameOf = (element: HTMLElement) =>
      `${sheet} ${element.getAttribute('aria-label') ?? (element.textContent || element.closest('label')?.textContent || (element as HTMLInputElement).name)}`
        .replace(/[\s\d–]+/g, ' ')
        .trim()
        .slice(0, 80);
    /** The control's classes and, if its text is a single word, that word. */
    function kindInRow(element: HTMLElement): string {
      const look = [element, ...element.querySelectorAll('*')].map((part) => part.getAttribute('class'));
      return `${look} ${element.textContent.match(/^\p{L}+$/u)}`;
    }
    function kindOf(element: HTMLElement): string {
      const place = front === document.body ? location.pathname : '';
      const row = element.closest('li, details');
      // Rows of the menu, and rows of a short list, may look the same but lead to different screens.
      if (row && sheet !== 'Menu' && row.parentElement!.children.length > 3) return `${place} ${kindInRow(element)}`;
      return `${place} ${nameOf(element)}`;
    }
    const passedOver = ':disabled, [aria-disabled="true"], [aria-selected="true"], [aria-current], [aria-pressed="true"], :checked[type="radio"]';
    const elsewhere = '[inert], [aria-hidden="true"], [aria-label="Close the message"]';
    const onEveryScreen = 'body > div nav, header [aria-label^="Notifications"], header [aria-label="Menu"]';
    return (
      [...elements]
        .filter((element) => element.checkVisibility({ visibilityProperty: true }) && !element.matches(passedOver) && !element.closest(elsewhere))
        .filter((element) => isHome || !element.closest(onEveryScreen))
        // This link is only for keyboards.
        .filter((element) => element.textContent !== 'Skip to the bar below')
        .map((element) => ({ name: nameOf(element), kind: kindOf(element), element }))
    );
  }

  /** Whether a tap at this position hits the element or its label. */
  function isMet(element: HTMLElement, x: number, y: number): boolean {
    const met = document.elementFromPoint(x, y);
    return !!met && (element.contains(met) || !!element.closest('label')?.contains(met));
  }

  /** Two entries in the history may have the same address. */
  const placeInHistory = () => `${history.state?.key}`;

  const page: PageOfTaps = {
    tappable: () => elementsInFront().map(({ name, kind }) => ({ name, kind })),
    async spotOf(name) {
      document.querySelector<HTMLElement>('[aria-label="Close the message"]')?.click();
      const element = elementsInFront().find((one) => one.name === name)?.element;
      if (!element) return 'not there';
      delete document.documentElement.dataset.direction;
      let spot = { x: 0, y: 0 };
      const isInSight = await isSoon(5, () => {
        // The app may still be restoring its own scroll position.
        element.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
        const { left, top, width, height } = element.getClientRects()[0] ?? new DOMRect();
        spot = { x: left + width / 2, y: top + height / 2 };
        return isMet(element, spot.x, spot.y);
      });
      if (!isInSight) return element.isConnected ? 'covered' : 'not there';
      // Let the effects of scrolling pass, so that they don't count as the tap's.
      await nextFrame();
      return { ...spot, place: placeInHistory(), effects };
    },
    notice() {
      notice();
      // As if another app had come to the front.
      dispatchEvent(new Event('blur'));
    },
    hasEffect: (before) => isSoon(3, () => effects !== before.effects),
    async nextScreen(before) {
      // The app sets the direction of the transition before it loads the next screen.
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
    async returnTo(place) {
      const steps = place - history.state.idx;
      if (!steps) return;
      const left = document.querySelector('main');
      history.go(steps);
      await isSoon(10, () => !left?.isConnected);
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
