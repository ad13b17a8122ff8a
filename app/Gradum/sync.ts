import { ProfileOfflineDataSync } from '../Gm_Profile_SYNC/ProfileOfflineDataSync';
import { listenTo } from '../runtime/listState';
import { SyncEngine } from '../runtime/syncEngine';

export function OfflineDataSyncConfiguration() {
  return { SyncOnOnline: true, SyncOnLogin: false, SyncOnResume: true, RetryOnError: true, RetryIntervalInSeconds: 30 };
}

/** Refreshes what a unit stands for. A name that no feature knows refreshes nothing. */
export async function OfflineDataSync(SyncUnit: string): Promise<void> {
  await ProfileOfflineDataSync(SyncUnit);
}

export const syncEngine = new SyncEngine(OfflineDataSync, OfflineDataSyncConfiguration());
listenTo(syncEngine);

/** Asks for a unit and returns at once. */
export function TriggerOfflineDataSync(SyncUnit: string, DiscardPendingSyncUnits = false): void {
  syncEngine.start(SyncUnit, DiscardPendingSyncUnits);
}
