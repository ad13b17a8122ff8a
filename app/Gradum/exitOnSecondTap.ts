import { exitApp } from '../platform/backKey';
import { showFeedback } from '../runtime/screens/feedback';

const secondsBetween = 2;

let tappedAt = 0;

/** Closes the app if Android's back key is pressed twice in a row. */
export function exitOnSecondTap(): void {
  if (Date.now() < tappedAt + secondsBetween * 1000) return void exitApp();
  tappedAt = Date.now();
  showFeedback('hint', 'Tap again to exit app', secondsBetween);
}
