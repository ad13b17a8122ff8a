import { GetSchoolNetwork } from '../../Gm_Networking_MCS/members';
import { type MemberEvents, MemberList } from './MemberList';
import { SchoolNetworkRowItems } from './SchoolNetworkRowItems';

export function SchoolNetworkList(events: MemberEvents) {
  return (
    <MemberList name="school network" ask={GetSchoolNetwork} among="school" empty="Nobody from your school is here yet.">
      {(person, typed) => <SchoolNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </MemberList>
  );
}
