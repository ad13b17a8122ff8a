import { CalendarDays, X } from 'lucide-react';
import { useDeferredValue } from 'react';
import { allEvents, type Event, eventsThatAre, type Filter } from '../Gm_Events_MCS/events';
import { useList } from '../runtime/questions/list';
import { filtered } from '../runtime/questions/listState';
import { useVisitState } from '../runtime/screens/visitState';
import { IconButton } from '../ui/buttons/IconButton';
import { Stack } from '../ui/frames/Stack';
import { NothingHere } from '../ui/lists/NothingHere';
import { SearchField } from '../ui/lists/SearchField';
import { ReunionScene } from '../ui/pictures/Scene';
import styles from './AllEvents.module.css';
import { EventCards } from './EventCards';
import { FilterBlock, filterNames, filterOptions } from './FilterBlock';

const noFilter: Filter = { IsSaved: false, IsUpcoming: false, IsPast: false };

interface AllEventsProps {
  UpcomingOnClick(): void | Promise<void>;
  EventListOnClick(event: Event): void;
}

/** Upcoming events, soonest first, then past ones. */
export function AllEvents({ UpcomingOnClick, EventListOnClick }: AllEventsProps) {
  const [Search, setSearch] = useVisitState('events search', '');
  const [filter, setFilter] = useVisitState('events filter', noFilter);
  const searchText = useDeferredValue(Search.trim());
  const chosen = filterNames.filter((name) => filter[name]);
  const events = useList(chosen.length ? eventsThatAre(filter) : allEvents, searchText);
  // While only saved events are shown, one that is no longer saved disappears at once.
  const found = filtered(events, ({ IsSaved }) => IsSaved || !filter.IsSaved);

  function none() {
    if (searchText) return 'No events by that name.';
    if (chosen.length) return 'No events match this filter.';
    return <NothingHere Scene={ReunionScene}>No events yet. You'll see the next one here.</NothingHere>;
  }

  // A search clears the filter, and a filter clears the search.
  function search(typed: string): void {
    setSearch(typed);
    setFilter(noFilter);
  }

  function choose(next: Filter): void {
    setFilter(next);
    setSearch('');
  }

  return (
    <Stack>
      <div className={styles.tools}>
        <SearchField label="Search by name" value={Search} onChange={search} />
        <FilterBlock filter={filter} FilterOptionEvent={choose} />
        <IconButton Icon={CalendarDays} look="rose" label="Upcoming events" onClick={UpcomingOnClick} />
      </div>
      {chosen.length > 0 && (
        <ul className={styles.chips} aria-label="Filter">
          {chosen.map((name) => (
            <li key={name}>
              <button
                type="button"
                className={styles.chip}
                onClick={() => choose({ ...filter, [name]: false })}
                aria-label={`Remove filter: ${filterOptions[name]}`}
              >
                {filterOptions[name]}
                <X size={18} aria-hidden="true" />
              </button>
            </li>
          ))}
        </ul>
      )}
      <EventCards list={found} typed={searchText} filter={chosen.join()} empty={none()} EventListOnClick={EventListOnClick} />
    </Stack>
  );
}
