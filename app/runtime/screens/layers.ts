import { onAndroidBackKey } from '../../platform/backKey';

/** The part of the page that can be used: the topmost dialog or, without one, the whole page. */
export const inFront = (): HTMLElement => [...document.querySelectorAll<HTMLElement>('dialog[open]')].at(-1) ?? document.body;

/** For each layer over the screen, such as a sheet, the function that closes it. The topmost is last. */
const layers: (() => void)[] = [];

/** The height of a history entry: 0 for the screen's own, 1 for that of the first layer, and so on. */
const heightOf = (state: { height?: number } | null) => state?.height ?? 0;

/** The height of the current entry. */
let height = 0;
let returning: Promise<void> | undefined;
let returned = () => {};

/**
 * Makes the back key and the browser's back button close this layer before they leave the screen. Going back in a browser follows its
 * history, so each layer gets an entry on top of the screen's own. If the layer is closed in another way, its entry stays and is reused
 * for the next one.
 */
export function openLayer(close: () => void): () => void {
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

/** The position of the current screen in the history. */
export const placeOfScreen = (): number => (history.state?.idx ?? 0) - heightOf(history.state);

/**
 * Call this before leaving a screen, so that no layer entries remain in the history. With `further`, also goes back by that many screens;
 * the router doesn't notice, so open another screen there at once.
 */
export async function backToScreen(further = 0): Promise<void> {
  const steps = height + further;
  if (!steps) return;
  returning ??= new Promise((resolve) => {
    returned = resolve;
    history.go(-steps);
  });
  await returning;
}

/**
 * Handles history steps that stay on the same screen, and hides them from the router. Call this before the router starts, because it must
 * get each step first.
 */
export function watchLayers(keyOnShow: () => string): void {
  // After a reload, layers are gone, so the current entry becomes the screen's. Going back must then skip the screen's earlier entry, if
  // there is one: browsers lose it if the page is reloaded at the moment when a layer opens.
  let hasDouble = heightOf(history.state) > 0;
  if (hasDouble) history.replaceState({ ...history.state, idx: placeOfScreen(), height: 0 }, '');
  const stepped = (event: PopStateEvent) => {
    const before = height;
    height = heightOf(event.state);
    if (!returning && (event.state?.key ?? 'default') !== keyOnShow()) return;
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
