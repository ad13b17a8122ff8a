import { closeFeedback, showFeedback, shownFeedback } from '../../runtime/feedback';

/** Warns of a phone without a network for as long as it has none. */
export function showNetworkStatus(isOnline: boolean): void {
  if (!isOnline) showFeedback('warning', 'Currently you are offline');
  else if (shownFeedback()?.kind === 'warning') closeFeedback();
}
