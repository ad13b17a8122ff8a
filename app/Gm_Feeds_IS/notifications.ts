import { boolean, long, lowerFirst, record, text } from '../runtime/record';
import { outcome } from '../runtime/reply';

/** The new read state of one notification. */
export const Notification = record('Notification', { Notificationid: long, Source: text, UserID: long, IsRead: boolean }, lowerFirst);

export const Result = record('Result', { ...outcome, Unreadcount: long }, lowerFirst);
export const CreatePost = record('CreatePost', { Result }, lowerFirst);
