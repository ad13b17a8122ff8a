import { ReadUnReadNotification } from '../Gm_Feeds_MCS/notifications';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { fromJsonText, type Value } from '../runtime/records/record';
import { type additionalData, OneSignalNotificationOpenedResult } from './Common/pushPayload';
import { openScreen } from './screens';

/** What our server attaches to a notification. */
export type Pushed = Value<typeof additionalData>;

const wholeNumber = (text: string) => (/^\d+$/.test(text) ? Number(text) : 0);

export const openedPush = (json: string): Pushed => fromJsonText(OneSignalNotificationOpenedResult, json).Notification.Payload.additionalData;

/** Opens what the notification is about. The way back leads to the list of notifications. */
export function openPushed({ Module, ReferenceID }: Pushed): Promise<void> {
  return openScreen('Notification', { Module, ReferenceID: wholeNumber(ReferenceID) });
}

/** Tells the server that the member has read this notification. */
export async function markOpenedNotificationAsRead({ notificationID }: Pushed): Promise<void> {
  const { userID } = await LocalLoginDetails.first();
  if (userID) await ReadUnReadNotification({ Notificationid: wholeNumber(notificationID), IsRead: true });
}
