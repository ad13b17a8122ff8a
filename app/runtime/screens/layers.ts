import { onAndroidBackKey } from '../../platform/backKey';

/** The part of the page that can be used: the topmost dialog or, without one, the whole page. */
export const inFront = (): HTMLElement => [...document.querySelectorAll<HTMLElement>('dialog[open]')].at(-1) ?? document.body;

/** For each layer over the screen, such as a sheet, the function that closes it. The topmost is last. */
const layers: (() => void)[] = [];

/**
 * Going back in a browser follows its history, so each open layer gets a history entry on top of the screen's own. If the layer is
 * closed in another way, its entry stays and is reused for the next one.
 */
const heightOf = (state: { height?: number } | null) => state?.height ?? 0;

/** The number of layer entries in the history up to the current one. */
let height = 0;
let returning: Promise<void> | undefined;
let returned = () => {};

/** Makes the back key and the browser's back button close this layer before they leave the screen. */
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

/** Call this before leaving a screen, so that no layer entries remain in the history. */
export async function backToScreen(): Promise<void> {
  if (!height) return;
  returning ??= new Promise((resolve) => {
    returned = resolve;
    history.go(-height);
  });
  await returning;
}

/** Must get every history step before the router does, and hides those that stay on the same screen from it. */
export function watchLayers(keyOnShow: () => string): void {
  // After a reload, layers are gone, so their entry becomes the screen's. The screen's own entry may be missing: browsers lose it if
  // the page is reloaded at the moment when a layer opens.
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
