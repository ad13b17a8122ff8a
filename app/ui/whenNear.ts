/** So early do more rows come that most people never see the end of those that are there. */
const rootMargin = '800px';

/** Acts when somebody scrolls near the element. Gives the way to stop it. */
export function whenNear(element: HTMLElement, act: () => void): () => void {
  // A busy phone tells of several moments at once.
  const observer = new IntersectionObserver((moments) => moments.some(({ isIntersecting }) => isIntersecting) && act(), { rootMargin });
  observer.observe(element);
  return () => observer.disconnect();
}
