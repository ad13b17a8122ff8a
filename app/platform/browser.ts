import { App } from '@capacitor/app';
import { Browser } from '@capacitor/browser';
import { Capacitor } from '@capacitor/core';
import { NotOpened, openOtherApp } from './otherApps';

/** Where to open a link: inside the app, or in the phone's own browser. */
type Target = 'IN_APP_BROWSER' | 'SYSTEM';

const openable = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** People often leave out the "https://" of an address. */
const wholeAddress = (address: string) => [address, `https://${address}`].find((one) => URL.canParse(one));

/** Opens web pages, e-mail addresses and phone numbers. Anything else, such as a script, is refused. Throws `NotOpened` on failure. */
export async function openLink(address: string, target: Target = 'IN_APP_BROWSER'): Promise<void> {
  const { href, protocol } = new URL(wholeAddress(address) ?? 'about:blank');
  if (!openable.has(protocol)) throw new NotOpened(protocol);
  if (!protocol.startsWith('http')) await openOtherApp(href);
  else if (target === 'IN_APP_BROWSER' && isInShell()) await Browser.open({ url: href });
  // The shell opens this page in the phone's browser, and the app stays open. `window.open` might fail: iPhones allow it only directly in a tap.
  else if (isInShell()) location.assign(href);
  else openPage(href, protocol);
}

function openPage(address: string, protocol: string): void {
  const page = window.open(address, '_blank');
  // Browsers block a page that opens too long after the tap.
  if (!page) throw new NotOpened(protocol);
  page.opener = null;
}

/** Whether this is the installed app, not a page in a browser. */
export const isInShell = () => Capacitor.isNativePlatform();

/** Opens a page that leads back to the app. In a browser, the page replaces the app and the frame around it. */
export async function leaveForPage(address: string): Promise<void> {
  if (isInShell()) await Browser.open({ url: address });
  else top!.location.assign(address);
}

/** Calls `opened` for each link from the phone's browser to the app, including the one that started it. */
export async function onLinkToApp(opened: (link: URL) => void): Promise<void> {
  if (!isInShell()) return;
  await App.addListener('appUrlOpen', ({ url }) => {
    // Android closes the page itself. Closing it twice may bring it back.
    if (Capacitor.getPlatform() === 'ios') Browser.close().catch(() => {});
    opened(new URL(url));
  });
}
