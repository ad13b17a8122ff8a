import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';

/** Nothing on this phone has opened an address that begins with the protocol. */
export class NotOpened extends Error {
  constructor(readonly protocol: string) {
    super(`Nothing has opened "${protocol}"`);
  }
}

/** Hands an address to the app that is for it, such as the one for calls. Fails with `NotOpened` where there is none. */
export async function openOtherApp(address: string): Promise<void> {
  const coming = isComingToFront();
  location.assign(address);
  if (!(await coming)) throw new NotOpened(new URL(address).protocol);
}

/** Long enough for a slow phone. */
const patienceMilliseconds = 2000;

/** Whether something comes to the front of this app in time: no phone says that it has nothing to show. */
export function isComingToFront(patience = patienceMilliseconds): Promise<boolean> {
  return new Promise((resolve) => {
    const isKnown = new AbortController();
    const know = (isThere: boolean) => {
      isKnown.abort();
      resolve(isThere);
    };
    for (const sign of ['blur', 'visibilitychange', 'pagehide']) addEventListener(sign, () => know(true), { signal: isKnown.signal });
    // An iPhone asks before it calls, which the page does not notice.
    const shell = Capacitor.isNativePlatform() ? App.addListener('appStateChange', () => know(true)) : undefined;
    isKnown.signal.addEventListener('abort', () => shell?.then(({ remove }) => remove()));
    setTimeout(know, patience, false);
  });
}
