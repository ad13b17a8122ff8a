import { useRef } from 'react';
import { EndMentorChat } from '../Gm_Mentoring_MCS/serverActions';
import { forgetDeeds, useDeeds } from '../runtime/deeds/deeds';
import { useAnswer } from '../runtime/questions/answer';
import { type ListState, listIn } from '../runtime/questions/listState';
import { useLocalRows } from '../runtime/questions/queries';
import { type Chat, chats, DeleteMsgChat } from './chats';
import { forgetConversation } from './conversation';
import { OpenedChat } from './localTables';
import { useOutgoing } from './outbox';
import { DeleteChatMsg, SendMessage } from './serverActions';

export interface ListedChat extends Chat {
  /** The state of the newest message if it is still on the phone, such as "Not sent yet". */
  Unsent: string;
}

/** The member's conversations, including messages that haven't been sent yet. */
export function useChats(): ListState<ListedChat> {
  const known = useAnswer(chats);
  const opened = useLocalRows(OpenedChat) ?? [];
  const outgoing = useOutgoing();
  const emptied = useDeeds(DeleteChatMsg).map(({ given }) => Number(given.chatid));

  function withOutgoing(chat: Chat): ListedChat {
    const newest = outgoing.findLast(({ ConversationID }) => ConversationID === chat.ChatID);
    if (!newest) return { ...chat, LastMessage: emptied.includes(chat.ChatID) ? '' : chat.LastMessage, Unsent: '' };
    return {
      ...chat,
      LastMessage: newest.Message,
      LastMessageOn: newest.SentOn,
      IsLastOwn: true,
      Unsent: newest.IsRefused ? 'Not sent' : newest.Fault && 'Not sent yet',
    };
  }

  return listIn(known, (listed) => {
    const begun = opened.filter(({ ChatID }) => listed.every((chat) => chat.ChatID !== ChatID));
    const all = [...begun, ...listed].map(withOutgoing).filter(({ LastMessage }) => LastMessage);
    return all.sort((one, other) => other.LastMessageOn.localeCompare(one.LastMessageOn));
  });
}

/** The number of conversations with unread messages. */
export function useUnreadChats(): number {
  const known = useAnswer(chats);
  return known.is === 'ready' ? known.answer.filter(({ UnreadCount }) => UnreadCount > 0).length : 0;
}

/** `undefined` if the phone doesn't know the conversation yet, or it isn't the member's. Pass `isLive` to find out at once when the other person ends it. */
export function useChat(ChatID: number, isLive = false): Chat | undefined {
  const known = useAnswer({ ...chats, isLive });
  const opened = useLocalRows(OpenedChat, { where: { ChatID } });
  const listed = known.is === 'ready' ? known.answer : [];
  const isEnding = useDeeds(EndMentorChat).some(({ given }) => Number(given.chatid) === ChatID);
  const found = listed.find((chat) => chat.ChatID === ChatID) ?? opened?.[0];
  const chat = found && isEnding ? { ...found, IsConvEnded: true } : found;
  // A deleted conversation keeps its name until the member has left it.
  const lastKnown = useRef(chat);
  if (chat) lastKnown.current = chat;
  return lastKnown.current?.ChatID === ChatID ? lastKnown.current : undefined;
}

/** Stores a conversation on the phone that the member is about to start. */
export async function beginChat(chat: Pick<Chat, 'ChatID'> & Partial<Chat>): Promise<void> {
  await OpenedChat.CreateOrUpdate({ ...OpenedChat.blank(), ...chat, Id: chat.ChatID });
}

export async function deleteChat(ChatID: number, lane: string): Promise<void> {
  // An offline phone deletes the conversation later. Until then, it must neither send these messages nor show the others.
  await forgetDeeds({ Lane: lane, Endpoint: SendMessage.endpoint });
  try {
    await DeleteMsgChat(ChatID, { lane });
  } finally {
    await forgetConversation(ChatID);
  }
}
