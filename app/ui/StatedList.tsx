import type { ReactNode } from 'react';
import type { ListState } from '../runtime/questions/listState';
import { ActionButton } from './ActionButton';
import { RowsToCome } from './RowsToCome';
import styles from './StatedList.module.css';
import { ListToCome } from './ToCome';
import { AnsweringContext, useAnswering } from './useAnswering';

interface StatedListProps<Row> {
  list: ListState<Row>;
  /** A sentence for a list without rows; without one nothing stands there. */
  empty: string;
  /** The way on from an empty list. */
  emptyAction?: ReactNode;
  /** What the rows were looked for by. */
  sought?: string;
  /** Stands in the rows' place while they are loading, and takes about their space. */
  skeleton?: ReactNode;
  children(rows: Row[]): ReactNode;
}

export function StatedList<Row>({ list: latest, empty, emptyAction, sought = '', skeleton = <ListToCome />, children }: StatedListProps<Row>) {
  const { list, ...answering } = useAnswering(latest, sought);
  if (list.is === 'ready') {
    return (
      <AnsweringContext value={answering}>
        {children(list.rows)}
        {list.rest && <RowsToCome rest={list.rest} />}
      </AnsweringContext>
    );
  }
  if (list.is === 'loading') {
    return (
      <output className={styles.loading} aria-label="Loading">
        {skeleton}
      </output>
    );
  }
  if (list.is === 'empty') {
    if (!empty) return null;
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
