import { openLink } from './browser';
import { isIos } from './device';
import { askPhone } from './pluginAnswer';

/** Asks the phone for its own rating prompt. Whether it shows one, the phone keeps to itself. */
export async function requestRating(answered: (status: string) => void, failed: () => void): Promise<void> {
  const { IsSuccess } = await askPhone(1000, async () => {
    const { InAppReview } = await import('@capacitor-community/in-app-review');
    await InAppReview.requestReview();
  });
  if (IsSuccess) answered('requested');
  else failed();
}

/** Opens the app's page in the phone's store. */
export function openStorePage(appId: string): void {
  const page = isIos() ? `https://apps.apple.com/app/id${appId}?action=write-review` : `https://play.google.com/store/apps/details?id=${appId}`;
  void openLink(page, 'SYSTEM');
}
