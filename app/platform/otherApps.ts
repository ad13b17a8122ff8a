import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';

/** Thrown if no app on this phone opens an address of this kind. */
export class NotOpened extends Error {
  constructor(readonly protocol: string) {
    super(`Nothing has opened "${protocol}"`);
  }
}

/** Opens an address in the app that handles it, such as the phone app. Throws `NotOpened` if there is none. */
export async function openOtherApp(address: string): Promise<void> {
  const coming = isComingToFront();
  location.assign(address);
  if (!(await coming)) throw new NotOpened(new URL(address).protocol);
}

/** Enough even for a slow phone. */
const patienceMilliseconds = 2000;

/** Whether another app comes to the front in time. This is the only way to find out: phones don't report that they have no app for an address. */
export function isComingToFront(patience = patienceMilliseconds): Promise<boolean> {
  return new Promise((resolve) => {
    const isKnown = new AbortController();
    const know = (isThere: boolean) => {
      isKnown.abort();
      resolve(isThere);
    };
    for (const sign of ['blur', 'visibilitychange', 'pagehide']) addEventListener(sign, () => know(true), { signal: isKnown.signal });
    // An iPhone asks before it calls. The page doesn't notice that, but the shell does.
    const shell = Capacitor.isNativePlatform() ? App.addListener('appStateChange', () => know(true)) : undefined;
    isKnown.signal.addEventListener('abort', () => shell?.then(({ remove }) => remove()));
    setTimeout(know, patience, false);
  });
}
