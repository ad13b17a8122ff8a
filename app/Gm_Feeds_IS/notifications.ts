import { clientName, ofCaller } from '../runtime/records/known';
import { boolean, dateTime, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';

export const NotificationsListItem = record('NotificationsListItem', {
  NotificationID: long,
  UserID: long,
  NotificationMsg: text,
  ScheduledOn: dateTime,
  CreatedOn: text,
  IsActive: boolean,
  IsSent: boolean,
  IsRead: boolean,
  /** A `NotificationType`. */
  Type: text,
  /** The id of the post, member, group and so on that the notification is about. */
  ReferenceID: long,
  /** The member who caused the notification, if any. The message begins with their name. */
  ActorID: long,
  ActorName: text,
  IMAGEBINARY: picture,
});

/**
 * What a notification is about. Together with `ReferenceID`, it tells the app what to open: a post that somebody liked,
 * commented on or tagged the member in; a request to connect ('Request') or a new connection ('Network'); a group; a conversation;
 * an event; news. 'Mentoring' is about a mentor or a mentee or, if the id is the member's own, about their application to be a mentor.
 */
export type NotificationType = 'Like' | 'Comment' | 'Tag' | 'Request' | 'Network' | 'Group' | 'Chat' | 'Event' | 'News' | 'Mentoring';

export const Datum3 = record('Datum3', { NotificationsList: list(NotificationsListItem) });
export const Result3 = record('Result3', { ...outcome, Data: Datum3 }, lowerFirst);
export const GetMyNotificationsResponse = record('GetMyNotificationsResponse', { Result: Result3 }, lowerFirst);

/** The notification to mark as read or unread, or to delete. */
export const Notification = record('Notification', { Notificationid: long, Source: clientName, UserID: ofCaller(long), IsRead: boolean }, lowerFirst);
