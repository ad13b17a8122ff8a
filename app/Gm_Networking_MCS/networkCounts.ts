import type { RowOf } from '../runtime/database/localTable';
import { useStoredList } from '../runtime/questions/storedList';
import { LocalSyncNetworkCount } from './localTables';

/** The number of people in each of the member's networks, the same on every screen; `undefined` until it is known. */
export function useNetworkCounts(): RowOf<typeof LocalSyncNetworkCount> | undefined {
  const counts = useStoredList(LocalSyncNetworkCount);
  return counts.is === 'ready' ? counts.rows[0] : undefined;
}
