import { EventOfflineSync } from '../Gm_Events_SYNC/EventOfflineSync';
import { NetworkOfflineSync } from '../Gm_Networking_SYNC/NetworkOfflineSync';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { ProfileOfflineDataSync } from '../Gm_Profile_SYNC/ProfileOfflineDataSync';
import { run } from '../runtime/database/localDatabase';
import { isOfMember } from '../runtime/database/localTable';
import { copyInAdvance, copyUnitsBy } from '../runtime/questions/storedList';
import type { SyncUnit } from '../runtime/questions/syncUnits';

/** Copies what a unit stands for into its tables. What concerns a member stays out once he has left the phone. */
export async function OfflineDataSync(SyncUnit: SyncUnit, isLatest = () => true): Promise<void> {
  const { userID } = await LocalLoginDetails.first();
  const answers = await Promise.all([ProfileOfflineDataSync, NetworkOfflineSync, EventOfflineSync].map((sync) => sync(SyncUnit)));
  const statements = answers.flat();
  if (isLatest()) await run(statements, statements.some(isOfMember) ? LocalLoginDetails.exists({ userID, isLogout: false }) : undefined);
}

copyUnitsBy(OfflineDataSync);

/** Asks for a unit and returns at once. */
export function TriggerOfflineDataSync(SyncUnit: SyncUnit): void {
  copyInAdvance(SyncUnit);
}
