import type { Page } from '@playwright/test';

/** Leads to a screen as a link in the app does: the page stays as it is, which saves it a start. */
export async function openScreen(page: Page, address: string, state: object = {}): Promise<void> {
  const from = new URL(page.url());
  const before = await page.$('main');
  await page.evaluate(
    ([address, state]) => {
      const next = { ...state, key: crypto.randomUUID(), idx: (history.state?.idx ?? 0) + 1 };
      history.pushState(next, '', address);
      dispatchEvent(new PopStateEvent('popstate', { state: next }));
    },
    [address, state] as const,
  );
  // The screen before stays until the next one is there.
  if (new URL(address, from).pathname !== from.pathname) await before?.waitForElementState('hidden');
}
