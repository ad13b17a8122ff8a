import { expect, type Page } from '@playwright/test';
import { phoneParts } from './phoneParts';

/** The title of the page once the app has closed itself. */
export const anotherApp = 'Another app';

/** Puts the page into an Android phone's shell, whose owner agrees to everything; the answer presses the phone's back key. */
export async function addAndroidShell(page: Page): Promise<() => Promise<void>> {
  await page.addInitScript(
    ({ PluginHeaders, anotherApp }) => {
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
        'Browser.open': ({ url }) => void open(url),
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
        'OneSignalCapacitor.requestPermission': () => ({ permission: true }),
      };
      const nativePromise = async (plugin: string, method: string, given = {}) => answers[`${plugin}.${method}`]?.(given);
      Object.assign(window, { analytics, androidBridge: {}, Capacitor: { PluginHeaders, nativeCallback, nativePromise } });
      addEventListener('back key', (event) => {
        if (backKeyListeners.size) event.preventDefault();
        for (const listener of backKeyListeners.values()) listener();
      });
    },
    { PluginHeaders: phoneParts(), anotherApp },
  );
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

/** The member taps a notification that the phone shows, with what our server has sent along. */
export async function openPush(page: Page, additionalData: object): Promise<void> {
  const event = { notification: { notificationId: crypto.randomUUID(), additionalData, rawPayload: {} }, result: {} };
  await page.evaluate((detail) => dispatchEvent(new CustomEvent('notificationClick', { detail })), event);
}
