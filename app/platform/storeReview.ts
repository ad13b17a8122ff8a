import { openLink } from './browser';
import { isIos } from './device';
import { askPhone } from './pluginAnswer';

/** Asks the phone to show its own rating prompt. Returns true if the phone accepted the request, though it often shows nothing even then. */
export async function requestRating(): Promise<boolean> {
  const { IsSuccess } = await askPhone(1000, async () => {
    const { InAppReview } = await import('@capacitor-community/in-app-review');
    await InAppReview.requestReview();
  });
  return IsSuccess;
}

/** Opens the app's page in the phone's store. */
export function openStorePage(appId: string): Promise<void> {
  const page = isIos() ? `https://apps.apple.com/app/id${appId}?action=write-review` : `https://play.google.com/store/apps/details?id=${appId}`;
  return openLink(page, 'SYSTEM');
}
