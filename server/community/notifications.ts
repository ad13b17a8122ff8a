import type { NotificationType } from '../../app/Gm_Feeds_IS/notifications';
import { one, run } from '../database';
import { isSeenBy } from './people';
import { pushLater } from './push';

/**
 * Tells a member of what somebody else has done, in the same transaction. Nobody hears of himself, nor of those whom he
 * cannot see, and of what is told twice only the later one stands among the unread.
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

/** What somebody takes back has never been. */
export function withdrawNotification(memberId: number, about: NotificationType, id: number, actorId: number): void {
  run`DELETE FROM Notification WHERE MemberID = ${memberId} AND ReferenceID = ${id} AND Module = ${about} AND ActorID = ${actorId}`;
}

export const unreadCountOf = (memberId: number) =>
  one<{ Count: number }>`SELECT count(*) AS Count FROM Notification WHERE MemberID = ${memberId} AND NOT IsRead`!.Count;
