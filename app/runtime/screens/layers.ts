import { onAndroidBackKey } from '../../platform/backKey';

/** What can be read and tapped: the dialog that lies over all others, or the page. */
export const inFront = (): HTMLElement => [...document.querySelectorAll<HTMLElement>('dialog[open]')].at(-1) ?? document.body;

/** What asks each layer to close that lies over the screen, such as a sheet. The uppermost is the last. */
const layers: (() => void)[] = [];

/**
 * A browser's way back leads through its history, so each layer has an entry there, above the screen's own. It stays when the
 * layer is closed otherwise, for the next one, and nobody notices it.
 */
const heightOf = (state: { height?: number } | null) => state?.height ?? 0;

/** The height of the present entry. */
let height = 0;
let returning: Promise<void> | undefined;
let returned = () => {};

/** The way back, by Android's key and in a browser, asks to close this before it leaves the screen. */
export function lieOverScreen(close: () => void): () => void {
  layers.push(close);
  const stopListening = onAndroidBackKey(close);
  if (height < layers.length) {
    height += 1;
    history.pushState({ ...history.state, idx: history.state.idx + 1, height }, '');
  }
  return () => {
    stopListening();
    layers.splice(layers.indexOf(close), 1);
  };
}

/** Where the screen on show stands in the history. */
export const placeOfScreen = (): number => (history.state?.idx ?? 0) - heightOf(history.state);

/** For whoever leaves the screen, so that the history holds nothing but screens between it and the next one. */
export async function backToScreen(): Promise<void> {
  if (!height) return;
  returning ??= new Promise((resolve) => {
    returned = resolve;
    history.go(-height);
  });
  await returning;
}

/** Must hear of each step through the history before the router does, and keeps from it those that stay at the screen on show. */
export function watchLayers(keyOnShow: () => string): void {
  // What lay over the screen is gone once the page is loaded again, and its entry becomes the screen's. The one below may be
  // missing: browsers lose it that load the page again in the moment in which something opens.
  let hasDouble = heightOf(history.state) > 0;
  if (hasDouble) history.replaceState({ ...history.state, idx: placeOfScreen(), height: 0 }, '');
  const stepped = (event: PopStateEvent) => {
    const before = height;
    height = heightOf(event.state);
    if ((event.state?.key ?? 'default') !== keyOnShow()) return;
    event.stopImmediatePropagation();
    if (returning) {
      returned();
      returning = undefined;
    } else if (height < layers.length) layers.at(-1)!();
    else if (height < before) history.back();
    else if (hasDouble) {
      hasDouble = false;
      history.back();
    }
  };
  addEventListener('popstate', stepped, true);
}
