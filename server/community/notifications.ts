import type { NotificationType } from '../../app/Gm_Feeds_IS/notifications';
import { one, run, sql } from '../database';
import { isSeenBy } from './people';
import { pushLater } from './push';

/**
 * Notifies a member of something that somebody else has done. Call it in the transaction that stores this. Members aren't notified of
 * their own actions, nor of people they can't see. A repeated notification replaces the unread one.
 */
export function notify(memberId: number, about: NotificationType, id: number, sentence: string, actorId?: number): void {
  if (memberId === actorId || (actorId && !one`SELECT 1 FROM Member WHERE ID = ${actorId} AND ${isSeenBy(memberId)}`)) return;
  run`
    DELETE FROM Notification
    WHERE MemberID = ${memberId} AND NOT IsRead AND Module = ${about} AND ReferenceID = ${id} AND (ActorID = ${actorId ?? 0} OR Content = ${sentence})`;
  const [written] = run<{ ID: number }>`
    INSERT INTO Notification (MemberID, Module, ReferenceID, Content, ActorID) VALUES (${memberId}, ${about}, ${id}, ${sentence}, ${actorId ?? null})
    RETURNING ID`;
  pushLater(written!.ID);
}

/** Deletes the notification of something that was taken back. */
export function withdrawNotification(memberId: number, about: NotificationType, id: number, actorId: number): void {
  run`DELETE FROM Notification WHERE MemberID = ${memberId} AND ReferenceID = ${id} AND Module = ${about} AND ActorID = ${actorId}`;
}

/** A condition on `Notification`. If the office blocks a member, the notifications about them are hidden too: some quote their comments. */
export const isShown = sql`ifnull(ActorID, 0) NOT IN (SELECT ID FROM Member WHERE IsBlocked)`;

export const unreadCountOf = (memberId: number) =>
  one<{ Count: number }>`SELECT count(*) AS Count FROM Notification WHERE MemberID = ${memberId} AND IsRead = 0 AND ${isShown}`!.Count;
