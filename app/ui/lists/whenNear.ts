/** So early do more rows come that most people never see the end of those that are there. */
const rootMargin = '800px';

const listeners = new WeakMap<Element, (isNear: boolean) => void>();

/** One for the page, and one for each sheet that scrolls by itself: a phone has no time to ask each row where it is. */
const observers = new WeakMap<Element | Document, IntersectionObserver>();

function observerIn(root: Element | Document): IntersectionObserver {
  const known = observers.get(root);
  if (known) return known;
  const observer = new IntersectionObserver(
    (moments) => {
      // A busy phone tells of several moments at once.
      const latest = new Map(moments.map(({ target, isIntersecting }) => [target, isIntersecting]));
      for (const [target, isNear] of latest) listeners.get(target)?.(isNear);
    },
    { root, rootMargin },
  );
  observers.set(root, observer);
  return observer;
}

/** Tells whenever somebody scrolls near the element, or away from it. Gives the way to stop it. */
export function watchNearness(element: Element, tell: (isNear: boolean) => void): () => void {
  const observer = observerIn(element.closest('dialog') ?? document);
  listeners.set(element, tell);
  observer.observe(element);
  return () => observer.unobserve(element);
}

/** Acts when somebody scrolls near the element. Gives the way to stop it. */
export const whenNear = (element: Element, act: () => void): (() => void) => watchNearness(element, (isNear) => isNear && act());
