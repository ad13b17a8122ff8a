import { firstInSight, nearTop } from '../../runtime/screens/scrollPosition';

/** The first row on the screen when the page or a sheet was last scrolled, and its position there. */
let latest: { row: HTMLElement; scroller: Element; position: number } | undefined;

function positionIn(scroller: Element, row: HTMLElement): number {
  // A sheet moves while it opens, and its rows with it.
  const top = scroller.matches('dialog') ? scroller.getBoundingClientRect().top : 0;
  return row.getBoundingClientRect().top - top + scroller.scrollTop;
}

function scrolled({ target }: Event): void {
  const scroller = target === document ? document.documentElement : (target as Element);
  if (!scroller.matches('html, dialog')) return;
  // Rows may have changed since the last frame.
  steadyRow();
  const row = scroller.scrollTop < nearTop ? undefined : firstInSight(scroller);
  latest = row && { row, scroller, position: positionIn(scroller, row) };
}

// Safari moves what is on the screen if rows above it are added or resized. Other browsers don't.
if (!CSS.supports('overflow-anchor', 'auto')) addEventListener('scroll', scrolled, { capture: true, passive: true });

/** Call this after rows have been added or resized. It moves the row back to where it was. */
export function steadyRow(): void {
  if (!latest?.row.isConnected) return;
  const moved = positionIn(latest.scroller, latest.row) - latest.position;
  latest.position += moved;
  latest.scroller.scrollBy(0, moved);
}
