import { useLayoutEffect, useRef } from 'react';

/** In pixels. */
const longestFade = 40;

/** For a row of tabs that may be wider than the phone: scrolls the selected tab to the middle, and fades out each end that hides more tabs. */
export function useTabScroll(selected: number) {
  const row = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const bar = row.current!;
    const tab = bar.children[selected] as HTMLElement;
    const fade = () => {
      const hidden = { before: bar.scrollLeft, after: bar.scrollWidth - bar.clientWidth - bar.scrollLeft };
      for (const [end, width] of Object.entries(hidden)) bar.style.setProperty(`--fade-${end}`, `${Math.min(width, longestFade)}px`);
    };
    const show = () => {
      bar.scrollLeft = tab.offsetLeft - (bar.clientWidth - tab.offsetWidth) / 2;
      fade();
    };
    show();
    bar.addEventListener('scroll', fade);
    // A number beside a label may appear later and change the widths.
    const resizes = new ResizeObserver(show);
    for (const one of [bar, ...bar.children]) resizes.observe(one);
    return () => {
      bar.removeEventListener('scroll', fade);
      resizes.disconnect();
    };
  }, [selected]);
  return row;
}
