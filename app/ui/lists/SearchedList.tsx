import { type ReactElement, type ReactNode, useDeferredValue } from 'react';
import { type SearchableQuestion, useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { useVisitState } from '../../runtime/screens/visitState';
import { Card } from '../frames/Card';
import { Stack } from '../frames/Stack';
import { LongList } from './LongList';
import styles from './SearchedList.module.css';
import { SearchField } from './SearchField';
import { StatedList } from './StatedList';

interface SearchedListProps<Row> {
  question: SearchableQuestion<Row>;
  /** The label of the search field, as in "Search by name". */
  label: string;
  /** Shown if there are no rows, as in `StatedList`. */
  empty: ReactNode;
  /** Shown if a search has no results. */
  nothingFound: ReactNode;
  /** The placeholder while rows are loading, as in `StatedList`. */
  skeleton?: ReactNode;
  /** A button beside the search, such as "New". */
  tool?: ReactNode;
  /** Hides rows that don't belong in this list. */
  isShown?(row: Row): boolean;
  /** Splits the rows into cards; by default, there is one card. */
  partsOf?(rows: Row[]): Row[][];
  /** The estimated height of a row, in pixels. */
  rowHeight?: number;
  /** Returns a list item with a key. `typed` is the search text. */
  children(row: Row, typed: string): ReactElement;
}

/** A list with a search. Both are restored when the user comes back to the screen. */
export function SearchedList<Row extends object>({
  question,
  label,
  empty,
  nothingFound,
  skeleton,
  tool,
  isShown = () => true,
  partsOf = (rows) => [rows],
  rowHeight,
  children,
}: SearchedListProps<Row>) {
  const [typed, setTyped] = useVisitState(`${question.name} search`, '');
  const searchText = useDeferredValue(typed.trim());
  const list = filtered(useList(question, searchText), isShown);
  return (
    <Stack>
      <div className={styles.tools}>
        {(typed || searchText || list.is !== 'empty') && <SearchField label={label} value={typed} onChange={setTyped} />}
        {tool}
      </div>
      <StatedList list={list} empty={searchText ? nothingFound : empty} searchText={searchText} skeleton={skeleton}>
        {(rows) =>
          partsOf(rows).map(
            (part, place) =>
              part.length > 0 && (
                <Card key={place} isPadded={false}>
                  <LongList rows={part} rowHeight={rowHeight}>
                    {(row) => children(row, searchText)}
                  </LongList>
                </Card>
              ),
          )
        }
      </StatedList>
    </Stack>
  );
}
