import { type Key, type ReactElement, use, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { ReadingContext } from './reading';
import { divide } from './stretches';
import { watchNearness } from './whenNear';

interface LongListProps<Row> {
  rows: Row[];
  /** About the height of a row, in pixels, until it has been drawn. */
  rowHeight?: number;
  /** How many rows of other lists stand above it. */
  rowsAbove?: number;
  /** One sees its last rows first. */
  isReadFromEnd?: boolean;
  className?: string;
  /** A list item, with a key. */
  children(row: Row): ReactElement;
}

/** In pixels, of rows that have been drawn: whoever comes back to a list finds it as high as it was. */
const heights = new WeakMap<object, number>();

/** A list that may grow to thousands of rows, of which only those exist that are near the screen or have the focus. */
export function LongList<Row extends object>({ rows, rowHeight = 73, rowsAbove = 0, isReadFromEnd = false, className, children }: LongListProps<Row>) {
  const homes = useRef(new Map<Key, number>());
  const latest = useRef(new Map<Key, Row>());
  const stretches = useMemo(() => {
    const keys = rows.map((row) => children(row).key!);
    for (const [place, row] of rows.entries()) {
      const height = heights.get(latest.current.get(keys[place]!) ?? row);
      if (height) heights.set(row, height);
      latest.current.set(keys[place]!, row);
    }
    return divide(keys, homes.current).map(({ id, start, length }) => ({ id, start, rows: rows.slice(start, start + length) }));
  }, [rows]);

  const heightOf = (some: Row[]) => some.reduce((sum, row) => sum + (heights.get(row) ?? rowHeight), 0);
  const whole = heightOf(rows);
  let above = rowsAbove * rowHeight;
  return (
    // biome-ignore lint/a11y/useSemanticElements: its stretches are lists to the browser, and one to whoever hears them
    <div role="list">
      {stretches.map(({ id, ...stretch }) => {
        const height = heightOf(stretch.rows);
        const isFirst = (isReadFromEnd ? whole - above - height : above) < innerHeight;
        above += height;
        return (
          <Stretch key={id} {...stretch} total={rows.length} height={height} isFirst={isFirst} className={className}>
            {children}
          </Stretch>
        );
      })}
    </div>
  );
}

interface StretchProps<Row> extends Pick<LongListProps<Row>, 'rows' | 'className' | 'children'> {
  /** The place of its first row in the list. */
  start: number;
  /** The rows of the list. */
  total: number;
  /** What it takes while its rows do not exist. */
  height: number;
  /** It can be seen before anybody scrolls. */
  isFirst: boolean;
}

const browserKeepsPlace = CSS.supports('overflow-anchor', 'auto');

function Stretch<Row extends object>({ rows, start, total, height, isFirst, className, children }: StretchProps<Row>) {
  const list = useRef<HTMLUListElement>(null);
  const [isNear, setIsNear] = useState(isFirst);
  const [hasFocus, setHasFocus] = useState(false);
  const isThere = isNear || hasFocus;
  const { isWhole, look } = use(ReadingContext);

  useEffect(() => watchNearness(list.current!, setIsNear), []);
  useEffect(() => (isNear ? look(rows) : undefined), [isNear, look, rows]);

  // What one reads does not move when the rows above it turn out higher than they were taken for.
  useLayoutEffect(() => {
    if (browserKeepsPlace || !isThere) return;
    const now = list.current!.getBoundingClientRect();
    if (now.top < 0) (list.current!.closest('dialog') ?? document.documentElement).scrollBy(0, now.height - height);
  }, [isThere]);

  useEffect(() => {
    if (!isThere) return;
    const resizes = new ResizeObserver(([size]) => {
      for (const row of rows) heights.set(row, size!.contentRect.height / rows.length);
    });
    resizes.observe(list.current!);
    return () => resizes.disconnect();
  }, [isThere, rows]);

  // A screen reader counts all rows, not only those that exist.
  useLayoutEffect(() => {
    for (const [place, item] of [...list.current!.children].entries()) {
      item.role = 'listitem';
      item.ariaPosInSet = String(start + place + 1);
      item.ariaSetSize = String(isWhole ? total : -1);
    }
  });

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it does nothing by itself
    <ul
      ref={list}
      role="presentation"
      className={className}
      style={isThere ? undefined : { height }}
      onFocus={() => setHasFocus(true)}
      onBlur={({ currentTarget, relatedTarget }) => setHasFocus(currentTarget.contains(relatedTarget))}
    >
      {isThere && rows.map(children)}
    </ul>
  );
}
