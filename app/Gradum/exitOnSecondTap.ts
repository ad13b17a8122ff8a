import { Toast } from 'antd-mobile';
import { exitApp } from '../platform/backKey';

const secondsBetween = 2;

let tappedAt = 0;

/** What Android's back key does where there is nothing to go back to. */
export function exitOnSecondTap(): void {
  if (Date.now() < tappedAt + secondsBetween * 1000) return void exitApp();
  tappedAt = Date.now();
  Toast.show({ content: 'Tap again to exit app', position: 'bottom', duration: secondsBetween * 1000 });
}
