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
  /** The id of what it tells of: of a post, a member, a group. */
  ReferenceID: long,
  /** Who did it, if it was a member: the name, with which the message begins, and the address of the picture. */
  ActorID: long,
  ActorName: text,
  IMAGEBINARY: picture,
});

/**
 * What a notification tells of, by whose id beside it the app can open it: a post that somebody likes, comments on or names
 * the member in; somebody who asks to connect ('Request') or is connected now ('Network'); a group; a conversation;
 * an event; news; a mentor, a mentee or, with the own id, the application to become a mentor ('Mentoring').
 */
export type NotificationType = 'Like' | 'Comment' | 'Tag' | 'Request' | 'Network' | 'Group' | 'Chat' | 'Event' | 'News' | 'Mentoring';

export const Datum3 = record('Datum3', { NotificationsList: list(NotificationsListItem) });
export const Result3 = record('Result3', { ...outcome, Data: Datum3 }, lowerFirst);
export const GetMyNotificationsResponse = record('GetMyNotificationsResponse', { Result: Result3 }, lowerFirst);

/** The new read state of one notification. */
export const Notification = record('Notification', { Notificationid: long, Source: clientName, UserID: ofCaller(long), IsRead: boolean }, lowerFirst);
