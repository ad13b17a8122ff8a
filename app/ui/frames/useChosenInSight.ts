import { useLayoutEffect, useRef } from 'react';

/** For a bar that is wider than the phone where letters are large: what is chosen stands in its middle. */
export function useChosenInSight<Bar extends HTMLElement>(place: number) {
  const bar = useRef<Bar>(null);
  useLayoutEffect(() => {
    const { current } = bar;
    const chosen = current!.children[place] as HTMLElement | undefined;
    if (!chosen) return;
    const show = () => {
      current!.scrollLeft = chosen.offsetLeft - (current!.clientWidth - chosen.offsetWidth) / 2;
    };
    show();
    // A number beside its name may come later.
    const resizes = new ResizeObserver(show);
    resizes.observe(chosen);
    return () => resizes.disconnect();
  }, [place]);
  return bar;
}
