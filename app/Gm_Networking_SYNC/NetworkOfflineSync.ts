import { SyncCloseNetwork, SyncHomeGroupList, SyncNetworkCount, SyncRecentConnection } from '../Gm_Networking_MCS/networkSync';
import type { Statement } from '../runtime/database/localDatabase';
import type { SyncUnit } from '../runtime/database/syncUnits';

const syncActions: Partial<Record<SyncUnit, () => Promise<Statement[]>>> = {
  HomeGroup: SyncHomeGroupList,
  NetworkCount: SyncNetworkCount,
  RecentConnection: SyncRecentConnection,
  CloseNetwork: SyncCloseNetwork,
};

/** Runs the sync action of a unit and returns the statements for its tables; empty if the unit doesn't belong to networking. */
export async function NetworkOfflineSync(SyncUnit: SyncUnit): Promise<Statement[]> {
  return (await syncActions[SyncUnit]?.()) ?? [];
}
