import type { Page } from '@playwright/test';

/** Waits until the app's local database has stored everything. Screens don't wait for that, and on a slow disk it takes a while. */
export async function waitUntilStored(page: Page): Promise<void> {
  for (const worker of page.workers()) {
    await worker.evaluate(
      () =>
        new Promise<void>((resolve) => {
          // The worker handles requests in order, and reads this one's id when it has finished.
          const request = {
            load: true,
            get id() {
              resolve();
              return 0;
            },
          };
          dispatchEvent(new MessageEvent('message', { data: request }));
        }),
    );
  }
}
