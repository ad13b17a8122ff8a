import { forgetDeeds } from '../runtime/deeds/deeds';
import { useAnswer } from '../runtime/questions/answer';
import { type ListState, listIn } from '../runtime/questions/listState';
import { useLocalRows } from '../runtime/questions/queries';
import { renewQuestion } from '../runtime/questions/renew';
import { type Chat, chats, DeleteMsgChat } from './chats';
import { forgetConversation } from './conversation';
import { OpenedChat } from './localTables';
import { outboxOf, useOutgoing } from './outbox';

export interface ListedChat extends Chat {
  /** What has become of its newest message, where that has not left the phone: "Not sent yet". */
  Unsent: string;
}

/** The member's conversations, with what has not left the phone yet. */
export function useChats(): ListState<ListedChat> {
  const known = useAnswer(chats);
  const opened = useLocalRows(OpenedChat) ?? [];
  const outgoing = useOutgoing();

  function withOutgoing(chat: Chat): ListedChat {
    const newest = outgoing.findLast(({ ConversationID }) => ConversationID === chat.ChatID);
    if (!newest) return { ...chat, Unsent: '' };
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

/** In how many of them something waits to be read. */
export function useUnreadChats(): number {
  const known = useAnswer(chats);
  return known.is === 'ready' ? known.answer.filter(({ UnreadCount }) => UnreadCount > 0).length : 0;
}

/** Nothing where the phone does not know it yet, or where it is none of the member's. `isLive` is for whoever must know whether the other has ended it. */
export function useChat(ChatID: number, isLive = false): Chat | undefined {
  const known = useAnswer({ ...chats, isLive });
  const opened = useLocalRows(OpenedChat, { where: { ChatID } });
  const listed = known.is === 'ready' ? known.answer : [];
  return listed.find((chat) => chat.ChatID === ChatID) ?? opened?.[0];
}

/** Tells the phone of a conversation that the member is beginning. */
export async function beginChat(chat: Pick<Chat, 'ChatID'> & Partial<Chat>): Promise<void> {
  await OpenedChat.CreateOrUpdate({ ...OpenedChat.blank(), ...chat, Id: chat.ChatID });
}

export async function deleteChat(ChatID: number): Promise<void> {
  await DeleteMsgChat(ChatID);
  await forgetDeeds({ Lane: outboxOf(ChatID) });
  await forgetConversation(ChatID);
  await renewQuestion(chats);
}
