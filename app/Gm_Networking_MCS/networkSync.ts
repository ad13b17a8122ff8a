import type { FrndReqsListItem } from '../Gm_Networking_IS/members';
import { ask } from '../runtime/calls/call';
import type { Statement } from '../runtime/database/localDatabase';
import { askForList } from '../runtime/questions/list';
import type { Value } from '../runtime/records/record';
import { allGroups } from './groups';
import { LocalCloseNetwork, LocalRecentConnection, LocalSyncNetworkCount } from './localTables';
import * as server from './serverActions';

/** Returns no statements: loading the list already fills its table. */
export async function SyncHomeGroupList(): Promise<Statement[]> {
  await askForList(allGroups);
  return [];
}

export async function SyncNetworkCount(): Promise<Statement[]> {
  const { Closentwrk, Schoolnetwrk, Widernetwrk } = await ask(server.GetNetworkCounts);
  return LocalSyncNetworkCount.replacement([{ Id: 1, CloseNetworkCount: Closentwrk, SchoolNetworkCount: Schoolnetwrk, WiderNetworkCount: Widernetwrk }]);
}

export async function SyncRecentConnection(): Promise<Statement[]> {
  const { RecentConnectionsList } = await ask(server.GetRecentConnections);
  return LocalRecentConnection.replacement(
    RecentConnectionsList.map((member, position) => {
      const { IMAGEBINARY: IMGURL, DOB, CanChat } = member;
      return { ...rowOf(member, position), IMGURL, DOB, CanChat };
    }),
  );
}

export async function SyncCloseNetwork(): Promise<Statement[]> {
  const { CloseNtwrkList } = await ask(server.GetCloseNetwork, { pgno: '0' });
  return LocalCloseNetwork.replacement(CloseNtwrkList.map((member, position) => ({ ...rowOf(member, position), IMG: member.IMAGEBINARY })));
}

/** Rows are sorted by `Id`, so it keeps the server's order. */
function rowOf(member: Value<typeof FrndReqsListItem>, position: number) {
  const { FName: Fname, LName: Lname, CntryName: CountryName, UserID, SchoolName, Title, BadgeURL } = member;
  return { Id: position + 1, Fname, Lname, UserID, SchoolName, CityName: '', CountryName, Title, BadgeURL };
}
