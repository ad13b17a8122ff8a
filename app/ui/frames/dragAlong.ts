/** Further than a click wanders. */
const start = 6;

/** Lets a mouse push a strip along, as a finger does. Whoever has pushed it does not mean the card under the mouse. */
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
  // A click without detail comes from a key.
  strip.addEventListener('click', (event) => isPushed && event.detail && event.stopPropagation(), { signal, capture: true });
  return () => listening.abort();
}
