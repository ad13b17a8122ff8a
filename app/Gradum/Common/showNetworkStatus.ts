import { closeFeedback, showFeedback } from '../../runtime/feedback';

/** Warns of a phone without a network for as long as it has none. */
export function showNetworkStatus(isOnline: boolean): void {
  if (isOnline) closeFeedback();
  else showFeedback('warning', 'Currently you are offline');
}
