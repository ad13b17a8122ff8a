import { replaceEqualDeep } from '@tanstack/react-query';
import { EventOfflineSync } from '../Gm_Events_SYNC/EventOfflineSync';
import { NetworkOfflineSync } from '../Gm_Networking_SYNC/NetworkOfflineSync';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { ProfileOfflineDataSync } from '../Gm_Profile_SYNC/ProfileOfflineDataSync';
import { onTableChanged, run, type Statement } from '../runtime/database/localDatabase';
import { isOfMember } from '../runtime/database/localTable';
import type { SyncUnit } from '../runtime/database/syncUnits';
import { copyUnitsBy, prefetchUnit } from '../runtime/questions/storedList';

/** What was last written for each unit, so that the same data isn't written again. Forgotten if something else changes one of its tables. */
const copied = new Map<SyncUnit, Statement[]>();

onTableChanged((table) => {
  for (const [SyncUnit, statements] of copied) if (statements.some(({ changes }) => changes === table)) copied.delete(SyncUnit);
});

/** Copies a unit from the server into its tables. Data of a member who has since signed out is dropped. */
export async function OfflineDataSync(SyncUnit: SyncUnit, isLatest = () => true): Promise<void> {
  const { userID } = await LocalLoginDetails.first();
  const answers = await Promise.all([ProfileOfflineDataSync, NetworkOfflineSync, EventOfflineSync].map((sync) => sync(SyncUnit)));
  const statements = answers.flat();
  const known = copied.get(SyncUnit);
  if (!isLatest() || (known && replaceEqualDeep(known, statements) === known)) return;
  await run(statements, statements.some(isOfMember) ? LocalLoginDetails.exists({ userID, isLogout: false }) : undefined);
  copied.set(SyncUnit, statements);
}

copyUnitsBy(OfflineDataSync);

/** Starts the sync of a unit and returns at once. */
export function TriggerOfflineDataSync(SyncUnit: SyncUnit): void {
  prefetchUnit(SyncUnit);
}
