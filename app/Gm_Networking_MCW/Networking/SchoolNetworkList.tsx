import { schoolNetwork } from '../../Gm_Networking_MCS/members';
import { SearchedList } from '../../ui/SearchedList';
import type { MemberEvents } from './MemberEvents';
import { SchoolNetworkRowItems } from './SchoolNetworkRowItems';

export function SchoolNetworkList(events: MemberEvents) {
  return (
    <SearchedList question={schoolNetwork} label="Search by name" empty="Nobody from your school is here yet." nothingFound="Nobody of that name.">
      {(person, typed) => <SchoolNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </SearchedList>
  );
}
