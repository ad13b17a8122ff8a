import { openLink } from './browser';
import { isIos } from './device';
import { phonePlugin } from './phonePlugin';

interface StoreReviewPlugin {
  /** May answer several times; nothing stands for an error. */
  requestReview(options: object, answered: (answer: { status: string } | null) => void): Promise<string>;
}

const plugin = phonePlugin<StoreReviewPlugin>('StoreReview');

/** Asks the phone for its own rating prompt. It may show none, and say so or say nothing. */
export function requestRating(answered: (status: string) => void, failed: () => void): void {
  if (plugin) plugin.requestReview({}, (answer) => (answer ? answered(answer.status) : failed())).catch(failed);
  else failed();
}

/** Opens the app's page in the phone's store. */
export function openStorePage(appId: string): void {
  const page = isIos() ? `https://apps.apple.com/app/id${appId}?action=write-review` : `https://play.google.com/store/apps/details?id=${appId}`;
  void openLink(page, 'SYSTEM');
}
