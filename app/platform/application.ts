import { Capacitor } from '@capacitor/core';
import { keepShownPictures } from './pictures';

/**
 * The parts of the app that are loaded on demand: the screens and the local database's code. Once they have been loaded in advance,
 * every screen opens at once, even offline.
 */
export const partsOfApplication: (() => Promise<unknown>)[] = [];

/** Counted from the start of the page. Whatever takes longer is loaded when somebody needs it. */
const patienceSeconds = 6;

/** Loads the parts one by one and reports the progress. It resolves even if some can't be loaded, so that the app also starts offline. */
export async function loadApplication(parts: (() => Promise<unknown>)[], OnUpgradeProgress: (Completed: number, Total: number) => void): Promise<void> {
  const isTooLate = new Promise<boolean>((resolve) => setTimeout(resolve, patienceSeconds * 1000 - performance.now(), true));
  const inTime = () => false;
  for (const [index, load] of parts.entries()) {
    if (await Promise.race([load().then(inTime, inTime), isTooLate])) return;
    OnUpgradeProgress(index + 1, parts.length);
  }
}

/** Asks whether the server still supports this build. Without a quick answer, assumes that it does. */
export async function isBuildOutdated(address: string): Promise<boolean> {
  try {
    const response = await fetch(address, { signal: AbortSignal.timeout(3000) });
    const oldest = await response.text();
    return response.ok && isBefore(import.meta.env.VITE_VERSION, oldest);
  } catch {
    return false;
  }
}

/** Returns the name of the build that the server has now if this page is from another one. */
export async function otherBuild(): Promise<string | undefined> {
  const response = await fetch('/', { cache: 'no-store', signal: AbortSignal.timeout(10_000) });
  // The name of the first script changes with every build.
  const script = /<script type="module"[^>]* src="([^"]+)"/.exec(await response.text())?.[1];
  return document.querySelector(`script[src="${script}"]`) ? undefined : script;
}

/** Compares "1.9.0" with "1.10.0" number by number. */
export function isBefore(version: string, other: string): boolean {
  return version.localeCompare(other, 'en', { numeric: true }) < 0;
}

/** Stores the app's own files, so that it starts offline. In the phone's shell, they are part of the package. */
export async function keepApplicationFiles(): Promise<void> {
  if (!import.meta.env.PROD || Capacitor.isNativePlatform() || !navigator.serviceWorker) return;
  navigator.serviceWorker.addEventListener('controllerchange', keepShownPictures);
  await navigator.serviceWorker.register('/serviceWorker.js', { type: 'module' });
}

/** Stores the files of the server's current build. Otherwise, a reload on a slow connection would open the old one again. */
export async function updateApplicationFiles(): Promise<void> {
  const registration = await navigator.serviceWorker?.getRegistration();
  await registration?.update();
  const next = registration?.installing;
  if (!next) return;
  await new Promise<void>((resolve) => {
    next.onstatechange = () => {
      if (['activated', 'redundant'].includes(next.state)) resolve();
      // It takes over once the old build has no requests in progress. One of them may hang, until the page is reloaded.
      if (next.state === 'installed') setTimeout(resolve, 3000);
    };
  });
}
