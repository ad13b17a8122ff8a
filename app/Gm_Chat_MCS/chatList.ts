import { ChatListItem } from '../Gm_Chat_IS/chats';
import type { Question } from '../runtime/questions/answer';
import { renewQuestion } from '../runtime/questions/renew';
import { list } from '../runtime/records/record';
import { type Chat, DeleteMsgChat, GetMyChat } from './chats';
import { forgetConversation } from './conversation';
import { forgetOutgoing } from './outbox';

/** The member's conversations, the one with the newest message first. */
export const chats: Question<Chat[]> = { name: 'chats', kind: list(ChatListItem), ask: GetMyChat, isLive: true };

export async function deleteChat(ChatID: number): Promise<void> {
  await DeleteMsgChat(ChatID);
  await forgetOutgoing(ChatID);
  await forgetConversation(ChatID);
  await renewQuestion(chats);
}
