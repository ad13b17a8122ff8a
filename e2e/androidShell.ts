import { expect, type Page } from '@playwright/test';

/** The title of the page once the app has closed itself. */
export const anotherApp = 'Another app';

/** Gives the page those parts of an Android phone's shell that tell of its back key, open other pages and close the app; the answer presses the key. */
export async function addAndroidShell(page: Page): Promise<() => Promise<void>> {
  await page.addInitScript((anotherApp) => {
    const backKeyListeners = new Map<string, () => void>();
    const methods = [
      { name: 'addListener', rtype: 'callback' },
      { name: 'removeListener', rtype: 'promise' },
      { name: 'exitApp', rtype: 'promise' },
      { name: 'open', rtype: 'promise' },
      { name: 'close', rtype: 'promise' },
      { name: 'setCurrentScreen', rtype: 'promise' },
      { name: 'setUserProperty', rtype: 'promise' },
      { name: 'logEvent', rtype: 'promise' },
    ];
    const nativeCallback = (_plugin: string, _method: string, { eventName }: { eventName: string }, listener: (event?: object) => void) => {
      const callbackId = crypto.randomUUID();
      if (eventName === 'backButton') backKeyListeners.set(callbackId, listener);
      else addEventListener(eventName, (event) => listener((event as CustomEvent).detail));
      return callbackId;
    };
    const analytics: string[] = [];
    const nativePromise = async (plugin: string, method: string, { callbackId = '', url = '', screenName = '', name = '', key = '' } = {}) => {
      if (plugin === 'FirebaseAnalytics') analytics.push(screenName || name || key);
      else if (method === 'exitApp') document.title = anotherApp;
      else if (method === 'open') open(url);
      else backKeyListeners.delete(callbackId);
    };
    const PluginHeaders = ['App', 'Browser', 'Keyboard', 'FirebaseAnalytics'].map((name) => ({ name, methods }));
    Object.assign(window, { analytics, CapacitorCustomPlatform: { name: 'android' }, Capacitor: { PluginHeaders, nativeCallback, nativePromise } });
    addEventListener('back key', (event) => {
      if (backKeyListeners.size) event.preventDefault();
      for (const listener of backKeyListeners.values()) listener();
    });
  }, anotherApp);
  // A screen begins to listen a moment after it is seen.
  const isUnheard = () => page.evaluate(() => dispatchEvent(new Event('back key', { cancelable: true })));
  return () => expect.poll(isUnheard).toBe(false);
}

/** The screens, taps and properties that the phone's analytics have heard of since the page was loaded. */
export const toldToAnalytics = (page: Page) => page.evaluate(() => (window as unknown as { analytics: string[] }).analytics);

/** Another app, such as the phone's browser, opens a link to this one. */
export async function openLinkToApp(page: Page, url: string): Promise<void> {
  await page.evaluate((url) => dispatchEvent(new CustomEvent('appUrlOpen', { detail: { url } })), url);
}
