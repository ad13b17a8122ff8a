import type { ReactNode } from 'react';
import type { ListState } from '../runtime/questions/listState';
import { ActionButton } from './ActionButton';
import { RowsToCome } from './RowsToCome';
import styles from './StatedList.module.css';
import { ListToCome } from './ToCome';

interface StatedListProps<Row> {
  list: ListState<Row>;
  /** A sentence for a list without rows. */
  empty: string;
  /** The way on from an empty list. */
  emptyAction?: ReactNode;
  /** Whether a row no longer belongs here. A list of nothing else is an empty one. */
  isGone?(row: Row): boolean;
  /** Stands in the rows' place while they are loading, and takes about their space. */
  skeleton?: ReactNode;
  children(rows: Row[]): ReactNode;
}

export function StatedList<Row>({ list, empty, emptyAction, isGone, skeleton = <ListToCome />, children }: StatedListProps<Row>) {
  const isLeft = list.is === 'ready' && !list.rest && isGone && list.rows.every(isGone);
  if (list.is === 'ready' && !isLeft) {
    return (
      <>
        {children(list.rows)}
        {list.rest && <RowsToCome rest={list.rest} />}
      </>
    );
  }
  if (list.is === 'loading') {
    return (
      <output className={styles.loading} aria-label="Loading">
        {skeleton}
      </output>
    );
  }
  if (list.is === 'ready' || list.is === 'empty') {
    return (
      <div className={styles.state}>
        <p>{empty}</p>
        {emptyAction}
      </div>
    );
  }
  return (
    <div className={styles.state} role="alert">
      <p>{list.why}</p>
      <ActionButton look="pill" onClick={list.retry}>
        Try again
      </ActionButton>
    </div>
  );
}
