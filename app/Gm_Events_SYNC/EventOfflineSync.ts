import { SyncEventList } from '../Gm_Events_MCS/eventSync';
import type { Statement } from '../runtime/database/localDatabase';
import type { SyncUnit } from '../runtime/database/syncUnits';

export async function EventOfflineSync(SyncUnit: SyncUnit): Promise<Statement[]> {
  return SyncUnit === 'HomeEvent' ? SyncEventList() : [];
}
