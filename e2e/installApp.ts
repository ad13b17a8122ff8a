import type { BrowserContext, Page } from '@playwright/test';

interface PageBefore {
  installApp?(): void;
}

/** Keeping the app's files costs a phone as much as a sign-in, so it waits here until a test asks for it. */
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

/** From now on the phone needs no network for the app's files, nor for the pictures that it has shown. */
export async function installApp(page: Page): Promise<void> {
  await page.waitForFunction(() => (window as PageBefore).installApp);
  await page.evaluate(async () => {
    (window as PageBefore).installApp!();
    await navigator.serviceWorker.ready;
  });
}
