import { isAndroid, isIos } from '../platform/device';
import { openStorePage, requestRating } from '../platform/storeReview';

const secondsToAppear = 5;

/** Asks the member to rate the app, by the phone's own prompt or on the store's page. It returns at once. */
export function PromptInAppReview(AndroidAppID: string, iOSAppID: string): void {
  if (isAndroid()) openStorePage(AndroidAppID);
  if (!isIos()) return;
  const open = () => openStorePage(iOSAppID);
  let fallback: ReturnType<typeof setTimeout> | undefined;
  requestRating((status) => {
    clearTimeout(fallback);
    if (status === 'requested') fallback = setTimeout(open, secondsToAppear * 1000);
  }, open);
}
