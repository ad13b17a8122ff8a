import { createBrowserRouter, type RouteObject, type RouterNavigateOptions } from 'react-router';
import type { Fields, Kind } from '../records/record';
import { closeFeedback } from './feedback';
import { backToScreen, placeOfScreen, stepMilliseconds, watchLayers } from './layers';
import { latest, type ParametersOf, type PropsOf, type Screen, type WayBack } from './screenTable';

/** The next screen slides in, unless the user prefers reduced motion. */
const slide = () => ({ viewTransition: !matchMedia('(prefers-reduced-motion: reduce)').matches });
const memoryOnly = new Map<string, unknown>();

interface Visit {
  search: string;
  state: unknown;
  key: string;
}

type Router = ReturnType<typeof createBrowserRouter>;

let router: Router | undefined;

/** The address at each position in the history, as far as known. */
let visited: string[] = [];

export function startRouter(routes: RouteObject[]) {
  watchLayers(() => router!.state.location.key);
  // The system's back key or gesture. Everything else that leads back uses `goBackTo`.
  addEventListener('popstate', ({ hasUAVisualTransition }) => direct(hasUAVisualTransition ? 'none' : 'back'), true);
  visited = JSON.parse(sessionStorage.getItem('visited') ?? '[]');
  router = createBrowserRouter(routes);
  router.subscribe(({ location }) => {
    visited[placeOfScreen()] = location.pathname;
    sessionStorage.setItem('visited', JSON.stringify(visited));
  });
  return router;
}

/** Reloads the current screen, including the check of who may see it, if either failed. Returns whether it worked. */
export async function reopenScreen(): Promise<boolean> {
  await router?.revalidate();
  return !router?.state.errors;
}

/** How far the current screen was scrolled, in pixels, if the user has come back to it. */
export const positionToRestore = () => router?.state.restoreScrollPosition;

/** For work that ends by opening something: the returned function says whether the user is still on the same screen. */
export function thisVisit(): () => boolean {
  const key = router?.state.location.key;
  return () => router?.state.location.key === key;
}

/** Two taps within this time count as one. */
export const doubleTapMilliseconds = 300;
let secondTap: ReturnType<typeof setTimeout> | undefined;
let isGoingBack = false;

