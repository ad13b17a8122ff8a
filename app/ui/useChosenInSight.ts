import { useLayoutEffect, useRef } from 'react';

/** For a bar that is wider than the phone where letters are large: what is chosen stands in its middle. */
export function useChosenInSight<Bar extends HTMLElement>(place: number) {
  const bar = useRef<Bar>(null);
  useLayoutEffect(() => {
    const chosen = bar.current!.children[place] as HTMLElement | undefined;
    if (chosen) bar.current!.scrollLeft = chosen.offsetLeft - (bar.current!.clientWidth - chosen.offsetWidth) / 2;
  }, [place]);
  return bar;
}
