import { conversationOf } from '../community/conversations';
import { one, run } from '../database';
import { chats } from './content/chats';
import { daysAgo } from './dates';
import { idOf, type Member, miraId } from './members';

const minutesBetween = 3;
const daysPerMinute = 1 / (24 * 60);

export function fillChats(members: Member[]): void {
  const messages = chats.flatMap((chat) => {
    const friendId = idOf(members, chat.with);
    const ConversationID = conversationOf(miraId, friendId, chat.isMentoring);
    const said = chat.talks.flatMap(({ daysAgo: end, lines }) =>
      lines.map((line, place) => ({ line, SentOn: daysAgo(atDaytime(end) + (lines.length - 1 - place) * minutesBetween * daysPerMinute) })),
    );
    return said.map(({ line, SentOn }, place) => ({
      ConversationID,
      SenderID: line.startsWith('> ') ? miraId : friendId,
      Content: line.replace(/^> /, ''),
      SentOn,
      isRead: place < said.length - (chat.unread ?? 0),
    }));
  });
  // Later messages must have larger ids, even across conversations.
  messages.sort((earlier, later) => earlier.SentOn.localeCompare(later.SentOn));
  for (const { ConversationID, SenderID, Content, SentOn, isRead } of messages) {
    const { ID } = one<{ ID: number }>`
      INSERT INTO Message (ConversationID, SenderID, DraftID, Content, SentOn)
      VALUES (${ConversationID}, ${SenderID}, ${`demo ${ConversationID} ${SentOn}`}, ${Content}, ${SentOn}) RETURNING ID`!;
    run`UPDATE Correspondent SET ReadID = ${ID} WHERE ConversationID = ${ConversationID} AND (${isRead} OR MemberID <> ${miraId})`;
  }
}

/** For earlier days, the fraction is the time before midnight: 2.25 means six in the evening, two days ago. */
function atDaytime(days: number): number {
  const sinceMidnight = (Date.now() % 86_400_000) / 86_400_000;
  return days < 1 ? days : Math.floor(days) - 1 + sinceMidnight + (days % 1);
}
