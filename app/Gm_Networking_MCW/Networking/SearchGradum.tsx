/*
 * Fills the screen with a search field, a row of filters and the people who match. The text and
 * the filter are kept as visit state; the field shows the text as typed, while the results use a
 * trimmed and deferred copy. Without text the latest connections take the place of the results.
 * Picking a filter changes both the label of the field and the set that FoundPeople searches.
 */
import { ArrowLeft } from 'lucide-react';
import { useDeferredValue } from 'react';
import type { Among } from '../../Gm_Networking_MCS/members';
import type { Person } from '../../Gm_Networking_MCS/people';
import { useVisitState } from '../../runtime/screens/visitState';
import { IconButton } from '../../ui/buttons/IconButton';
import { OfflineBar } from '../../ui/frames/OfflineBar';
import { type Segment, Segments } from '../../ui/frames/Segments';
import { SearchField } from '../../ui/lists/SearchField';
import { FoundPeople } from './FoundPeople';
import { LatestConnections } from './LatestConnections';
import styles from './SearchGradum.module.css';
import { useOwnYearAndCountry } from './useOwnYearAndCountry';

interface SearchGradumProps {
  BackEvent(): void;
  /**
   * Gets the text as typed, including spaces at either end.
   */
  ViewAllNaviEvent(SearchDetail: string): void;
  MemberDetailsEvent(person: Person): void;
  InviteEvent(): void;
  CountryEvent(): void;
}

/**
 * The empty name stands for no filter. It is falsy, and the view below relies on that to tell
 * "All" from the rest.
 */
const filters: Segment<Among>[] = [
  { name: '', label: 'All' },
  { name: 'network', label: 'Network' },
  { name: 'school', label: 'School' },
  { name: 'group', label: 'Group' },
  { name: 'batch', label: 'Batch' },
  { name: 'location', label: 'Location' },
];

/** The label of the search field for each filter. */
const searches = ({ year, country }: ReturnType<typeof useOwnYearAndCountry>): Record<Among, string> => ({
  '': 'Search by name',
  network: 'Search your network',
  school: 'Search your school',
  group: 'Search your groups',
  batch: `Search ${year}`,
  location: `Search ${country}`,
});

/** Searches members while the reader types. It fills the screen. */
export function SearchGradum({ BackEvent, ViewAllNaviEvent, MemberDetailsEvent, InviteEvent, CountryEvent }: SearchGradumProps) {
  const [SearchDetail, setSearchDetail] = useVisitState('search', '');
  const [among, setAmong] = useVisitState<Among>('search among', '');
  // Worked out on each render, because the year and country come from the member's details.
  // Without those the labels read "Search your year" and "Search your country".
  const labels = searches(useOwnYearAndCountry());
  // Spaces alone become an empty string, so they bring up the latest connections and not a search.
  const searchText = useDeferredValue(SearchDetail.trim());

  /** Also scrolls to the top, so that results are shown from the first one. */
  function search(typed: string): void {
    // Stored untrimmed: trimming here would swallow the space between a first and a last name as
    // it is typed.
    setSearchDetail(typed);
    scrollTo(0, 0);
  }

  // The field takes the focus if it is empty, so a return to an earlier search shows its results
  // without opening the keyboard. "View all" is offered without a filter only, because
  // ViewAllNaviEvent carries the text and no filter.
  return (
    <>
      <header className={styles.header}>
        <h1 className="visually-hidden">Search</h1>
        <div className={styles.bar}>
          <IconButton Icon={ArrowLeft} label="Back" onClick={BackEvent} />
          <SearchField label={labels[among]} value={SearchDetail} onChange={search} autoFocus={!SearchDetail} />
        </div>
        <OfflineBar />
      </header>
      <main className={styles.content}>
        <Segments label="Search among" segments={filters} chosen={among} onChoose={setAmong}>
          {searchText ? (
            <FoundPeople
              searchText={searchText}
              among={among}
              MemberDetailsEvent={MemberDetailsEvent}
              InviteEvent={InviteEvent}
              EverybodyEvent={() => setAmong('')}
              CountryEvent={CountryEvent}
              ViewAllEvent={among ? undefined : () => ViewAllNaviEvent(SearchDetail)}
            />
          ) : (
            <LatestConnections MemberDetailsEvent={MemberDetailsEvent} />
          )}
        </Segments>
      </main>
    </>
  );
}
