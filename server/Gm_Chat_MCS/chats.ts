import type { ChatListItem, MessageListItem } from '../../app/Gm_Chat_IS/chats';
import * as actions from '../../app/Gm_Chat_MCS/serverActions';
import type { Value } from '../../app/runtime/records/record';
import { answer } from '../calls/answer';
import { limit } from '../calls/limits';
import { outcomeOf, success } from '../calls/replies';
import { pageFor } from '../calls/steadyPages';
import { conversationOf, deleteFor, demandConversation, markAsRead, send } from '../community/conversations';
import { peopleSeenBy } from '../community/people';
import { reportMember } from '../community/reports';
import { all, inTransaction, many } from '../database';

const maxCounted = 100;
const shownOfMessage = 120;

answer(actions.GetMyAllChats, (_, caller) => {
  const id = caller.memberId;
  const chats = many<Omit<Value<typeof ChatListItem>, 'Column1'>>`
    SELECT Conversation.ID AS ChatID, OtherID AS UserID, IsMentor, EndedOn <> '' AS IsConvEnded,
      ifnull((
        SELECT MentorID FROM Mentorship WHERE IsMentor AND MenteeID IN (${id}, OtherID) AND MentorID IN (${id}, OtherID)
        ORDER BY ChangedOn DESC LIMIT 1), 0) AS MENTORID,
      substr(Content, 1, ${shownOfMessage}) AS LastMessage, SentOn AS LastMessageOn, SenderID = ${id} AS IsLastOwn,
      (SELECT count(*) FROM (
        SELECT 1 FROM Message WHERE ConversationID = Conversation.ID AND ID > ReadID AND SenderID <> ${id} LIMIT ${maxCounted})) AS UnreadCount
    FROM Correspondent
    JOIN Conversation ON Conversation.ID = Correspondent.ConversationID
    LEFT JOIN Message ON Message.ID = (SELECT max(ID) FROM Message WHERE ConversationID = Conversation.ID) AND Message.ID > DeletedID
    -- Without messages, the phone only needs to know whether the other member has ended the conversation.
    WHERE MemberID = ${id} AND (Message.ID IS NOT NULL OR EndedOn <> '') ORDER BY Message.ID DESC`;
  const people = new Map(
    peopleSeenBy(
      id,
      chats.map(({ UserID }) => UserID),
    ).map((person) => [person.ID, person]),
  );
  const ChatList = chats.flatMap((chat) => {
    const person = people.get(chat.UserID);
    // Keep the spread objects last: with fields after a spread, this takes ten times as long.
    return person ? [{ Column1: person.IMAGEBINARY, ...person, ...chat }] : [];
  });
  return { Response: success({ ChatList }) };
});

answer(actions.StartMessage, ({ Request: { ConversationWithID } }, caller) => {
  let ConversationID = 0;
  const { Result } = outcomeOf(() => {
    ConversationID = conversationOf(caller.memberId, ConversationWithID);
  });
  return { Response: { Result: { ...Result, ConversationID } } };
});

answer(actions.GetChatMessage, ({ ConversationID, pgno }, caller) => {
  const id = Number(ConversationID);
  const { DeletedID, ReadID } = demandConversation(caller.memberId, id);
  const asked = { list: `conversation ${id}`, page: pgno, size: actions.messagesPerPage, start: { MessageID: Number.MAX_SAFE_INTEGER } };
  const MessageList = pageFor(
    caller,
    asked,
    (after, skipped) => all<Value<typeof MessageListItem>>`
      SELECT ID AS MessageID, SenderID, Content AS Message, SentOn, DraftID FROM Message
      WHERE ConversationID = ${id} AND ID < ${after.MessageID} AND ID > ${DeletedID} ORDER BY ID DESC LIMIT ${actions.messagesPerPage} OFFSET ${skipped}`,
  );
  const newest = MessageList[0]?.MessageID ?? 0;
  if (newest > ReadID) inTransaction(() => markAsRead(caller.memberId, id, newest));
  return { Response: success({ MessageList }) };
});

/** Only stops floods of messages: nobody writes this fast. */
const messages = limit(300, 10);

answer(actions.SendMessage, ({ Request: { ConversationID, Message, DraftID } }, caller) => {
  messages.count(String(caller.memberId));
  return { Response: outcomeOf(() => send(caller.memberId, ConversationID, DraftID, Message)) };
});

answer(actions.DeleteChatMsg, ({ chatid }, caller) => ({ Response: outcomeOf(() => deleteFor(caller.memberId, Number(chatid))) }));

answer(actions.ReportMentorWraper, ({ Request: { ReportedUserID, ReasonID, ReasonDescp } }, caller) => ({
  Response: outcomeOf(() => reportMember(caller.memberId, ReportedUserID, ReasonID, ReasonDescp)),
}));
