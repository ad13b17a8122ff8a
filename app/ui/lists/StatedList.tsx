import { isValidElement, type ReactNode } from 'react';
import type { ListState } from '../../runtime/questions/listState';
import { useAnnouncedResult, useAnnouncedWhile } from '../../runtime/screens/useAnnounced';
import { LoadMore } from './LoadMore';
import { NothingHere } from './NothingHere';
import { nobodyLooks, type Reading, ReadingContext } from './reading';
import styles from './StatedList.module.css';
import { ListToCome } from './ToCome';
import { AnsweringContext, useAnswering } from './useAnswering';

interface StatedListProps<Row> {
  list: ListState<Row>;
  /** Shown if there are no rows: a sentence, or `NothingHere` with a drawing or a button. With an empty text, nothing is shown. */
  empty: ReactNode;
  /** The search text that the rows match. */
  searchText?: string;
  /** The placeholder while rows are loading, about as tall as the rows. */
  skeleton?: ReactNode;
  children(rows: Row[]): ReactNode;
}

/** The result of a search in words, for screen readers. Without rows, it is the text that is shown instead. */
function resultOf<Row>(list: ListState<Row>, empty: ReactNode): ReactNode {
  if (list.is === 'ready') return `${list.rest ? 'More than ' : ''}${list.rows.length} found`;
  if (list.is === 'empty') return isValidElement<{ children?: ReactNode }>(empty) ? empty.props.children : empty;
}

export function StatedList<Row>({ list: latest, empty, searchText = '', skeleton = <ListToCome />, children }: StatedListProps<Row>) {
  const { list, ...answering } = useAnswering(latest, searchText);
  useAnnouncedResult(searchText, resultOf(latest, empty));
  useAnnouncedWhile(list.is === 'loading', 'Loading');
  if (list.is === 'ready') {
    return (
      <AnsweringContext value={answering}>
        <ReadingContext value={{ isWhole: !list.rest, look: (list.look as Reading['look']) ?? nobodyLooks }}>{children(list.rows)}</ReadingContext>
        {list.rest && <LoadMore rest={list.rest} />}
      </AnsweringContext>
    );
  }
  if (list.is === 'loading') {
    return (
      <output className={styles.loading} aria-label="Loading">
        <div aria-hidden="true">{skeleton}</div>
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
