import { Datum12 } from '../../Gm_Profile_IS/privacy';
import { GetpeopleList } from '../../Gm_Profile_MCS/people';
import { listIn, useKeptAnswer } from '../../runtime/questions/keptAnswers';
import { fullName, type Person } from './FindPeopleRowItem';
import { PeopleRows } from './PeopleRows';
import { SearchableList } from './SearchableList';

export function FindPeople({ PeopleConnectEvent }: { PeopleConnectEvent(peopleListitem: Person): void }) {
  const people = useKeptAnswer('people', Datum12, async () => ({ PeopleList: await GetpeopleList() }));
  return (
    <SearchableList
      title="People you may know"
      searchLabel="Search people"
      list={listIn(people, ({ PeopleList }) => PeopleList)}
      failed="The people could not be loaded. Check your connection."
      textsOf={(person) => [fullName(person), person.SCHOOLNAME, person.SchoolName2]}
    >
      {(found) => <PeopleRows people={found} PeopleConnectEvent={PeopleConnectEvent} />}
    </SearchableList>
  );
}
