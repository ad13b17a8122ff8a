import { type Key, type ReactElement, use, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useRowLeft } from '../../runtime/screens/scrollPosition';
import { ReadingContext } from './reading';
import { steadyRow } from './steadyRow';
import { divide } from './stretches';
import { watchNearness } from './whenNear';

interface LongListProps<Row> {
  rows: Row[];
  /** The estimated height of a row, in pixels, until it has been rendered. */
  rowHeight?: number;
  /** The number of rows above it that belong to other lists. */
  rowsAbove?: number;
  /** The list opens at its end, like a conversation. */
  isReadFromEnd?: boolean;
  className?: string;
  /** Returns a list item with a key. */
  children(row: Row): ReactElement;
}

/** The measured heights of rendered rows, in pixels, so that a list has the right height when the user comes back. */
const heights = new WeakMap<object, number>();

const heightOf = (rows: object[], rowHeight: number) => rows.reduce((sum: number, row) => sum + (heights.get(row) ?? rowHeight), 0);

/** A list for thousands of rows. Only those near the screen, or with the focus, are rendered. */
export function LongList<Row extends object>({ rows, rowHeight = 73, rowsAbove = 0, isReadFromEnd = false, className, children }: LongListProps<Row>) {
  const homes = useRef(new Map<Key, number>());
  const latest = useRef(new Map<Key, Row>());
  const { recall } = useRowLeft();
  const keys = useMemo(() => rows.map((row) => children(row).key!), [rows]);
  const stretches = useMemo(() => {
    for (const [place, row] of rows.entries()) {
      const height = heights.get(latest.current.get(keys[place]!) ?? row);
      if (height) heights.set(row, height);
      latest.current.set(keys[place]!, row);
    }
    return divide(keys, homes.current).map(({ id, start, length }) => ({ id, start, rows: rows.slice(start, start + length) }));
  }, [rows, keys]);

  useLayoutEffect(steadyRow, [rows]);

  // The row that was in sight when the user left, if they have come back.
  const [left] = useState(() => keys.indexOf(recall()?.key ?? ''));
  const whole = heightOf(rows, rowHeight);
  let above = rowsAbove * rowHeight;
  const screen = left < 0 ? 0 : above + heightOf(rows.slice(0, left), rowHeight);
  return (
    // biome-ignore lint/a11y/useSemanticElements: it consists of several HTML lists, but screen readers should see one
    <div role="list">
      {stretches.map(({ id, ...stretch }) => {
        const height = heightOf(stretch.rows, rowHeight);
        const isNearStart = above < screen + innerHeight && above + height > screen - innerHeight;
        const isFirst = isReadFromEnd ? whole - above - height < innerHeight : isNearStart;
        above += height;
        return (
          <Stretch key={id} {...stretch} total={rows.length} rowHeight={rowHeight} isFirst={isFirst} className={className}>
            {children}
          </Stretch>
        );
      })}
    </div>
  );
}

interface StretchProps<Row> extends Pick<LongListProps<Row>, 'rows' | 'className' | 'children'> {
  rowHeight: number;
  /** The position of its first row in the list. */
  start: number;
  /** The number of rows in the whole list. */
  total: number;
  /** It is visible before the user scrolls. */
  isFirst: boolean;
}

function Stretch<Row extends object>({ rows, start, total, rowHeight, isFirst, className, children }: StretchProps<Row>) {
  const list = useRef<HTMLUListElement>(null);
  const [isNear, setIsNear] = useState(isFirst);
  const [hasFocus, setHasFocus] = useState(false);
  const isThere = isNear || hasFocus;
  const items = isThere && rows.map(children);
  /** While the rows aren't rendered. */
  const height = heightOf(rows, rowHeight);
  const { isWhole, look } = use(ReadingContext);

  useEffect(() => watchNearness(list.current!, setIsNear), []);
  useEffect(() => (isNear ? look(rows) : undefined), [isNear, look, rows]);

  useLayoutEffect(() => {
    if (!isThere) return;
    const resizes = new ResizeObserver(([size]) => {
      for (const row of rows) heights.set(row, size!.contentRect.height / rows.length);
      steadyRow();
    });
    resizes.observe(list.current!);
    return () => resizes.disconnect();
  }, [isThere, rows]);

  // Tells screen readers the position in the whole list, including rows that aren't rendered.
  useLayoutEffect(() => {
    for (const [place, item] of ([...list.current!.children] as HTMLElement[]).entries()) {
      item.role = 'listitem';
      item.ariaPosInSet = String(start + place + 1);
      item.ariaSetSize = String(isWhole ? total : -1);
      if (items) item.dataset.row = items[place]!.key!;
    }
  });

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only watches where the focus is
    <ul
      ref={list}
      role="presentation"
      className={className}
      style={isThere ? undefined : { height }}
      onFocus={() => setHasFocus(true)}
      onBlur={({ currentTarget, relatedTarget }) => setHasFocus(currentTarget.contains(relatedTarget))}
    >
      {items}
    </ul>
  );
}
