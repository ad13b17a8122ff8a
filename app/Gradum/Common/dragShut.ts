/** In pixels: a tap never moves this far. */
const start = 8;
const enough = 60;

/** Lets the user close a panel by pushing it off the left edge of the screen. */
export function dragShut(panel: HTMLElement, shut: () => void): () => void {
  const listening = new AbortController();
  const on = (event: 'pointerdown' | 'pointermove' | 'pointerup' | 'pointercancel', listener: (event: PointerEvent) => void) =>
    panel.addEventListener(event, listener, { signal: listening.signal });
  let from = Number.NaN;
  const letGo = () => {
    from = Number.NaN;
    panel.style.cssText = '';
  };

  on('pointerdown', ({ clientX }) => {
    from = clientX;
  });
  on('pointermove', ({ clientX, pointerId }) => {
    const distance = from - clientX;
    if (distance > start) panel.setPointerCapture(pointerId);
    // Without `pointer-events: none`, Safari would also click the entry under the mouse when it is released.
    if (panel.hasPointerCapture(pointerId)) panel.style.cssText = `transition: none; pointer-events: none; transform: translateX(${-Math.max(0, distance)}px)`;
  });
  on('pointerup', ({ clientX }) => {
    const isEnough = from - clientX > enough;
    letGo();
    if (isEnough) shut();
  });
  on('pointercancel', letGo);
  return () => listening.abort();
}
