import type { BrowserContext, Page } from '@playwright/test';

interface PageBefore {
  installApp?(): void;
}

/** Storing the app's files takes as long as a sign-in, so it waits until a test needs it. */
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

/** From now on, the phone has the app's files and the pictures it has shown, and can start offline. */
export async function installApp(page: Page): Promise<void> {
  await page.waitForFunction(() => (window as PageBefore).installApp);
  await page.evaluate(async () => {
    (window as PageBefore).installApp!();
    await navigator.serviceWorker.ready;
  });
}
