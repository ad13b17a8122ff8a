import { ReadUnReadNotification } from '../Gm_Feeds_MCS/notifications';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { fromJsonText } from '../runtime/records/record';
import { OneSignalNotificationOpenedResult } from './Common/pushPayload';

/** Tells the server that the member has read the notification that he opened. */
export async function markOpenedNotificationAsRead(json: string): Promise<void> {
  const { Notification } = fromJsonText(OneSignalNotificationOpenedResult, json);
  const { notificationID } = Notification.Payload.additionalData;
  const { userID: UserID } = await LocalLoginDetails.first();
  if (!UserID) return;
  const Notificationid = /^\d+$/.test(notificationID) ? Number(notificationID) : 0;
  await ReadUnReadNotification({ Notificationid, Source: 'Mobile', UserID, IsRead: true });
}
