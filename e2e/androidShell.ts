import { expect, type Page } from '@playwright/test';
import { lackingFunctions, phoneParts } from './phoneParts';

/** The title of the page once the app has closed itself. */
export const anotherApp = 'Another app';

/**
 * Runs the page in a simulated Android shell, whose owner agrees to everything. Returns a function that presses the back key. The
 * simulated phone is the oldest that we support, and fails where a real one would crash or freeze.
 */
export async function addAndroidShell(page: Page): Promise<() => Promise<void>> {
  await page.addInitScript(
    ({ PluginHeaders, anotherApp, lackingFunctions }) => {
      for (const path of lackingFunctions) {
        const names = path.split('.');
        const name = names.pop()!;
        delete names.reduce<any>((owner, name) => owner?.[name], window)?.[name];
      }
      const openInBrowser = window.open.bind(window);
      // An iPhone opens a new window only directly in a tap, not in a call made later.
      window.open = (...given) => (window.event?.isTrusted ? openInBrowser(...given) : null);
      (window as any).navigation.addEventListener('navigate', (event: Event & { destination: { url: string } }) => {
        const { origin, protocol } = new URL(event.destination.url);
        if (origin === location.origin || !protocol.startsWith('http')) return;
        event.preventDefault();
        openInBrowser(event.destination.url);
      });
      const end = (reason: string) => {
        document.body.replaceChildren(`The app has ended: ${reason}`);
        return new Promise(() => {});
      };
      let hasPushStarted = false;
      const backKeyListeners = new Map<string, () => void>();
      const nativeCallback = (_plugin: string, _method: string, { eventName }: { eventName: string }, listener: (event?: object) => void) => {
        const callbackId = crypto.randomUUID();
        if (eventName === 'backButton') backKeyListeners.set(callbackId, listener);
        else addEventListener(eventName, (event) => listener((event as CustomEvent).detail));
        return callbackId;
      };
      const analytics: string[] = [];
      const answers: Record<string, (given: Record<string, string>) => unknown> = {
        'App.exitApp': () => {
          document.title = anotherApp;
        },
        'App.removeListener': ({ callbackId }) => backKeyListeners.delete(callbackId!),
        'Browser.open': ({ url }) => void openInBrowser(url),
        'Browser.close': () => end('Browser.close was called although Android had already closed the browser'),
        'Device.getInfo': () => ({ platform: 'android', osVersion: '16', model: 'Pixel', manufacturer: 'Google', isVirtual: true }),
        'Device.getId': () => {
          localStorage.phone ??= crypto.randomUUID();
          return { identifier: localStorage.phone };
        },
        'Network.getStatus': () => ({ connected: navigator.onLine }),
        'FirebaseAnalytics.setCurrentScreen': ({ screenName }) => analytics.push(screenName!),
        'FirebaseAnalytics.logEvent': ({ name }) => analytics.push(name!),
        'FirebaseAnalytics.setUserProperty': ({ key }) => analytics.push(key!),
        'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: localStorage.getItem(prefixedKey!) }),
        'SecureStorage.internalSetItem': ({ prefixedKey, data }) => localStorage.setItem(prefixedKey!, data!),
        'SecureStorage.internalRemoveItem': ({ prefixedKey }) => localStorage.removeItem(prefixedKey!),
        'BiometricAuthNative.checkBiometry': () => ({ isAvailable: true }),
        'OneSignalCapacitor.initialize': () => {
          hasPushStarted = true;
        },
        'OneSignalCapacitor.requestPermission': () => ({ permission: true }),
      };
      const nativePromise = async (plugin: string, method: string, given = {}) => {
        const call = `${plugin}.${method}`;
        if (plugin === 'OneSignalCapacitor' && method !== 'initialize' && !hasPushStarted) return end(`${call} was called before the push service had started`);
        return answers[call]?.(given);
      };
      Object.assign(window, { analytics, androidBridge: {}, Capacitor: { PluginHeaders, nativeCallback, nativePromise } });
      addEventListener('back key', (event) => {
        if (backKeyListeners.size) event.preventDefault();
        for (const listener of backKeyListeners.values()) listener();
      });
    },
    { PluginHeaders: phoneParts(), anotherApp, lackingFunctions },
  );
  // A screen starts listening a moment after it appears.
  const isUnheard = () => page.evaluate(() => dispatchEvent(new Event('back key', { cancelable: true })));
  return () => expect.poll(isUnheard).toBe(false);
}

/** The screens, taps and properties reported to analytics since the page was loaded. */
export const toldToAnalytics = (page: Page) => page.evaluate(() => (window as unknown as { analytics: string[] }).analytics);

/** Opens a link to this app, as another app, such as the phone's browser, would. */
export async function openLinkToApp(page: Page, url: string): Promise<void> {
  await page.evaluate((url) => dispatchEvent(new CustomEvent('appUrlOpen', { detail: { url } })), url);
}

/** Taps a push notification with this data. */
export async function openPush(page: Page, additionalData: object): Promise<void> {
  const event = { notification: { notificationId: crypto.randomUUID(), additionalData, rawPayload: {} }, result: {} };
  await page.evaluate((detail) => dispatchEvent(new CustomEvent('notificationClick', { detail })), event);
}

/** Closes the app's files for good, as an iPhone does while the app is in the background. */
export async function closeFiles(page: Page): Promise<void> {
  for (const worker of page.workers()) {
    await worker.evaluate(() => {
      const closed = () => {
        throw new DOMException('AccessHandle is closed', 'InvalidStateError');
      };
      const { prototype } = (globalThis as any).FileSystemSyncAccessHandle;
      for (const method of ['read', 'write', 'truncate', 'getSize', 'flush']) prototype[method] = closed;
    });
  }
}
