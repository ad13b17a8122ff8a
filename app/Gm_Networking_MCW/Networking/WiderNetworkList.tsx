import { GetWiderNetwork } from '../../Gm_Networking_MCS/members';
import { type MemberEvents, MemberList } from './MemberList';
import { WiderNetworkRowItems } from './WiderNetworkRowItems';

export function WiderNetworkList(events: MemberEvents) {
  return (
    <MemberList name="wider network" ask={GetWiderNetwork} empty="Nobody else is here yet.">
      {(person, typed) => <WiderNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </MemberList>
  );
}
