import { widerNetwork } from '../../Gm_Networking_MCS/members';
import { SearchedList } from '../../ui/SearchedList';
import type { MemberEvents } from './MemberEvents';
import { WiderNetworkRowItems } from './WiderNetworkRowItems';

export function WiderNetworkList(events: MemberEvents) {
  return (
    <SearchedList question={widerNetwork} label="Search by name" empty="Nobody else is here yet." nothingFound="Nobody of that name.">
      {(person, typed) => <WiderNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </SearchedList>
  );
}
