import type { CreatePost, Notification } from '../Gm_Feeds_IS/notifications';
import { withToken } from '../Gm_Profile_MCS/GetToken';
import type { Value } from '../runtime/record';
import { ReadUnreadNotification } from './serverActions';

export function ReadUnReadNotification(Request: Value<typeof Notification>): Promise<{ Response: Value<typeof CreatePost> }> {
  return withToken((Authorization) => ReadUnreadNotification({ Authorization, Request }));
}
