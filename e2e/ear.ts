import type { Page } from '@playwright/test';

declare const heard: string[];

/** Records what screen readers announce, and returns a function that returns it. Call this before the app loads. */
export async function listen(page: Page): Promise<() => Promise<string[]>> {
  await page.addInitScript(() => {
    const heard: string[] = [];
    Object.assign(window, { heard });
    const { attachShadow } = Element.prototype;
    Element.prototype.attachShadow = function (settings) {
      const root = attachShadow.call(this, settings);
      const hear = (records: MutationRecord[]) => heard.push(...records.flatMap(({ addedNodes }) => [...addedNodes].flatMap((node) => node.textContent || [])));
      new MutationObserver(hear).observe(root, { subtree: true, childList: true });
      return root;
    };
  });
  return () => page.evaluate(() => heard);
}
