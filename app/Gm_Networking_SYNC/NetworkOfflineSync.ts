import { SyncCloseNetwork, SyncHomeGroupList, SyncNetworkCount, SyncRecentConnection } from '../Gm_Networking_MCS/networkSync';

const syncActions = new Map([
  ['HomeGroup', SyncHomeGroupList],
  ['NetworkCount', SyncNetworkCount],
  ['RecentConnection', SyncRecentConnection],
  ['CloseNetwork', SyncCloseNetwork],
]);

/** Runs the one sync action that belongs to the unit, if it is one of the network's. */
export async function NetworkOfflineSync(SyncUnit: string): Promise<void> {
  await syncActions.get(SyncUnit)?.();
}
