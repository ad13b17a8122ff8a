import { useEffect, useRef } from 'react';
import { useNavigationType } from 'react-router';
import { useVisitMemory } from './visitState';

/** A button or a link, as it can be found again when its screen has been drawn anew. */
interface Control {
  words: string;
  /** The place of its row, where it is in a list: of a long one, other rows may exist then. */
  row?: string | null;
  /** Among those there that say the same. */
  place: number;
}

/** The first words alone: what follows in a row may have changed meanwhile, such as a count. */
const wordsOf = (control: Element) =>
  control.getAttribute('aria-label') ?? document.createTreeWalker(control, NodeFilter.SHOW_TEXT).nextNode()?.textContent ?? '';

const rowOf = (control: Element) => control.closest('[aria-posinset]')?.ariaPosInSet;

const controlsLike = ({ words, row }: Omit<Control, 'place'>) =>
  [...document.querySelectorAll<HTMLElement>('button, a')].filter((control) => rowOf(control) === row && wordsOf(control) === words);

/** Rows may come a moment after their screen. */
const patienceSeconds = 3;

/**
 * The browser's tab and a screen reader learn of each screen that comes on show: by its title, and by the focus on its heading.
 * Back at an earlier visit, the focus is on what led away from it.
 */
export function useArrival(): void {
  const { recall, keep } = useVisitMemory<Control>('control');
  const isReturn = useNavigationType() === 'POP';
  const isStart = useRef(true);

  useEffect(() => {
    const heading = document.querySelector('h1');
    const tellTitle = (of = heading) => {
      document.title = [...new Set([of?.textContent, 'Gradum'])].filter(Boolean).join(' · ');
    };
    tellTitle();
    const changes = new MutationObserver(() => tellTitle());
    if (heading) changes.observe(heading, { characterData: true, childList: true, subtree: true });
    // A screen of several slides has a heading for each.
    const reached = ({ target }: FocusEvent) => (target as HTMLElement).matches('h1') && tellTitle(target as HTMLHeadingElement);
    addEventListener('focusin', reached);

    function tapped({ target }: MouseEvent): void {
      const control = (target as Element).closest<HTMLElement>('button, a');
      // What lies over the screen will be gone.
      if (!control || control.closest('dialog')) return;
      const left = { words: wordsOf(control), row: rowOf(control) };
      keep({ ...left, place: controlsLike(left).indexOf(control) });
    }
    addEventListener('click', tapped, true);

    const stopWaiting = isStart.current ? undefined : takeFocus(heading, isReturn ? recall() : undefined);
    isStart.current = false;
    return () => {
      changes.disconnect();
      removeEventListener('focusin', reached);
      removeEventListener('click', tapped, true);
      stopWaiting?.();
    };
  }, [recall, keep]);
}

/** Nothing scrolls by it, and a field that has taken the focus already keeps it. */
function takeFocus(heading: HTMLElement | null, left?: Control): (() => void) | undefined {
  const find = () => left && controlsLike(left)[left.place];
  const isFree = () => [document.body, heading].includes(document.activeElement as HTMLElement);
  if (!heading || !isFree()) return;
  heading.tabIndex = -1;
  (find() ?? heading).focus({ preventScroll: true });
  if (!left || find()) return;

  const looking = setInterval(() => {
    if (!isFree()) clearInterval(looking);
    else if (find()) find()!.focus({ preventScroll: true });
  }, 100);
  setTimeout(clearInterval, patienceSeconds * 1000, looking);
  return () => clearInterval(looking);
}
