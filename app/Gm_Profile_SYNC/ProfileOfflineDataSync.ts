import { SyncAboutUS, SyncContactUS, SyncFAQs, SyncGetNews, SyncNotificationCount, SyncPreLoginContent } from '../Gm_Profile_MCS/contentSync';
import { SyncMasters } from '../Gm_Profile_MCS/SyncMasters';
import { SyncProfile } from '../Gm_Profile_MCS/SyncProfile';
import type { SyncUnit } from '../runtime/questions/syncUnits';

const syncActions: Partial<Record<SyncUnit, () => Promise<void>>> = {
  News: SyncGetNews,
  NotificatitonCount: SyncNotificationCount,
  FAQ: SyncFAQs,
  AboutUS: SyncAboutUS,
  ContactUS: SyncContactUS,
  PreLogin: SyncPreLoginContent,
  Profile: SyncProfile,
  Masters: SyncMasters,
};

/** Runs the one sync action that belongs to the unit, if it is one of the profile's. */
export async function ProfileOfflineDataSync(SyncUnit: SyncUnit): Promise<void> {
  await syncActions[SyncUnit]?.();
}
