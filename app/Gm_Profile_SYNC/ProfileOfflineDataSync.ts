import { SyncAboutUS, SyncContactUS, SyncFAQs, SyncGetNews, SyncNotificationCount, SyncPreLoginContent } from '../Gm_Profile_MCS/contentSync';
import { SyncMasters } from '../Gm_Profile_MCS/SyncMasters';
import { SyncProfile } from '../Gm_Profile_MCS/SyncProfile';
import type { Statement } from '../runtime/database/localDatabase';
import type { SyncUnit } from '../runtime/database/syncUnits';

const syncActions: Partial<Record<SyncUnit, () => Promise<Statement[]>>> = {
  News: SyncGetNews,
  NotificatitonCount: SyncNotificationCount,
  FAQ: SyncFAQs,
  AboutUS: SyncAboutUS,
  ContactUS: SyncContactUS,
  PreLogin: SyncPreLoginContent,
  Profile: SyncProfile,
  Masters: SyncMasters,
};

/** Runs the sync action of a unit and returns the statements that fill its tables. There are none if the unit belongs to another module. */
export async function ProfileOfflineDataSync(SyncUnit: SyncUnit): Promise<Statement[]> {
  return (await syncActions[SyncUnit]?.()) ?? [];
}
