import { useLayoutEffect, useRef } from 'react';

/** Scrolls the selected item to the middle, if large text makes the bar wider than the phone. */
export function useScrollToChosen<Bar extends HTMLElement>(place: number) {
  const bar = useRef<Bar>(null);
  useLayoutEffect(() => {
    const { current } = bar;
    const chosen = current!.children[place] as HTMLElement | undefined;
    if (!chosen) return;
    const show = () => {
      current!.scrollLeft = chosen.offsetLeft - (current!.clientWidth - chosen.offsetWidth) / 2;
    };
    show();
    // A number beside a label may appear later and change the widths.
    const resizes = new ResizeObserver(show);
    resizes.observe(chosen);
    return () => resizes.disconnect();
  }, [place]);
  return bar;
}
