import { isBefore, otherBuild, updateApplicationFiles } from '../platform/application';
import { isInShell } from '../platform/browser';
import { call } from '../runtime/calls/call';
import type { Failure } from '../runtime/calls/serverCall';
import { logError } from '../runtime/log';
import { storeDrafts } from '../runtime/screens/drafts';
import { keepVisits } from '../runtime/screens/visitState';
import { GetAppVersionCopyrights } from './serverActions';

let isUpdating = false;

/**
 * Call this if the server didn't understand the app. Returns whether the server has another version of it. In a browser, the page then
 * loads that version at the next quiet moment. An app from a store can only be updated by its owner.
 */
export async function updatePage(failure?: Failure, endpoint?: string): Promise<boolean> {
  try {
    // If the server doesn't understand the question about its version either, asking again wouldn't help.
    if (isInShell()) return failure === 'malformed' && endpoint !== GetAppVersionCopyrights.endpoint && (await isServerNewer());
    const isOld = (await otherBuild()) !== undefined;
    if (isOld && !isUpdating) void update();
    return isOld;
  } catch (error) {
    logError('update', error);
    return false;
  }
}

async function isServerNewer(): Promise<boolean> {
  return isBefore(import.meta.env.VITE_VERSION, (await call(GetAppVersionCopyrights)).AppVersion);
}

const secondsBetweenTries = 10;

async function update(): Promise<void> {
  isUpdating = true;
  try {
    await updateApplicationFiles();
    await pauseAfterReload();
    await quietMoment();
    await openOtherBuild();
  } catch (error) {
    logError('update', error);
    setTimeout(updatePage, secondsBetweenTries * 1000);
  }
  isUpdating = false;
}

const reloadedAt = 'reloaded at';
const secondsBetweenReloads = 60;

/** On a poor connection, a reload may open the old build again. Another one soon afterwards would only disturb the member. */
async function pauseAfterReload(): Promise<void> {
  const rest = Number(sessionStorage.getItem(reloadedAt)) + secondsBetweenReloads * 1000 - Date.now();
  if (rest > 0) await new Promise((resolve) => setTimeout(resolve, Math.min(rest, secondsBetweenReloads * 1000)));
}

/** Drafts, unsent deeds and the place on the screen stay the same. */
export async function reloadPage(): Promise<void> {
  await storeDrafts();
  keepVisits();
  location.reload();
}

async function openOtherBuild(): Promise<void> {
  // This also makes sure that there is a connection.
  if (!(await otherBuild())) return;
  sessionStorage.setItem(reloadedAt, String(Date.now()));
  await reloadPage();
}

/** How long nobody must have touched the page, in seconds. Somebody who is writing or has opened a sheet may only be thinking. */
const quiet = { usually: 3, inUse: 20 };

const isInUse = () => (document.activeElement as HTMLInputElement | null)?.value || document.querySelector('dialog[open]');

/** A reload would lose a file that is being chosen or cropped. */
const isChoosingFile = () => document.querySelector('input[type=file], [data-unsaved]');

async function quietMoment(): Promise<void> {
  let touchedAt = Date.now();
  const touches = new AbortController();
  const touched = () => {
    touchedAt = Date.now();
  };
  for (const touch of ['pointerdown', 'pointermove', 'keydown', 'input', 'scroll']) {
    addEventListener(touch, touched, { capture: true, passive: true, signal: touches.signal });
  }
  while (isChoosingFile() || Date.now() - touchedAt < (isInUse() ? quiet.inUse : quiet.usually) * 1000) {
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
  touches.abort();
}
