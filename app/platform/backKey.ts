import { App } from '@capacitor/app';
import { Capacitor, type PluginListenerHandle } from '@capacitor/core';

const listeners: (() => void)[] = [];
let listening: Promise<PluginListenerHandle> | undefined;

/**
 * Android's back key, in place of what the system does with it. Only the latest listener hears it,
 * so that a sheet closes before its screen is left. Other phones and browsers have no such key.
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
