import type { FrndReqsListItem } from '../Gm_Networking_IS/members';
import { ask } from '../Gm_Profile_MCS/call';
import { runForMember } from '../Gm_Profile_MCS/runForMember';
import type { Value } from '../runtime/records/record';
import { LocalAllGroups, LocalCloseNetwork, LocalRecentConnection, LocalSyncNetworkCount } from './localTables';
import * as server from './serverActions';

/** The tables keep the server's order by their key. */
const keyAt = (position: number) => position + 1;

export const SyncHomeGroupList = () =>
  runForMember(async () => {
    const { AllGroupList } = await ask(server.GetAllGroups, { pageno: '0' });
    return LocalAllGroups.replacement(AllGroupList.map(({ IsBlocked1, ...group }, position) => ({ Id: keyAt(position), ...group })));
  });

export const SyncNetworkCount = () =>
  runForMember(async () => {
    const { Closentwrk, Schoolnetwrk, Widernetwrk } = await ask(server.GetNetworkCounts);
    const counts = { CloseNetworkCount: Closentwrk, SchoolNetworkCount: Schoolnetwrk, WiderNetworkCount: Widernetwrk };
    return LocalSyncNetworkCount.replacement([{ Id: 1, ...counts }]);
  });

export const SyncRecentConnection = () =>
  runForMember(async () => {
    const { RecentConnectionsList } = await ask(server.GetRecentConnections);
    return LocalRecentConnection.replacement(
      RecentConnectionsList.map((member, position) => ({ ...rowOf(member, position), IMGURL: member.IMAGEBINARY, DOB: member.DOB })),
    );
  });

export const SyncCloseNetwork = () =>
  runForMember(async () => {
    const { CloseNtwrkList } = await ask(server.GetCloseNetwork);
    return LocalCloseNetwork.replacement(CloseNtwrkList.map((member, position) => ({ ...rowOf(member, position), IMG: member.IMAGEBINARY })));
  });

function rowOf(member: Value<typeof FrndReqsListItem>, position: number) {
  const { FName: Fname, LName: Lname, CntryName: CountryName, UserID, SchoolName, Title, BadgeURL } = member;
  return { Id: keyAt(position), Fname, Lname, UserID, SchoolName, CityName: '', CountryName, Title, BadgeURL };
}
