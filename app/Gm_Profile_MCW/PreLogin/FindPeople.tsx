import { GetPeopleListResponse } from '../../Gm_Profile_IS/privacy';
import { GetpeopleList } from '../../Gm_Profile_MCS/people';
import { listIn, useKeptAnswer } from '../../runtime/keptAnswers';
import { successful } from '../../runtime/reply';
import { fullName, type Person } from './FindPeopleRowItem';
import { PeopleRows, PeopleToCome } from './PeopleRows';
import { SearchableList } from './SearchableList';

export function FindPeople({ PeopleConnectEvent }: { PeopleConnectEvent(peopleListitem: Person): void }) {
  const people = useKeptAnswer('people', GetPeopleListResponse, async () => successful((await GetpeopleList()).Response));
  return (
    <SearchableList
      title="People you may know"
      searchLabel="Search people"
      list={listIn(people, ({ Result }) => Result.Data.PeopleList)}
      failed="The people could not be loaded. Check your connection."
      skeleton={<PeopleToCome />}
      textsOf={(person) => [fullName(person), person.SCHOOLNAME, person.SchoolName2]}
    >
      {(found) => <PeopleRows people={found} PeopleConnectEvent={PeopleConnectEvent} />}
    </SearchableList>
  );
}
