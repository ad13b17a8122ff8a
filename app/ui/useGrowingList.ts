import { useCallback, useState } from 'react';

const rowsAtATime = 40;

/** Draws a long list as far as somebody scrolls: `end` marks the element behind it. A list for another `search` begins anew. */
export function useGrowingList<Row>(rows: Row[], search: string) {
  const [grown, setGrown] = useState({ search, length: rowsAtATime });
  const length = grown.search === search ? grown.length : rowsAtATime;

  const end = useCallback(
    (element: HTMLElement | null) => {
      if (!element) return;
      const observer = new IntersectionObserver(([seen]) => seen?.isIntersecting && setGrown({ search, length: length + rowsAtATime }), {
        rootMargin: '600px',
      });
      observer.observe(element);
      return () => observer.disconnect();
    },
    [search, length],
  );
  return { shown: rows.slice(0, length), end };
}
