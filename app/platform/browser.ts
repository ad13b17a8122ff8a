import { App } from '@capacitor/app';
import { Browser } from '@capacitor/browser';
import { Capacitor } from '@capacitor/core';

/** Where a link opens: over the app, or in the phone's own browser. */
export type Target = 'IN_APP_BROWSER' | 'SYSTEM';

const openable = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** Opens web pages, mail addresses and telephone numbers; anything else, such as a script, stays closed. */
export async function openLink(address: string, target: Target = 'IN_APP_BROWSER'): Promise<boolean> {
  const url = URL.canParse(address) && new URL(address);
  if (!url || !openable.has(url.protocol)) return false;
  const isPage = url.protocol.startsWith('http');
  if (isPage && target === 'IN_APP_BROWSER' && Capacitor.isNativePlatform()) await Browser.open({ url: url.href });
  else if (isPage) window.open(url.href, '_blank', 'noopener');
  else location.assign(url.href);
  return true;
}

/** The app is a phone's own, and no page in a browser. */
export const isInShell = () => Capacitor.isNativePlatform();

/** Opens a page that leads back to the app. In a plain browser it takes the app's place until then. */
export async function leaveForPage(address: string): Promise<void> {
  if (isInShell()) await Browser.open({ url: address });
  else location.assign(address);
}

/** Hears each link to the app that a page in the phone's browser has opened, also the one that has started the app. */
export async function onLinkToApp(opened: (link: URL) => void): Promise<void> {
  if (!isInShell()) return;
  await App.addListener('appUrlOpen', ({ url }) => {
    // Android closes the page by itself.
    Browser.close().catch(() => {});
    opened(new URL(url));
  });
}
