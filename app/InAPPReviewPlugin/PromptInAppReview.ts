import { isAndroid } from '../platform/device';
import { isComingToFront } from '../platform/otherApps';
import { openStorePage, requestRating } from '../platform/storeReview';

const millisecondsToAppear = 5000;

/** Asks the member to rate the app, by an iPhone's own prompt or, where none appears, on the store's page. */
export async function PromptInAppReview(AndroidAppID: string, iOSAppID: string): Promise<void> {
  if (isAndroid()) return openStorePage(AndroidAppID);
  // The phone does not say whether it shows the prompt.
  const appearing = isComingToFront(millisecondsToAppear);
  if (!((await requestRating()) && (await appearing))) await openStorePage(iOSAppID);
}
