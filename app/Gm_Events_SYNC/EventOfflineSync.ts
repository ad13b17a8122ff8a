import { SyncEventList } from '../Gm_Events_MCS/eventSync';
import type { SyncUnit } from '../runtime/questions/syncUnits';

export async function EventOfflineSync(SyncUnit: SyncUnit): Promise<void> {
  if (SyncUnit === 'HomeEvent') await SyncEventList();
}
