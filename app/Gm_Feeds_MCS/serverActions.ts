import { CreatePost, Notification } from '../Gm_Feeds_IS/notifications';
import { text } from '../runtime/record';
import { serverAction } from '../runtime/serverAction';

export const ReadUnreadNotification = serverAction(
  'Gm_Feeds_MCS',
  'ReadUnreadNotification',
  { Authorization: text, Request: Notification },
  { Response: CreatePost },
);
