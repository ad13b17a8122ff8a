import type { Page } from '@playwright/test';

/** Opens a screen as a link in the app would. This is faster than `page.goto`, because the page isn't reloaded. */
export async function openScreen(page: Page, address: string, state: object = {}): Promise<void> {
  await page.evaluate(
    async ([address, state]) => {
      const before = document.querySelector('main');
      const isHere = new URL(address, location.href).href === location.href;
      const idx = (history.state?.idx ?? 0) + (isHere ? 0 : 1);
      const next = { ...state, key: crypto.randomUUID(), idx };
      history[isHere ? 'replaceState' : 'pushState'](next, '', address);
      dispatchEvent(new PopStateEvent('popstate', { state: next }));
      // The old screen stays until the new one is ready.
      while (before?.isConnected) await new Promise(requestAnimationFrame);
    },
    [address, state] as const,
  );
}
