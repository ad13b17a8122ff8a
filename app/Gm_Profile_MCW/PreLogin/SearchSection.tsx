import { Search } from 'lucide-react';
import type { ReactNode } from 'react';
import type { ListState } from '../../runtime/questions/listState';
import { IconButton } from '../../ui/buttons/IconButton';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { SearchField } from '../../ui/lists/SearchField';
import { StatedList } from '../../ui/lists/StatedList';
import styles from './SearchSection.module.css';

interface SearchSectionProps<Row> {
  title: string;
  /** The name of the search, such as "Search schools". */
  searchLabel: string;
  /** The search text; `null` while the search is closed. */
  typed: string | null;
  onType(typed: string | null): void;
  /** The matching rows. */
  list: ListState<Row>;
  skeleton?: ReactNode;
  children(rows: Row[]): ReactNode;
}

export function SearchSection<Row>({ title, searchLabel, typed, onType, list, skeleton, children }: SearchSectionProps<Row>) {
  const isSearching = typed !== null;
  const toggle = () => onType(isSearching ? null : '');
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
          <SearchField label={searchLabel} value={typed} onChange={onType} autoFocus={!typed} />
        </div>
      )}
      <StatedList list={list} empty="No Records Found" searchText={typed ?? ''} skeleton={skeleton}>
        {children}
      </StatedList>
    </section>
  );
}