/** Call this when something disappears under the finger. The second tap of a double tap would hit whatever is now in its place. */
export async function ignoreSecondTap(): Promise<void> {
  const page = document.documentElement;
  clearTimeout(secondTap);
  page.toggleAttribute('data-just-tapped', true);
  // On a busy phone, the change may become visible some time later.
  await new Promise(requestAnimationFrame);
  // The last call decides when taps count again.
  clearTimeout(secondTap);
  secondTap = setTimeout(() => page.removeAttribute('data-just-tapped'), doubleTapMilliseconds);
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** A screen that takes longer to open leaves "Back" free for another try. */
const patienceMilliseconds = 10_000;

/** Goes back to a position in the history. If there is none, replaces the current screen with the given address. */
async function goBackTo(place: number, otherwise: string): Promise<void> {
  if (!router || isGoingBack) return;
  isGoingBack = true;
  direct('back');
  const { location } = router.state;
  const arrived = nextArrival(router);
  await backToScreen();
  if (place >= 0) {
    void router.navigate(place - placeOfScreen());
    await Promise.race([arrived, pause(stepMilliseconds)]);
  }
  const isLeaving = router.state.location !== location || router.state.navigation.state !== 'idle';
  if (!isLeaving) void router.navigate(otherwise, { replace: true, ...slide() });
  await Promise.race([arrived, pause(patienceMilliseconds)]);
  await ignoreSecondTap();
  setTimeout(() => {
    isGoingBack = false;
  }, doubleTapMilliseconds);
}

function nextArrival({ state, subscribe }: Router): Promise<void> {
  return new Promise((resolve) => {
    const stop = subscribe(({ location }) => {
      if (location === state.location) return;
      stop();
      resolve();
    });
  });
}

/** The direction of the transition: `across` is between tabs, and `none` if the browser has already moved the screen, as on a swipe. */
type Direction = 'forward' | 'back' | 'across' | 'none';

function direct(direction: Direction): void {
  document.documentElement.dataset.direction = direction;
}

function isRecord(kind: Kind<unknown>): boolean {
  return kind.type === 'record' || kind.type === 'list';
}

const visitorKey = 'visitor';

/**
 * Changes when a member signs in or out, in any tab. The history isn't cleared, so this keeps the next member from seeing records in it.
 */
export function visitor(): string {
  const known = localStorage.getItem(visitorKey) ?? crypto.randomUUID();
  localStorage.setItem(visitorKey, known);
  return known;
}

/** Call this when a member signs in or out. */
export const forgetVisitor = () => localStorage.removeItem(visitorKey);

/** Functions that open the screens of a table, and read their parameters. */
export function navigationBetween<S extends Record<string, Screen>>(module: string, screens: S & Record<string, Screen<Fields, keyof S & string>>) {
  type Name = keyof S & string;
  const addressOf = (name: Name) => `/${module}/${name}`;

  /** Short values go into the address, records into the history's state, and secrets stay in memory. */
  async function open(name: Name, given: object | undefined, how: RouterNavigateOptions, direction: Direction = 'forward'): Promise<void> {
    const search = new URLSearchParams();
    const state: Record<string, unknown> = { visitor: visitor() };
    for (const [parameter, value] of Object.entries(given ?? {})) {
      const kind = screens[name]!.parameters[parameter]!;
      if ('isSecret' in kind) {
        const reference = crypto.randomUUID();
        memoryOnly.set(reference, value);
        state[parameter] = reference;
      } else if (isRecord(kind)) state[parameter] = kind.write(value as never);
      else search.set(parameter, String(value));
    }
    // Otherwise, a message from the previous screen would cover part of the new one.
    if (!how.replace) closeFeedback();
    await backToScreen();
    direct(direction);
    await router?.navigate({ pathname: addressOf(name), search: search.toString() }, { state, ...how });
  }

  function readParameters<N extends Name>(name: N, visit: Visit): PropsOf<S[N]> {
    const search = new URLSearchParams(visit.search);
    const state = (visit.state ?? {}) as Record<string, unknown>;
    return Object.fromEntries(
      Object.entries(screens[name]!.parameters).map(([parameter, kind]) => {
        if ('isSecret' in kind) return [parameter, memoryOnly.get(state[parameter] as string) ?? kind.make()];
        if (isRecord(kind)) return [parameter, readOr(kind, state.visitor === visitor() ? state[parameter] : undefined)];
        return [parameter, readOr(kind, fromAddress(kind, search.get(parameter)))];
      }),
    ) as PropsOf<S[N]>;
  }

  /** The position of the last visit to one of these screens; -1 if there is none. */
  const lastVisitOf = (addresses: string[]) => visited.slice(0, placeOfScreen()).findLastIndex((address) => addresses.includes(address));

  function goBack({ names, isToPrevious }: WayBack<Name>): Promise<void> {
    const addresses = names.map(addressOf);
    return goBackTo(isToPrevious ? placeOfScreen() - 1 : lastVisitOf(addresses), addresses[0]!);
  }

  return {
    addressOf,
    readParameters,
    openScreen: <N extends Name>(name: N, ...[given]: ParametersOf<S[N]>) => open(name, given, slide()),
    /** Replaces the current screen, so that the user can't go back to it. */
    replaceScreen: <N extends Name>(name: N, ...[given]: ParametersOf<S[N]>) => open(name, given, { replace: true, ...slide() }),
    /** For the tabs at the foot of the main screens. */
    openTab: <N extends Name>(name: N, ...[given]: ParametersOf<S[N]>) => open(name, given, slide(), 'across'),
    /** Goes back as the table of screens defines it. */
    async leave(name: Name): Promise<void> {
      const { back } = screens[name]!;
      if (back) await goBack(back);
    },
    returnTo: (name: Name) => goBack(latest(name)),
    /** Like `returnTo`, but the screen starts afresh, with new parameters. */
    async returnAfresh<N extends Name>(name: N, ...[given]: ParametersOf<S[N]>): Promise<void> {
      const place = lastVisitOf([addressOf(name)]);
      if (place >= 0) await backToScreen(placeOfScreen() - place);
      await open(name, given, { replace: true, ...slide() }, 'back');
    },
  };
}

function fromAddress(kind: Kind<unknown>, value: string | null): unknown {
  if (value === null || kind.type === 'text') return value;
  if (kind.type === 'boolean') return value.toLowerCase() === 'true';
  return value === '' ? null : Number(value);
}

/** Anybody can type an address, so an invalid value is treated as missing. */
function readOr<T>(kind: Kind<T>, value: unknown): T {
  if (value === null || value === undefined) return kind.make();
  try {
    return kind.read(value, 'parameter');
  } catch {
    return kind.make();
  }
}
