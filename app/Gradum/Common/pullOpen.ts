/** In pixels: the width of the edge where a swipe can start. */
const edge = 32;
const enough = 60;

/** Lets the user pull a panel in from the left edge of the screen. */
export function pullOpen(open: () => void): () => void {
  const listening = new AbortController();
  const on = (event: 'touchstart' | 'touchmove' | 'touchend', listener: (event: TouchEvent) => void) =>
    document.addEventListener(event, listener, { signal: listening.signal, passive: true });
  let from: Touch | undefined;

  on('touchstart', ({ touches: [touch, second], target }) => {
    const isAtEdge = touch && !second && touch.clientX < edge;
    from = isAtEdge && !document.querySelector('dialog[open]') && !isInScrolledRow(target) ? touch : undefined;
  });
  function moved({ changedTouches: [touch] }: TouchEvent): void {
    if (!from || !touch) return;
    const across = touch.clientX - from.clientX;
    const isScrolling = Math.abs(touch.clientY - from.clientY) > Math.abs(across);
    if (isScrolling) from = undefined;
    else if (across > enough) open();
  }
  on('touchmove', moved);
  // Over a row that scrolls, browsers report few moves, so a quick swipe may be over before the next one.
  on('touchend', moved);
  return () => listening.abort();
}

/** Whether the touch is in a row of tiles that has been scrolled. There, the swipe scrolls the row back. */
function isInScrolledRow(target: EventTarget | null): boolean {
  for (let element = target as Element | null; element; element = element.parentElement) if (element.scrollLeft > 0) return true;
  return false;
}
