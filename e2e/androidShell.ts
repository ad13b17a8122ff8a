import { expect, type Page } from '@playwright/test';

/** The title of the page once the app has closed itself. */
export const anotherApp = 'Another app';

/** Gives the page the part of an Android phone's shell that tells of its back key and closes the app; the answer presses the key. */
export async function addAndroidShell(page: Page): Promise<() => Promise<void>> {
  await page.addInitScript((anotherApp) => {
    const backKeyListeners = new Map<string, () => void>();
    const methods = [
      { name: 'addListener', rtype: 'callback' },
      { name: 'removeListener', rtype: 'promise' },
      { name: 'exitApp', rtype: 'promise' },
    ];
    const nativeCallback = (_plugin: string, _method: string, { eventName }: { eventName: string }, listener: () => void) => {
      const callbackId = crypto.randomUUID();
      if (eventName === 'backButton') backKeyListeners.set(callbackId, listener);
      return callbackId;
    };
    const nativePromise = async (_plugin: string, method: string, { callbackId = '' } = {}) => {
      if (method === 'exitApp') document.title = anotherApp;
      else backKeyListeners.delete(callbackId);
    };
    const PluginHeaders = ['App', 'Keyboard'].map((name) => ({ name, methods }));
    Object.assign(window, { CapacitorCustomPlatform: { name: 'android' }, Capacitor: { PluginHeaders, nativeCallback, nativePromise } });
    addEventListener('back key', (event) => {
      if (backKeyListeners.size) event.preventDefault();
      for (const listener of backKeyListeners.values()) listener();
    });
  }, anotherApp);
  // A screen begins to listen a moment after it is seen.
  const isUnheard = () => page.evaluate(() => dispatchEvent(new Event('back key', { cancelable: true })));
  return () => expect.poll(isUnheard).toBe(false);
}
