import type { Page, Route } from '@playwright/test';

const callsOf = (action: string) => `**/Action${action}`;

/** The server does what the next such call asks for, and the phone hears nothing of it, nor when it asks again at once. */
export async function loseAnswer(page: Page, action: string): Promise<void> {
  const lose = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route(callsOf(action), lose, { times: 2 });
}

/** The next such call gets its answer when the test says so. */
export async function holdAnswer(page: Page, action: string): Promise<() => Promise<void>> {
  const held = new Promise<() => Promise<void>>((resolve) => {
    const hold = async (route: Route) => {
      const response = await route.fetch();
      // Nobody may be waiting for it any longer.
      resolve(() => route.fulfill({ response }).catch(() => {}));
    };
    void page.route(callsOf(action), hold, { times: 1 });
  });
  return async () => (await held)();
}

/** Requests for `url` wait until the test lets them go on. */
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
