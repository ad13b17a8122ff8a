import { type Notification, NotificationsListItem } from '../Gm_Feeds_IS/notifications';
import { LocalNotificationCount } from '../Gm_Profile_MCS/localTables';
import { ask } from '../runtime/calls/call';
import { isSameSession, readSession } from '../runtime/calls/memberSession';
import { run } from '../runtime/database/localDatabase';
import { changeRows } from '../runtime/deeds/changeRows';
import { perform } from '../runtime/deeds/deeds';
import type { ListQuestion } from '../runtime/questions/list';
import type { ToGive } from '../runtime/records/known';
import type { Value } from '../runtime/records/record';
import * as server from './serverActions';

export type NotificationItem = Value<typeof NotificationsListItem>;

const count = 30;

/** Newest first. */
export async function GetNotification(page: number): Promise<NotificationItem[]> {
  return (await ask(server.GetNotification, { pgno: String(page), count })).NotificationsList;
}

export const notifications: ListQuestion<NotificationItem> = {
  name: 'notifications',
  row: NotificationsListItem,
  key: 'NotificationID',
  ask: GetNotification,
  pageSize: count,
  isLive: true,
};

/** Also updates the number on the bell at once. */
export async function ReadUnReadNotification(Request: ToGive<typeof Notification>): Promise<void> {
  const session = await readSession();
  const { Unreadcount: NotificationCount } = await perform(server.ReadUnreadNotification, { Request });
  await run(LocalNotificationCount.replacement([{ Id: 1, NotificationCount }]), isSameSession(session));
}

export async function markAsRead({ NotificationID, IsRead }: NotificationItem): Promise<void> {
  if (IsRead) return;
  await changeRows(
    NotificationsListItem,
    (one) => (one.NotificationID === NotificationID ? { ...one, IsRead: true } : one),
    () => ReadUnReadNotification({ Notificationid: NotificationID, IsRead: true }),
  );
}
