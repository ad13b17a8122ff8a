import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';

/** Android's back key, in place of what the system does with it. Other phones and browsers have none. */
export function onAndroidBackKey(pressed: () => void): () => void {
  if (!Capacitor.isNativePlatform()) return () => {};
  const listening = App.addListener('backButton', pressed);
  return () => void listening.then(({ remove }) => remove());
}

export const exitApp = () => App.exitApp();
