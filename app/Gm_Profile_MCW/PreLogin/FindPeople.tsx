import { useDeferredValue } from 'react';
import { peopleForGuests } from '../../Gm_Profile_MCS/preLogin';
import { useList } from '../../runtime/questions/list';
import { useVisitState } from '../../runtime/screens/visitState';
import type { Person } from './FindPeopleRowItem';
import { PeopleRows } from './PeopleRows';
import { SearchSection } from './SearchSection';

export function FindPeople({ PeopleConnectEvent }: { PeopleConnectEvent(peopleListitem: Person): void }) {
  const [typed, setTyped] = useVisitState<string | null>('people search', null);
  const searchText = useDeferredValue(typed?.trim() ?? '');
  return (
    <SearchSection title="People you may know" searchLabel="Search people" typed={typed} onType={setTyped} list={useList(peopleForGuests, searchText)}>
      {(found) => <PeopleRows people={found} PeopleConnectEvent={PeopleConnectEvent} />}
    </SearchSection>
  );
}
