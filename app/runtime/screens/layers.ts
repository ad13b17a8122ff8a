import { onAndroidBackKey } from '../../platform/backKey';

/** The part of the page that can be used: the topmost dialog or, without one, the whole page. */
export const inFront = (): HTMLElement => [...document.querySelectorAll<HTMLElement>('dialog[open]')].at(-1) ?? document.body;

/** For each layer over the screen, such as a sheet, the function that closes it. The topmost is last. */
const layers: (() => void)[] = [];

/** The height of a history entry: 0 for the screen's own, 1 for that of the first layer, and so on. */
const heightOf = (state: { height?: number } | null) => state?.height ?? 0;

/** The height of the current entry. */
let height = 0;

/** How long a step in the history may take. Browsers keep only about 50 entries, and ignore a step to one that is gone. */
export const stepMilliseconds = 2000;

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
  returning ??= new Promise<void>((resolve) => {
    returned = resolve;
    history.go(-steps);
    setTimeout(resolve, stepMilliseconds);
  }).finally(() => {
    returning = undefined;
  });
  await returning;
}

/**
 * Handles history steps that stay on the same screen, and hides them from the router. Call this before the router starts, because it must
 * get each step first.
 */
export function watchLayers(keyOnShow: () => string): void {
  // After a reload, layers are gone, but their entries are still in the history.
  height = heightOf(history.state);
  const stepped = (event: PopStateEvent) => {
    const before = height;
    height = heightOf(event.state);
    if (!returning && (event.state?.key ?? 'default') !== keyOnShow()) return;
    event.stopImmediatePropagation();
    if (returning) returned();
    else if (height < layers.length) layers.at(-1)!();
    else if (height < before) history.back();
  };
  addEventListener('popstate', stepped, true);
}
