import { isValidElement, type ReactNode } from 'react';
import type { ListState } from '../../runtime/questions/listState';
import { useSaidResult, useSaidWhile } from '../../runtime/screens/useSaid';
import { NothingHere } from './NothingHere';
import { RowsToCome } from './RowsToCome';
import { nobodyLooks, type Reading, ReadingContext } from './reading';
import styles from './StatedList.module.css';
import { ListToCome } from './ToCome';
import { AnsweringContext, useAnswering } from './useAnswering';

interface StatedListProps<Row> {
  list: ListState<Row>;
  /** For a list without rows: a sentence, or `NothingHere` with a scene or the way on; nothing at all for an empty text. */
  empty: ReactNode;
  /** What the rows were looked for by. */
  sought?: string;
  /** Stands in the rows' place while they are loading, and takes about their space. */
  skeleton?: ReactNode;
  children(rows: Row[]): ReactNode;
}

/** What a search has found, in words: for one without rows, those that stand in their place. */
function resultOf<Row>(list: ListState<Row>, empty: ReactNode): ReactNode {
  if (list.is === 'ready') return `${list.rest ? 'More than ' : ''}${list.rows.length} found`;
  if (list.is === 'empty') return isValidElement<{ children?: ReactNode }>(empty) ? empty.props.children : empty;
}

export function StatedList<Row>({ list: latest, empty, sought = '', skeleton = <ListToCome />, children }: StatedListProps<Row>) {
  const { list, ...answering } = useAnswering(latest, sought);
  useSaidResult(sought, resultOf(latest, empty));
  useSaidWhile(list.is === 'loading', 'Loading');
  if (list.is === 'ready') {
    return (
      <AnsweringContext value={answering}>
        <ReadingContext value={{ isWhole: !list.rest, look: (list.look as Reading['look']) ?? nobodyLooks }}>{children(list.rows)}</ReadingContext>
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
  if (list.is === 'empty') return typeof empty === 'string' && empty ? <NothingHere>{empty}</NothingHere> : empty;
  return (
    <div role="alert">
      <NothingHere action="Try again" onAction={list.retry}>
        {list.why}
      </NothingHere>
    </div>
  );
}
