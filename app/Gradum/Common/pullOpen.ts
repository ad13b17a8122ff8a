/** In pixels: the width of the edge where a swipe can start. */
const edge = 32;
const enough = 60;

/** Lets the user pull a panel in from the left edge of the screen. */
export function pullOpen(open: () => void): () => void {
  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };
  let from: { x: number; y: number } | undefined;

  function moved({ changedTouches: [touch] }: TouchEvent): void {
    if (!from || !touch) return;
    const across = touch.clientX - from.x;
    const isScrolling = Math.abs(touch.clientY - from.y) > Math.abs(across);
    if (isScrolling) from = undefined;
    else if (across > enough) open();
  }
  function touched({ touches: [touch, second], target }: TouchEvent): void {
    const touchedElement = target as HTMLElement;
    const isAtEdge = touch && !second && touch.clientX < edge;
    const isSwipe = isAtEdge && !document.querySelector('dialog[open]') && !isInScrolledRow(touchedElement);
    // Copied, because Safari may reuse the touch object for later events.
    from = isSwipe ? { x: touch.clientX, y: touch.clientY } : undefined;
    // If new content replaces this element during the swipe, the moves no longer reach the document. Browsers report few of them, so a quick
    // swipe may be over before the next one.
    for (const event of ['touchmove', 'touchend'] as const) touchedElement.addEventListener(event, moved, options);
  }
  document.addEventListener('touchstart', touched, options);
  return () => listening.abort();
}

/** Whether the element is in a row of tiles that has been scrolled. There, the swipe scrolls the row back. */
function isInScrolledRow(touched: Element): boolean {
  for (let element: Element | null = touched; element; element = element.parentElement) if (element.scrollLeft > 0) return true;
  return false;
}
