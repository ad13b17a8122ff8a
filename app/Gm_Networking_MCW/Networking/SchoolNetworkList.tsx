import { GetSchoolNetwork } from '../../Gm_Networking_MCS/members';
import { LocalLoginDetails } from '../../Gm_Profile_MCS/localTables';
import { useLocalRows } from '../../runtime/queries';
import { type MemberEvents, MemberList } from './MemberList';
import { SchoolNetworkRowItems } from './SchoolNetworkRowItems';

export function SchoolNetworkList(events: MemberEvents) {
  const school = useLocalRows(LocalLoginDetails)?.[0]?.schoolname;
  return (
    <MemberList name="school network" ask={GetSchoolNetwork} holds={({ SchoolName }) => SchoolName === school} empty="Nobody from your school is here yet.">
      {(person, typed) => <SchoolNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </MemberList>
  );
}
