import { ChatListItem } from '../Gm_Chat_IS/chats';
import { logError } from '../runtime/log';
import { keepAnswer, listIn, useKeptAnswer } from '../runtime/questions/keptAnswers';
import type { ListState } from '../runtime/questions/listState';
import { stayingCurrent } from '../runtime/questions/queries';
import { list } from '../runtime/records/record';
import { type Chat, DeleteMsgChat, GetMyChat } from './chats';
import { forgetConversation } from './conversation';
import { forgetOutgoing } from './outbox';

const chatList = list(ChatListItem);

/** The member's conversations, as they were last time and soon as they are now. */
export function useChats(): ListState<Chat> {
  return listIn(useKeptAnswer('chats', chatList, GetMyChat, stayingCurrent), (chats) => chats);
}

export async function deleteChat(ChatID: number): Promise<void> {
  await DeleteMsgChat(ChatID);
  await forgetOutgoing(ChatID);
  await forgetConversation(ChatID);
  await refreshChats();
}

/** Makes the list right before somebody returns to it. Where that fails, it asks again itself. */
export async function refreshChats(): Promise<void> {
  await keepAnswer('chats', chatList, GetMyChat).catch((error) => logError('chats', error));
}
