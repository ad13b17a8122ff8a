import { Search } from 'lucide-react';
import type { ReactNode } from 'react';
import { filtered, type ListState } from '../../runtime/questions/listState';
import { useVisitState } from '../../runtime/screens/visitState';
import { occursIn } from '../../runtime/texts/search';
import { IconButton } from '../../ui/IconButton';
import { SearchField } from '../../ui/SearchField';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import styles from './SearchableList.module.css';

interface SearchableListProps<Row> {
  title: string;
  /** What the search looks for, as in "Search schools". */
  searchLabel: string;
  list: ListState<Row>;
  skeleton?: ReactNode;
  /** The texts of a row in which the search looks. */
  textsOf(row: Row): string[];
  children(rows: Row[]): ReactNode;
}

export function SearchableList<Row>({ title, searchLabel, list, skeleton, textsOf, children }: SearchableListProps<Row>) {
  /** Nothing at all while nobody searches. */
  const [typed, setTyped] = useVisitState<string | null>(searchLabel, null);
  const isSearching = typed !== null;
  const toggle = () => setTyped(isSearching ? null : '');

  const found = filtered(list, (row) => occursIn(typed ?? '', ...textsOf(row)));
  return (
    <section aria-label={title}>
      <SectionHeader
        title={title}
        action={
          <IconButton Icon={Search} size={20} look={isSearching ? 'rose' : 'plain'} label={isSearching ? 'Close the search' : searchLabel} onClick={toggle} />
        }
      />
      {isSearching && (
        <div className={styles.field}>
          <SearchField label={searchLabel} value={typed} onChange={setTyped} autoFocus={!typed} />
        </div>
      )}
      <StatedList list={found} empty="No Records Found" skeleton={skeleton}>
        {children}
      </StatedList>
    </section>
  );
}
