import type { Page, Route } from '@playwright/test';

const callsOf = (action: string) => `**/Action${action}`;

/** Loses the answers to the next such call and to its first retry. The server still does the work. */
export async function loseAnswer(page: Page, action: string): Promise<void> {
  const lose = async (route: Route) => {
    // The test may have stopped the server before the retry.
    await route.fetch().catch(() => {});
    await route.abort();
  };
  await page.route(callsOf(action), lose, { times: 2 });
}

/** Delays the answer to the next such call until the returned function is called. */
export async function holdAnswer(page: Page, action: string): Promise<() => Promise<void>> {
  let take = (_answer: () => Promise<void>) => {};
  const held = new Promise<() => Promise<void>>((resolve) => {
    take = resolve;
  });
  const hold = async (route: Route) => {
    const response = await route.fetch();
    // The page may have cancelled the call.
    take(() => route.fulfill({ response }).catch(() => {}));
  };
  // Without waiting here, a call that follows at once could get past it.
  await page.route(callsOf(action), hold, { times: 1 });
  return async () => (await held)();
}

/** Delays requests for `url` until the returned function is called. */
export async function holdRequests(page: Page, url: string, goOn = (route: Route) => route.continue()): Promise<() => void> {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(url, async (route) => {
    await released;
    await goOn(route);
  });
  return release;
}
