/** In pixels. If the mouse moves less than this, it is a click. */
const start = 6;

/** Lets a mouse drag a strip sideways. The click at the end of a drag is ignored. */
export function dragAlong(strip: HTMLElement): () => void {
  const listening = new AbortController();
  const { signal } = listening;
  let from: { x: number; scrolled: number } | undefined;
  let isPushed = false;

  strip.addEventListener(
    'pointerdown',
    ({ pointerType, clientX }) => {
      isPushed = false;
      from = pointerType === 'mouse' ? { x: clientX, scrolled: strip.scrollLeft } : undefined;
    },
    { signal },
  );
  strip.addEventListener(
    'pointermove',
    ({ buttons, clientX, pointerId }) => {
      if (!from || !buttons) return;
      const distance = clientX - from.x;
      if (!isPushed && Math.abs(distance) < start) return;
      isPushed = true;
      strip.setPointerCapture(pointerId);
      strip.scrollTo({ left: from.scrolled - distance, behavior: 'instant' });
    },
    { signal },
  );
  // A click without `detail` comes from the keyboard.
  strip.addEventListener('click', (event) => isPushed && event.detail && event.stopPropagation(), { signal, capture: true });
  return () => listening.abort();
}
