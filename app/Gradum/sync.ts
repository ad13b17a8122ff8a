import { EventOfflineSync } from '../Gm_Events_SYNC/EventOfflineSync';
import { NetworkOfflineSync } from '../Gm_Networking_SYNC/NetworkOfflineSync';
import { ProfileOfflineDataSync } from '../Gm_Profile_SYNC/ProfileOfflineDataSync';
import { listenTo } from '../runtime/questions/listState';
import { SyncEngine } from '../runtime/questions/syncEngine';
import type { SyncUnit } from '../runtime/questions/syncUnits';
import { heedSessionEnd } from './Common/handleError';

export function OfflineDataSyncConfiguration() {
  return { SyncOnOnline: true, SyncOnLogin: false, SyncOnResume: true, RetryOnError: true, RetryIntervalInSeconds: 30 };
}

/** Refreshes what a unit stands for. One that no feature has yet refreshes nothing. */
export async function OfflineDataSync(SyncUnit: SyncUnit): Promise<void> {
  try {
    await ProfileOfflineDataSync(SyncUnit);
    await NetworkOfflineSync(SyncUnit);
    await EventOfflineSync(SyncUnit);
  } catch (error) {
    heedSessionEnd(error);
    throw error;
  }
}

export const syncEngine = new SyncEngine(OfflineDataSync, OfflineDataSyncConfiguration());
listenTo(syncEngine);

/** Asks for a unit and returns at once. */
export function TriggerOfflineDataSync(SyncUnit: SyncUnit, DiscardPendingSyncUnits = false): void {
  syncEngine.start(SyncUnit, DiscardPendingSyncUnits);
}

/** Asks for units, for somebody who waits until each of them has ended, well or not. */
export async function refreshUnits(...SyncUnits: SyncUnit[]): Promise<void> {
  await Promise.all(SyncUnits.map(refreshUnit));
}

function refreshUnit(SyncUnit: SyncUnit): Promise<void> {
  return new Promise((resolve) => {
    const stopListening = syncEngine.onReport((report) => {
      if (report.SyncUnit !== SyncUnit || report.event === 'start') return;
      stopListening();
      resolve();
    });
    syncEngine.startNow(SyncUnit);
  });
}
