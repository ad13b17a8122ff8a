import { useDeferredValue } from 'react';
import { peopleForGuests } from '../../Gm_Profile_MCS/preLogin';
import { useList } from '../../runtime/questions/list';
import { useVisitState } from '../../runtime/screens/visitState';
import { PeopleToCome } from '../../ui/profiles/PersonCard';
import type { Person } from './FindPeopleRowItem';
import { PeopleCards } from './PeopleCards';
import { SearchedStrip } from './SearchedStrip';

export function FindPeople({ PeopleConnectEvent }: { PeopleConnectEvent(peopleListitem: Person): void }) {
  const [typed, setTyped] = useVisitState('people search', '');
  const searchText = useDeferredValue(typed.trim());
  return (
    <SearchedStrip
      title="People you may know"
      searchLabel="Search people"
      typed={typed}
      onType={setTyped}
      list={useList(peopleForGuests, searchText)}
      skeleton={<PeopleToCome />}
    >
      {(people) => <PeopleCards people={people} PeopleConnectEvent={PeopleConnectEvent} />}
    </SearchedStrip>
  );
}
