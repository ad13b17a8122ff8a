import type { Notification } from '../Gm_Feeds_IS/notifications';
import { call } from '../Gm_Profile_MCS/call';
import type { Value } from '../runtime/record';
import { ReadUnreadNotification } from './serverActions';

/** Gives the number of notifications that are still unread. */
export async function ReadUnReadNotification(Request: Value<typeof Notification>): Promise<number> {
  const { Response } = await call(ReadUnreadNotification, { Request });
  return Response.Result.Unreadcount;
}
