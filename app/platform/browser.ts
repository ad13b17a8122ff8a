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
