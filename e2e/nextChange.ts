import type { JSHandle, Page } from '@playwright/test';

interface Motion {
  /** The pseudo-element that moves, such as `::view-transition-new(root)`. */
  part: string;
  name: string;
}

/** Call this before the next change between screens. `motions` then resolves with its animations, which may last only 120 ms. */
export function nextChange(page: Page): Promise<JSHandle<{ motions: Promise<Motion[]> }>> {
  return page.evaluateHandle(() => {
    const start = document.startViewTransition.bind(document);
    const motions = new Promise<Motion[]>((resolve) => {
      document.startViewTransition = (change) => {
        const transition = start(change);
        const read = () =>
          document.getAnimations().map((motion) => ({
            part: (motion.effect as KeyframeEffect).pseudoElement ?? '',
            name: (motion as CSSAnimation).animationName,
          }));
        void transition.ready.then(() => resolve(read().filter(({ part }) => part.startsWith('::view-transition'))));
        return transition;
      };
    });
    return { motions };
  });
}
