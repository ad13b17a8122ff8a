import { App } from '@capacitor/app';
import { Browser } from '@capacitor/browser';
import { Capacitor } from '@capacitor/core';
import { NotOpened, openOtherApp } from './otherApps';

/** Where a link opens: over the app, or in the phone's own browser. */
export type Target = 'IN_APP_BROWSER' | 'SYSTEM';

const openable = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** People write the address of a page without its beginning. */
const wholeAddress = (address: string) => [address, `https://${address}`].find((one) => URL.canParse(one));

/** Opens web pages, mail addresses and telephone numbers; anything else, such as a script, stays closed. Fails with `NotOpened`. */
export async function openLink(address: string, target: Target = 'IN_APP_BROWSER'): Promise<void> {
  const { href, protocol } = new URL(wholeAddress(address) ?? 'about:blank');
  if (!openable.has(protocol)) throw new NotOpened(protocol);
  if (!protocol.startsWith('http')) await openOtherApp(href);
  else if (target === 'IN_APP_BROWSER' && isInShell()) await Browser.open({ url: href });
  // The shell hands other pages to the phone's browser and stays. An iPhone lets no window open but in the tap itself.
  else if (isInShell()) location.assign(href);
  else openPage(href, protocol);
}

function openPage(address: string, protocol: string): void {
  const page = window.open(address, '_blank');
  // A browser keeps pages closed that come long after the tap.
  if (!page) throw new NotOpened(protocol);
  page.opener = null;
}

/** The app is a phone's own, and no page in a browser. */
export const isInShell = () => Capacitor.isNativePlatform();

/** Opens a page that leads back to the app. In a plain browser it takes the app's place until then, and that of the frame around it. */
export async function leaveForPage(address: string): Promise<void> {
  if (isInShell()) await Browser.open({ url: address });
  else top!.location.assign(address);
}

/** Hears each link to the app that a page in the phone's browser has opened, also the one that has started the app. */
export async function onLinkToApp(opened: (link: URL) => void): Promise<void> {
  if (!isInShell()) return;
  await App.addListener('appUrlOpen', ({ url }) => {
    // Android closes the page by itself, and one that is closed twice may come back.
    if (Capacitor.getPlatform() === 'ios') Browser.close().catch(() => {});
    opened(new URL(url));
  });
}
