import { exitApp } from '../platform/backKey';
import { showFeedback } from '../runtime/screens/feedback';

const secondsBetween = 2;

let tappedAt = 0;

/** What Android's back key does on a screen without a way back. */
export function exitOnSecondTap(): void {
  if (Date.now() < tappedAt + secondsBetween * 1000) return void exitApp();
  tappedAt = Date.now();
  showFeedback('hint', 'Tap again to exit app', secondsBetween);
}
