import { useCallback, useState } from 'react';
import { whenNear } from './whenNear';

const rowsAtATime = 40;

/** Draws a long list as far as somebody scrolls: `end` marks the element behind it. A list for another `search` begins anew. */
export function useGrowingList<Row>(rows: Row[], search: string) {
  const [grown, setGrown] = useState({ search, length: rowsAtATime });
  const length = grown.search === search ? grown.length : rowsAtATime;

  const end = useCallback(
    (element: HTMLElement | null) => (element ? whenNear(element, () => setGrown({ search, length: length + rowsAtATime })) : undefined),
    [search, length],
  );
  return { shown: rows.slice(0, length), end };
}
