import { Capacitor } from '@capacitor/core';
import { keepShownPictures } from './pictures';

/** What the app is made of: the screens that nobody has opened yet, and the local database's program. Loaded ahead, each opens at once and without a network. */
export const partsOfApplication: (() => Promise<unknown>)[] = [];

/** Counted from the start of the page. Whatever takes longer is loaded when somebody needs it. */
const patienceSeconds = 6;

/**
 * Loads the parts of the app one after the other and tells how far it is. It ends whether or not
 * every part could be had, so whoever waits for it comes through without a network too.
 */
export async function loadApplication(parts: (() => Promise<unknown>)[], OnUpgradeProgress: (Completed: number, Total: number) => void): Promise<void> {
  const isTooLate = new Promise<boolean>((resolve) => setTimeout(resolve, patienceSeconds * 1000 - performance.now(), true));
  const inTime = () => false;
  for (const [index, load] of parts.entries()) {
    if (await Promise.race([load().then(inTime, inTime), isTooLate])) return;
    OnUpgradeProgress(index + 1, parts.length);
  }
}

/** Asks whether the server still serves this build. Without a quick answer it does. */
export async function isBuildOutdated(address: string): Promise<boolean> {
  try {
    const response = await fetch(address, { signal: AbortSignal.timeout(3000) });
    const oldest = await response.text();
    return response.ok && isBefore(import.meta.env.VITE_VERSION, oldest);
  } catch {
    return false;
  }
}

/** Compares "1.9.0" with "1.10.0" number by number. */
export function isBefore(version: string, other: string): boolean {
  return version.localeCompare(other, 'en', { numeric: true }) < 0;
}

/** Keeps the app's own files, so that it starts without a network. In the phone's shell they are there anyway. */
export async function keepApplicationFiles(): Promise<void> {
  if (!import.meta.env.PROD || Capacitor.isNativePlatform() || !navigator.serviceWorker) return;
  navigator.serviceWorker.addEventListener('controllerchange', keepShownPictures);
  await navigator.serviceWorker.register('/serviceWorker.js', { type: 'module' });
}
