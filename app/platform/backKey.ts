import { App } from '@capacitor/app';
import { Capacitor, type PluginListenerHandle } from '@capacitor/core';

const listeners: (() => void)[] = [];
let listening: Promise<PluginListenerHandle> | undefined;

/**
 * Replaces what Android's back key does. Only the latest listener is called, so that a sheet closes before its screen is left. Other
 * phones and browsers have no such key.
 */
export function onAndroidBackKey(pressed: () => void): () => void {
  if (!Capacitor.isNativePlatform()) return () => {};
  listeners.push(pressed);
  listening ??= App.addListener('backButton', () => listeners.at(-1)?.());
  return () => {
    listeners.splice(listeners.indexOf(pressed), 1);
    if (listeners.length) return;
    void listening?.then(({ remove }) => remove());
    listening = undefined;
  };
}

export const exitApp = () => App.exitApp();
