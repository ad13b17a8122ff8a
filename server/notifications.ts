import { run } from './database';

/** What a notification is about. With the id beside it, the app can open it. */
type Module = 'Chat' | 'Event' | 'Group';

/** Tells a member of what somebody else has done, in the same transaction. Nobody reads the same twice in a row. */
export function notify(memberId: number, about: Module, id: number, sentence: string): void {
  run`
    INSERT INTO Notification (MemberID, Module, ReferenceID, Content) SELECT ${memberId}, ${about}, ${id}, ${sentence}
    WHERE NOT EXISTS (
      SELECT 1 FROM Notification WHERE MemberID = ${memberId} AND NOT IsRead AND Module = ${about} AND ReferenceID = ${id} AND Content = ${sentence})`;
}
