import type { BrowserContext, Page } from '@playwright/test';

interface PageBefore {
  installApp?(): void;
}

/** Delays storing the app's files until a test calls `installApp`, because it takes as long as logging in. */
export async function holdInstallation(context: BrowserContext): Promise<void> {
  await context.addInitScript(() => {
    const { register } = ServiceWorkerContainer.prototype;
    ServiceWorkerContainer.prototype.register = function (...given) {
      return new Promise((resolve) => {
        (window as PageBefore).installApp = () => resolve(register.apply(this, given));
      });
    };
  });
}

/** Stores the app's files and the pictures it has shown on the phone, so that the app can start offline. */
export async function installApp(page: Page): Promise<void> {
  await page.waitForFunction(() => (window as PageBefore).installApp);
  await page.evaluate(async () => {
    (window as PageBefore).installApp!();
    await navigator.serviceWorker.ready;
  });
}
