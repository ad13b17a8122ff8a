import type { Notification, NotificationsListItem } from '../Gm_Feeds_IS/notifications';
import { call } from '../Gm_Profile_MCS/call';
import type { Value } from '../runtime/record';
import * as server from './serverActions';

const count = 30;

/** The newest first. */
export async function GetNotification(page: number): Promise<Value<typeof NotificationsListItem>[]> {
  return (await call(server.GetNotification, { pgno: String(page), count })).Response.Result.Data.NotificationsList;
}

/** Gives the number of notifications that are still unread. */
export async function ReadUnReadNotification(Request: Value<typeof Notification>): Promise<number> {
  const { Response } = await call(server.ReadUnreadNotification, { Request });
  return Response.Result.Unreadcount;
}
