import { Capacitor } from '@capacitor/core';
import { Keyboard } from '@capacitor/keyboard';
import { isAndroid } from './device';

interface KeyboardListener {
  willShow(): void;
  didHide(): void;
}

/** If the page loses more than this share of the window's height, a keyboard has opened. A toolbar takes less. */
const keyboardShare = 0.2;

/** Uses the phone's own events or, in a browser, the space that the page loses to the keyboard. */
export function onKeyboard({ willShow, didHide }: KeyboardListener): () => void {
  if (Capacitor.isNativePlatform()) {
    const listening = [Keyboard.addListener('keyboardWillShow', willShow), Keyboard.addListener('keyboardDidHide', didHide)];
    return () => {
      for (const listener of listening) void listener.then(({ remove }) => remove());
    };
  }
  const viewport = window.visualViewport;
  if (!viewport) return () => {};
  let isShown = false;
  const resized = () => {
    const takes = viewport.height * viewport.scale < window.innerHeight * (1 - keyboardShare);
    if (takes === isShown) return;
    isShown = takes;
    if (takes) willShow();
    else didHide();
  };
  viewport.addEventListener('resize', resized);
  return () => viewport.removeEventListener('resize', resized);
}

/** The bar above the keyboard with buttons to go to the next field. Android has none. */
export async function showAccessoryBar(): Promise<void> {
  if (Capacitor.isNativePlatform() && !isAndroid()) await Keyboard.setAccessoryBarVisible({ isVisible: true });
}

/** Reports how much of the window's height the keyboard leaves free, at first and after every change. */
export function onFreeHeight(changed: (height: number) => void): () => void {
  const viewport = window.visualViewport;
  if (!viewport) return () => {};
  const tell = () => changed(viewport.height * viewport.scale);
  tell();
  viewport.addEventListener('resize', tell);
  return () => viewport.removeEventListener('resize', tell);
}

/** Reports how much of the bottom of the page the keyboard covers, at first and after every change. */
export function onCoveredFoot(changed: (height: number) => void): () => void {
  const viewport = window.visualViewport;
  if (!viewport) return () => {};
  const tell = () => changed(Math.max(0, window.innerHeight - viewport.offsetTop - viewport.height * viewport.scale));
  tell();
  for (const change of ['resize', 'scroll']) viewport.addEventListener(change, tell);
  return () => {
    for (const change of ['resize', 'scroll']) viewport.removeEventListener(change, tell);
  };
}

/**
 * Whether a key only chooses a suggestion of the keyboard, as Enter does in Japanese and Chinese. Safari marks that only by the key code.
 */
export const isForSuggestion = ({ isComposing, keyCode }: KeyboardEvent): boolean => isComposing || keyCode === 229;
