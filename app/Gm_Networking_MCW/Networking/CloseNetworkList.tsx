import { GetCloseNetwork } from '../../Gm_Networking_MCS/members';
import { CloseNetworkRowItems } from './CloseNetworkRowItems';
import { type MemberEvents, MemberList } from './MemberList';

export function CloseNetworkList(events: MemberEvents) {
  return (
    <MemberList
      name="close network"
      ask={GetCloseNetwork}
      isOnePage
      among="network"
      empty="Nobody yet. Add people from your school network."
      isGone={({ IsClose }) => !IsClose}
    >
      {(person, typed) => <CloseNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </MemberList>
  );
}
