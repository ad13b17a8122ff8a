import { peopleForGuests } from '../../Gm_Profile_MCS/people';
import { useAnswer } from '../../runtime/questions/answer';
import { listIn } from '../../runtime/questions/listState';
import { fullName, type Person } from './FindPeopleRowItem';
import { PeopleRows } from './PeopleRows';
import { SearchableList } from './SearchableList';

export function FindPeople({ PeopleConnectEvent }: { PeopleConnectEvent(peopleListitem: Person): void }) {
  return (
    <SearchableList
      title="People you may know"
      searchLabel="Search people"
      list={listIn(useAnswer(peopleForGuests), (people) => people)}
      textsOf={(person) => [fullName(person), person.SCHOOLNAME, person.SchoolName2]}
    >
      {(found) => <PeopleRows people={found} PeopleConnectEvent={PeopleConnectEvent} />}
    </SearchableList>
  );
}
