/** In pixels: the width of the edge where a swipe can start. */
const edge = 32;
const enough = 60;

/** Lets the user pull a panel in from the left edge of the screen. */
export function pullOpen(open: () => void): () => void {
  const listening = new AbortController();
  const on = (event: 'touchstart' | 'touchmove', listener: (event: TouchEvent) => void) =>
    document.addEventListener(event, listener, { signal: listening.signal, passive: true });
  let from: Touch | undefined;

  on('touchstart', ({ touches: [touch, second], target }) => {
    const isAtEdge = touch && !second && touch.clientX < edge;
    from = isAtEdge && !document.querySelector('dialog[open]') && !isInScrolledRow(target) ? touch : undefined;
  });
  on('touchmove', ({ touches: [touch] }) => {
    if (!from || !touch) return;
    const across = touch.clientX - from.clientX;
    const isScrolling = Math.abs(touch.clientY - from.clientY) > Math.abs(across);
    if (isScrolling) from = undefined;
    else if (across > enough) open();
  });
  return () => listening.abort();
}

/** Whether the touch is in a row of tiles that has been scrolled. There, the swipe scrolls the row back. */
function isInScrolledRow(target: EventTarget | null): boolean {
  for (let element = target as Element | null; element; element = element.parentElement) if (element.scrollLeft > 0) return true;
  return false;
}
