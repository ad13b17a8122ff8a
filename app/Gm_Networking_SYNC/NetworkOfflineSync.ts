import { SyncCloseNetwork, SyncHomeGroupList, SyncNetworkCount, SyncRecentConnection } from '../Gm_Networking_MCS/networkSync';
import type { Statement } from '../runtime/database/localDatabase';
import type { SyncUnit } from '../runtime/database/syncUnits';

const syncActions: Partial<Record<SyncUnit, () => Promise<Statement[]>>> = {
  HomeGroup: SyncHomeGroupList,
  NetworkCount: SyncNetworkCount,
  RecentConnection: SyncRecentConnection,
  CloseNetwork: SyncCloseNetwork,
};

/** What the one sync action that belongs to the unit puts into its tables, if it is one of the network's. */
export async function NetworkOfflineSync(SyncUnit: SyncUnit): Promise<Statement[]> {
  return (await syncActions[SyncUnit]?.()) ?? [];
}
