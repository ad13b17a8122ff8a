import { openLink } from '../platform/browser';
import { isIos } from '../platform/device';

/** Leads the member to where the phone's store takes ratings. An iPhone's own prompt may stay away after a tap, and tells nobody whether it came. */
export function PromptInAppReview(AndroidAppID: string, iOSAppID: string): Promise<void> {
  const page = isIos() ? `https://apps.apple.com/app/id${iOSAppID}?action=write-review` : `https://play.google.com/store/apps/details?id=${AndroidAppID}`;
  return openLink(page, 'SYSTEM');
}
