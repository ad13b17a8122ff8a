import { type ReactNode, useRef } from 'react';
import type { ListState } from '../../runtime/questions/listState';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Strip } from '../../ui/frames/Strip';
import { SearchField } from '../../ui/lists/SearchField';
import { StatedList } from '../../ui/lists/StatedList';
import styles from './SearchedStrip.module.css';

interface SearchedStripProps<Row> {
  title: string;
  /** The label of the search field, such as "Search schools". */
  searchLabel: string;
  typed: string;
  onType(typed: string): void;
  /** The matching rows. */
  list: ListState<Row>;
  skeleton: ReactNode;
  /** Returns the list items. */
  children(rows: Row[]): ReactNode;
}

/** A strip with a search field above it. Each search has its own scroll position, so that results are shown from the first one. */
export function SearchedStrip<Row>({ title, searchLabel, typed, onType, list, skeleton, children }: SearchedStripProps<Row>) {
  const section = useRef<HTMLElement>(null);

  /** Also scrolls the section to the top: the keyboard or the bar at the bottom could cover what is found. */
  function search(text: string): void {
    onType(text);
    section.current!.scrollIntoView();
  }

  return (
    <section ref={section} className={styles.section} aria-label={title}>
      <SectionHeader title={title} />
      <div className={styles.field}>
        <SearchField label={searchLabel} value={typed} onChange={search} />
      </div>
      <StatedList list={list} empty="No Records Found" searchText={typed} skeleton={skeleton}>
        {(rows) => <Strip name={`${title} ${typed}`}>{children(rows)}</Strip>}
      </StatedList>
    </section>
  );
}
