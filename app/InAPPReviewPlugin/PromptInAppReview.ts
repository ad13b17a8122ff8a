import { isAndroid } from '../platform/device';
import { isComingToFront } from '../platform/otherApps';
import { openStorePage, requestRating } from '../platform/storeReview';

const millisecondsToAppear = 5000;

/** Asks the member to rate the app, with the iPhone's own prompt or, if none appears, on the app's store page. */
export async function PromptInAppReview(AndroidAppID: string, iOSAppID: string): Promise<void> {
  if (isAndroid()) return openStorePage(AndroidAppID);
  // The phone doesn't say whether the prompt has appeared. But if it has, the app is no longer in front.
  const appearing = isComingToFront(millisecondsToAppear);
  if (!((await requestRating()) && (await appearing))) await openStorePage(iOSAppID);
}
