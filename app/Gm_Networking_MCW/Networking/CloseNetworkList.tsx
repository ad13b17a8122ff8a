import { closeNetwork } from '../../Gm_Networking_MCS/members';
import { SearchedList } from '../../ui/SearchedList';
import { CloseNetworkRowItems } from './CloseNetworkRowItems';
import type { MemberEvents } from './MemberEvents';

export function CloseNetworkList(events: MemberEvents) {
  return (
    <SearchedList
      question={closeNetwork}
      label="Search by name"
      empty="Nobody yet. Add people from your school network."
      nothingFound="Nobody of that name."
      isShown={({ IsClose }) => IsClose}
    >
      {(person, typed) => <CloseNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </SearchedList>
  );
}
