import { ChatListItem, type MessageListItem } from '../Gm_Chat_IS/chats';
import type { Report } from '../Gm_Networking_MCS/reports';
import { ask, call } from '../runtime/calls/call';
import { type DeedOptions, perform, reloadAfter } from '../runtime/deeds/deeds';
import { lastAnswer, type Question, setAnswer } from '../runtime/questions/answer';
import { renewQuestion } from '../runtime/questions/renew';
import { list, type Value } from '../runtime/records/record';
import { OpenedChat } from './localTables';
import * as server from './serverActions';

export type Chat = Value<typeof ChatListItem>;
export type Message = Value<typeof MessageListItem>;

export async function GetMyChat(): Promise<Chat[]> {
  return (await ask(server.GetMyAllChats)).ChatList;
}

/** The member's conversations, most recent message first. */
export const chats: Question<Chat[]> = { name: 'chats', kind: list(ChatListItem), ask: GetMyChat, isLive: true };

/**
 * Updates a conversation in the list of chats, or adds a new one. This never waits for the server, because the next message or deletion
 * waits for this.
 */
export async function changeInList(ChatID: number, changes: Partial<Chat>): Promise<void> {
  const [opened] = await OpenedChat.read({ where: { ChatID } });
  const listed = await lastAnswer(chats);
  const chat = listed?.find((one) => one.ChatID === ChatID) ?? opened;
  if (listed && chat) await setAnswer(chats, [{ ...chat, ...changes }, ...listed.filter((one) => one.ChatID !== ChatID)]);
  else void renewQuestion(chats);
}

/** Newest first. */
export async function GetMyChatMessage(ChatID: number, page: number): Promise<Message[]> {
  return (await ask(server.GetChatMessage, { ConversationID: String(ChatID), pgno: String(page) })).MessageList;
}

/** Returns the id of the conversation with that member. */
export async function StartMessage(ConversationWithID: number): Promise<number> {
  return (await call(server.StartMessage, { Request: { ConversationWithID } })).ConversationID;
}

export async function DeleteMsgChat(ChatID: number, deed: DeedOptions): Promise<void> {
  await perform(server.DeleteChatMsg, { chatid: String(ChatID) }, deed);
}

reloadAfter(server.DeleteChatMsg, async ({ chatid }) => {
  // Without a message, it isn't shown in the list. If there are unread ones, it returns with them.
  await changeInList(Number(chatid), { LastMessage: '' });
  void renewQuestion(chats);
});

export async function ReportMentor(ReportedUserID: number, report: Report, deed: DeedOptions): Promise<void> {
  await perform(server.ReportMentorWraper, { Request: { ...report, ReportedUserID } }, deed);
}
