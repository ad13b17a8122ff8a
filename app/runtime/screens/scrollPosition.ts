import { useLayoutEffect } from 'react';
import { positionToRestore } from './navigation';
import { useVisitMemory } from './visitState';

/** A row of a list, and its distance from the top of the screen in pixels. */
interface Row {
  key: string;
  top: number;
}

const rowWith = (key: string) => document.querySelector<HTMLElement>(`main [data-row="${CSS.escape(key)}"]`);

/** In pixels. If the user has scrolled less, they should see new rows at the top. */
export const nearTop = 150;

const headerHeight = 56;

/** The first row of a page or sheet that is on the screen or below it. */
export const firstInSight = (scroller: Element): HTMLElement | undefined =>
  [...scroller.querySelectorAll<HTMLElement>('[data-row]')].find((row) => row.getBoundingClientRect().bottom > headerHeight);

/** The first row on the screen, if any. If several lists have a row with its key, there is none. */
function rowInSight(): Row | null {
  const row = firstInSight(document.body);
  if (!row || scrollY < nearTop) return null;
  const key = row.dataset.row!;
  const { top } = row.getBoundingClientRect();
  return top < innerHeight && rowWith(key) === row ? { key, top } : null;
}

/** The first row that was on the screen when the user left this visit. */
export const useRowLeft = () => useVisitMemory<Row | null>('row in sight');

const secondsHeld = 3;

/**
 * Keeps the scroll position when the user goes back, so that the same row is at the same place. The screen may load late and the list may
 * have new rows, so the position is corrected until the user touches the screen.
 */
export function useHeldPosition(): void {
  const { recall, keep } = useRowLeft();
  useLayoutEffect(() => {
    const scrolled = positionToRestore();
    const letGo = typeof scrolled === 'number' ? hold(scrolled, recall()) : undefined;
    return () => {
      letGo?.();
      // React calls this before it removes the screen from the page.
      keep(rowInSight());
    };
  }, [recall, keep]);
}

function hold(scrolled: number, left?: Row | null): () => void {
  let frame = 0;
  let before: string;
  function correct(): void {
    const row = left && rowWith(left.key);
    const position = row ? row.getBoundingClientRect().top + scrollY - left.top : scrolled;
    const layout = `${Math.round(position)} ${document.body.scrollHeight}`;
    if (layout !== before) scrollTo(0, position);
    before = layout;
    frame = requestAnimationFrame(correct);
  }

  const held = new AbortController();
  // Turn off the browser's own way of holding the position: while a list is still being drawn, it would follow the wrong row.
  const { style } = document.documentElement;
  style.setProperty('overflow-anchor', 'none');
  const letGo = () => {
    style.removeProperty('overflow-anchor');
    cancelAnimationFrame(frame);
    clearTimeout(end);
    held.abort();
  };
  const end = setTimeout(letGo, secondsHeld * 1000);
  for (const touch of ['pointerdown', 'wheel', 'keydown']) addEventListener(touch, letGo, held);
  correct();
  return letGo;
}
