import { inFront } from './layers';

/** Where a control stands, or stood. */
interface Place {
  control: HTMLElement;
  /** What it stands in, the nearest first, and what stands before it there. */
  around: { parent: HTMLElement; before: Element | null }[];
  /** Its row, and those beside it, in the order in which the focus goes there. */
  rows: HTMLElement[];
}

function placeOf(control: HTMLElement): Place {
  const around: Place['around'] = [];
  for (let element = control; element.parentElement; element = element.parentElement) {
    around.push({ parent: element.parentElement, before: element.previousElementSibling });
  }
  const row = control.closest('li');
  const rows = [row, row?.nextElementSibling, row?.previousElementSibling].filter((one) => one instanceof HTMLElement);
  return { control, around, rows };
}

const canHaveFocus = (element: HTMLElement) =>
  element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert]') && !element.matches(':disabled') && inFront().contains(element);

/** Those that somebody taps: a text field would bring up the keyboard. */
const controls = 'button, a, summary, [type="checkbox"], [type="radio"]';

const isAfter = (element: Element, other: Element) => Boolean(element.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING);

/** What had led to each dialog. */
const openers = new WeakMap<HTMLElement, Place>();

/** Where somebody goes on who was there: at its row or the one that has taken its place, at what stood beside it, or at the next thing to tap. */
function nextTo({ control, around, rows }: Place): HTMLElement | null | undefined {
  if (canHaveFocus(control)) return control;
  const row = rows.find(canHaveFocus);
  if (row) return row;
  const dialog = control.closest('dialog');
  const opener = dialog && !dialog.open && openers.get(dialog);
  if (opener) return nextTo(opener);

  const heading = inFront().querySelector<HTMLElement>('h1, h2');
  const { parent, before } = around.find(({ parent }) => parent.isConnected)!;
  const part = parent.closest('main, dialog');
  if (!part) return heading;
  const start = control.isConnected ? control : before?.isConnected ? before : parent;
  const there = [...part.querySelectorAll<HTMLElement>(controls)].filter((one) => one.tabIndex >= 0 && canHaveFocus(one));
  const next = (some: HTMLElement[]) => some.find((one) => isAfter(start, one) && !before?.contains(one)) ?? some.at(-1);
  return next(there.filter((one) => parent.contains(one))) ?? next(there) ?? heading;
}

function focusOn(element: HTMLElement): void {
  if (element.tabIndex < 0) {
    element.tabIndex = -1;
    // A tap on a row's text is for nobody.
    element.addEventListener('blur', () => element.removeAttribute('tabindex'), { once: true });
  }
  element.focus({ preventScroll: true });
}

/** Whether a bar covers some of it, or it reaches over the edge of the screen. */
function isCovered(element: HTMLElement): boolean {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  const [middle, centre] = [(left + right) / 2, (top + bottom) / 2];
  // Other controls may lie on that of a row.
  const own = element.closest('li, label') ?? element;
  return [
    [middle, top + 2],
    [middle, bottom - 2],
    [left + 2, centre],
    [right - 2, centre],
  ].some(([x, y]) => {
    const met = document.elementFromPoint(x!, y!);
    return !met || !(own.contains(met) || met.contains(own));
  });
}

function bringInSight(element: HTMLElement): void {
  if (isCovered(element)) element.scrollIntoView({ block: 'nearest', inline: 'start', behavior: 'instant' });
  if (isCovered(element)) element.scrollIntoView({ block: 'center', inline: 'nearest', behavior: 'instant' });
}

/** In milliseconds. The next screen, or a field that begins with the focus, goes before. */
const patience = 100;

/**
 * Whoever goes on by keys, or with a screen reader, is never lost: what has the focus is in sight, and when it goes away by what
 * it has done, the focus is beside its place.
 */
export function keepFocus(): void {
  let latest: Place | undefined;
  let usesKeys = false;
  let willLook = false;

  function remember(control: HTMLElement): void {
    const dialog = control.closest('dialog');
    if (dialog && latest && !openers.has(dialog)) openers.set(dialog, latest);
    latest = placeOf(control);
  }

  function look(): void {
    willLook = false;
    const isLost = [document.body, null, latest?.control].includes(document.activeElement as HTMLElement);
    if (!latest || !isLost || canHaveFocus(latest.control)) return;
    const next = nextTo(latest);
    if (next) focusOn(next);
  }

  addEventListener('focusin', ({ target }) => {
    const control = target as HTMLElement;
    remember(control);
    if (usesKeys && !control.matches('h1')) bringInSight(control);
  });
  // Some phones give no focus to what is tapped.
  addEventListener(
    'click',
    ({ target }) => {
      const control = (target as Element).closest<HTMLElement>(controls);
      if (control) remember(control);
    },
    true,
  );
  addEventListener(
    'pointerdown',
    () => {
      usesKeys = false;
      latest = undefined;
    },
    true,
  );
  addEventListener(
    'keydown',
    () => {
      usesKeys = true;
    },
    true,
  );
  new MutationObserver(() => {
    if (!willLook) setTimeout(look, patience);
    willLook = true;
  }).observe(document.body, { subtree: true, childList: true, attributeFilter: ['disabled', 'inert'] });
}
