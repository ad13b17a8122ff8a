import type { ReactNode } from 'react';
import styles from './LongList.module.css';

interface LongListProps<Row> {
  rows: Row[];
  /** About the height of a row, in pixels, until the browser has drawn it. */
  rowHeight?: number;
  className?: string;
  /** A list item, with a key. */
  children(row: Row): ReactNode;
}

const together = 10;

/**
 * A list that may grow to hundreds of rows, of which the browser draws those near the screen. It watches for ten of them at
 * once: watching for each by itself would take a phone more time than the scrolling leaves.
 */
export function LongList<Row>({ rows, rowHeight = 73, className = '', children }: LongListProps<Row>) {
  const starts = rows.flatMap((_, index) => (index % together ? [] : [index]));
  return (
    <div>
      {starts.map((start) => {
        const stretch = rows.slice(start, start + together);
        return (
          <ul key={start} className={`${styles.stretch} ${className}`} style={{ containIntrinsicHeight: `auto ${stretch.length * rowHeight}px` }}>
            {stretch.map(children)}
          </ul>
        );
      })}
    </div>
  );
}
