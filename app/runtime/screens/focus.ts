import { inFront } from './layers';

/** The position of a control, which may have been removed since. */
interface Place {
  control: HTMLElement;
  /** The elements around it, innermost first, each with the sibling before it. */
  around: { parent: HTMLElement; before: Element | null }[];
  /** Its row and the neighbouring ones, in the order in which they get the focus. */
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

/** Controls that are tapped. Text fields are left out: focusing one would open the keyboard. */
const controls = 'button, a, summary, [type="checkbox"], [type="radio"]';

const isAfter = (element: Element, other: Element) => Boolean(element.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING);

/** The control that opened each dialog; `undefined` if it opened by itself. */
const openers = new WeakMap<HTMLElement, Place | undefined>();

/** Where to move the focus after a control has disappeared: to its row or the row that replaced it, to what was beside it, or to the next control. */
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
    // Make the row focusable only while it has the focus.
    element.addEventListener('blur', () => element.removeAttribute('tabindex'), { once: true });
  }
  element.focus({ preventScroll: true });
}

/** Whether a bar covers part of the element, or it extends beyond the screen. */
function isCovered(element: HTMLElement): boolean {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  const [middle, centre] = [(left + right) / 2, (top + bottom) / 2];
  // Parts of the same row or label may lie on top of the element. They don't count.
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

/** In milliseconds. Gives the next screen, or a field with autofocus, time to take the focus first. */
const patience = 100;

/**
 * For people who use a keyboard or a screen reader: keeps the focused control visible. If it disappears, for example because it was
 * used, the focus moves to something nearby.
 */
export function keepFocus(): void {
  let latest: Place | undefined;
  let usesKeys = false;
  let willLook = false;

  function remember(control: HTMLElement): void {
    const dialog = control.closest('dialog');
    if (dialog && !openers.has(dialog)) openers.set(dialog, latest);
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
  // Some phones don't focus a control when it is tapped.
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
    ({ key }) => {
      // Other keys may come from typing on a phone.
      if (key === 'Tab') usesKeys = true;
    },
    true,
  );
  new MutationObserver(() => {
    if (!willLook) setTimeout(look, patience);
    willLook = true;
  }).observe(document.body, { subtree: true, childList: true, attributeFilter: ['disabled', 'inert'] });
}
