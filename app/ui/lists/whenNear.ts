/** Rows are loaded and rendered this far ahead, so that most people never see a gap or the end of the list. */
const rootMargin = '800px';

const listeners = new WeakMap<Element, (isNear: boolean) => void>();

/** One observer for the page, and one for each sheet that scrolls: with one for each element, a phone would be too slow. */
const observers = new WeakMap<Element | Document, IntersectionObserver>();

function observerIn(root: Element | Document): IntersectionObserver {
  const known = observers.get(root);
  if (known) return known;
  const observer = new IntersectionObserver(
    (moments) => {
      // A busy phone may report several changes at once. Only the last one counts.
      const latest = new Map(moments.map(({ target, isIntersecting }) => [target, isIntersecting]));
      for (const [target, isNear] of latest) listeners.get(target)?.(isNear);
    },
    { root, rootMargin },
  );
  observers.set(root, observer);
  return observer;
}

/** Calls `tell` whenever the element gets near the screen, or moves away from it. Returns a function that stops this. */
export function watchNearness(element: Element, tell: (isNear: boolean) => void): () => void {
  const observer = observerIn(element.closest('dialog') ?? document);
  listeners.set(element, tell);
  observer.observe(element);
  return () => observer.unobserve(element);
}

/** Calls `act` when the element gets near the screen. Returns a function that stops this. */
export const whenNear = (element: Element, act: () => void): (() => void) => watchNearness(element, (isNear) => isNear && act());
