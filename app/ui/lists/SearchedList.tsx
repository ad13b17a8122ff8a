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
  /** What the search looks for, as in "Search by name". */
  label: string;
  /** What `StatedList` says of a list without rows, and of a search without any. */
  empty: ReactNode;
  nothingFound: ReactNode;
  /** What `StatedList` shows until there are rows. */
  skeleton?: ReactNode;
  /** Stands beside the search, such as the way to a new row. */
  tool?: ReactNode;
  /** Leaves out rows that are not for this place. */
  isShown?(row: Row): boolean;
  /** The rows of each card; by itself one card holds them all. */
  partsOf?(rows: Row[]): Row[][];
  /** About the height of a row, in pixels. */
  rowHeight?: number;
  /** A list item, with a key; `typed` is what the member looks for. */
  children(row: Row, typed: string): ReactElement;
}

/** A list with a search in it. Whoever comes back finds both as they were. */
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
  const sought = useDeferredValue(typed.trim());
  const list = filtered(useList(question, sought), isShown);
  return (
    <Stack>
      <div className={styles.tools}>
        {(typed || sought || list.is !== 'empty') && <SearchField label={label} value={typed} onChange={setTyped} />}
        {tool}
      </div>
      <StatedList list={list} empty={sought ? nothingFound : empty} sought={sought} skeleton={skeleton}>
        {(rows) =>
          partsOf(rows).map(
            (part, place) =>
              part.length > 0 && (
                <Card key={place} isPadded={false}>
                  <LongList rows={part} rowHeight={rowHeight}>
                    {(row) => children(row, sought)}
                  </LongList>
                </Card>
              ),
          )
        }
      </StatedList>
    </Stack>
  );
}
