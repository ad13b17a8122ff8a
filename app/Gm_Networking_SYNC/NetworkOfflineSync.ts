import { SyncCloseNetwork, SyncHomeGroupList, SyncNetworkCount, SyncRecentConnection } from '../Gm_Networking_MCS/networkSync';
import type { SyncUnit } from '../runtime/questions/syncUnits';

const syncActions: Partial<Record<SyncUnit, () => Promise<void>>> = {
  HomeGroup: SyncHomeGroupList,
  NetworkCount: SyncNetworkCount,
  RecentConnection: SyncRecentConnection,
  CloseNetwork: SyncCloseNetwork,
};

/** Runs the one sync action that belongs to the unit, if it is one of the network's. */
export async function NetworkOfflineSync(SyncUnit: SyncUnit): Promise<void> {
  await syncActions[SyncUnit]?.();
}
