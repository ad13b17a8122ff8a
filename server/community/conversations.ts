import { canWriteToNetwork } from '../../app/Gm_Profile_MCS/age';
import { demand } from '../calls/replies';
import { one, run } from '../database';
import { notify } from './notifications';
import { nameOf } from './people';
import { demandSight } from './relations';

interface Conversation {
  OtherID: number;
  IsMentor: number;
  EndedOn: string;
  ReadID: number;
  DeletedID: number;
}

/** The conversation as this member sees it. Throws an error if it belongs to others, or if the member can't see the other person. */
export function demandConversation(memberId: number, id: number): Conversation {
  const conversation = one<Conversation>`
    SELECT OtherID, IsMentor, EndedOn, ReadID, DeletedID FROM Correspondent JOIN Conversation ON ID = ConversationID
    WHERE MemberID = ${memberId} AND ConversationID = ${id}`;
  demand(conversation, 'This conversation is no longer available.');
  demandSight(memberId, conversation.OtherID);
  return conversation;
}

/** Returns the existing conversation of two members, or a new one. */
export function conversationOf(memberId: number, otherId: number, IsMentor = false): number {
  demandSight(memberId, otherId);
  if (!IsMentor) demandAges(memberId, otherId);
  const known = one<{ ID: number }>`
    SELECT ID FROM Correspondent JOIN Conversation ON ID = ConversationID WHERE MemberID = ${memberId} AND OtherID = ${otherId} AND IsMentor = ${IsMentor}`;
  if (known) return known.ID;
  const { ID } = one<{ ID: number }>`INSERT INTO Conversation (IsMentor) VALUES (${IsMentor}) RETURNING ID`!;
  run`INSERT INTO Correspondent (ConversationID, MemberID, OtherID) VALUES (${ID}, ${memberId}, ${otherId}), (${ID}, ${otherId}, ${memberId})`;
  return ID;
}

function demandAges(memberId: number, otherId: number): void {
  const mayWrite = (id: number) => canWriteToNetwork(one<{ DOB: string }>`SELECT DOB FROM Member WHERE ID = ${id}`!.DOB);
  demand(mayWrite(memberId), "Until you're twenty, you can only write to your mentors.");
  demand(mayWrite(otherId), 'Members under twenty can only write to their mentors.');
}

export function send(memberId: number, id: number, DraftID: string, text: string): void {
  // The phone repeats a message if it got no answer.
  if (one`SELECT 1 FROM Message WHERE SenderID = ${memberId} AND DraftID = ${DraftID}`) return;
  const { OtherID, IsMentor, EndedOn } = demandConversation(memberId, id);
  demand(!EndedOn, 'This conversation has ended.');
  if (!IsMentor) demandAges(memberId, OtherID);
  const Content = text.trim();
  demand(Content && DraftID, 'Please write something.');
  run`INSERT INTO Message (ConversationID, SenderID, DraftID, Content) VALUES (${id}, ${memberId}, ${DraftID}, ${Content})`;
  // The new notification replaces the one that was read, so that the list contains each conversation only once.
  run`DELETE FROM Notification WHERE MemberID = ${OtherID} AND Module = 'Chat' AND ReferenceID = ${id} AND IsRead`;
  notify(OtherID, 'Chat', id, `${nameOf(memberId)} sent you a message.`, memberId);
}

export function markAsRead(memberId: number, id: number, messageId: number): void {
  run`UPDATE Correspondent SET ReadID = ${messageId} WHERE MemberID = ${memberId} AND ConversationID = ${id}`;
  run`UPDATE Notification SET IsRead = 1 WHERE MemberID = ${memberId} AND NOT IsRead AND Module = 'Chat' AND ReferenceID = ${id}`;
}

/**
 * Deletes the conversation for one member only. Messages that this member hasn't read yet stay. This also works if the other person
 * can no longer be seen.
 */
export function deleteFor(memberId: number, id: number): void {
  run`
    UPDATE Correspondent SET DeletedID = (
      SELECT ifnull(min(ID) FILTER (WHERE ID > ReadID AND SenderID <> ${memberId}) - 1, ifnull(max(ID), 0)) FROM Message WHERE ConversationID = ${id})
    WHERE MemberID = ${memberId} AND ConversationID = ${id}`;
}
