import { useEffect, useLayoutEffect, useRef } from 'react';
import { useNavigationType } from 'react-router';
import { ignoreSecondTap } from './navigation';
import { useVisitMemory } from './visitState';

/** Describes a button or link, so that it can be found again after its screen has been redrawn. */
interface Control {
  words: string;
  /** The key of its row, if it is in a list: in a long list, different rows may be rendered by then. */
  row?: string;
  /** Its position among controls with the same text. */
  place: number;
}

/** Only the first text: the rest of a row, such as a count, may have changed. */
const wordsOf = (control: Element) =>
  control.getAttribute('aria-label') ?? document.createTreeWalker(control, NodeFilter.SHOW_TEXT).nextNode()?.textContent ?? '';

const rowOf = (control: Element) => control.closest<HTMLElement>('[data-row]')?.dataset.row;

const controlsLike = ({ words, row }: Omit<Control, 'place'>) =>
  [...document.querySelectorAll<HTMLElement>('button, a')].filter((control) => rowOf(control) === row && wordsOf(control) === words);

/** Rows may load a moment after their screen. */
const patienceSeconds = 3;

/**
 * Announces each new screen to the browser's tab and to screen readers: sets the title, and moves the focus to the heading. When the
 * user goes back, the focus returns to the control they had tapped.
 */
export function useArrival(): void {
  const { recall, keep } = useVisitMemory<Control>('control');
  const isReturn = useNavigationType() === 'POP';
  const isStart = useRef(true);

  // On a busy phone, the previous screen may appear long after the tap on "Back".
  useLayoutEffect(() => {
    if (isReturn && !isStart.current) void ignoreSecondTap();
  }, [recall, isReturn]);

  useEffect(() => {
    const heading = document.querySelector('h1');
    const tellTitle = (of = heading) => {
      document.title = [...new Set([of?.textContent, 'Gradum'])].filter(Boolean).join(' · ');
    };
    tellTitle();
    const changes = new MutationObserver(() => tellTitle());
    if (heading) changes.observe(heading, { characterData: true, childList: true, subtree: true });
    // A screen with several slides has a heading on each.
    const reached = ({ target }: FocusEvent) => (target as HTMLElement).matches('h1') && tellTitle(target as HTMLHeadingElement);
    addEventListener('focusin', reached);

    function tapped({ target }: MouseEvent): void {
      const control = (target as Element).closest<HTMLElement>('button, a');
      // Controls in a dialog won't exist any more when the user comes back.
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

/** Moves the focus to the control that the user had tapped or, without one, to the heading. If a field already has the focus, it stays there. */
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
