import { GetChatMessagesResponse, PostReportMentorRequest, PostSendMessageRequest, PostStartMessageRequest, StartMessage as Reply } from '../Gm_Chat_IS/chats';
import { serverAction } from '../runtime/calls/serverAction';
import { accessToken, clientName, ofCaller } from '../runtime/records/known';
import { type AnyRecord, type Fields, text } from '../runtime/records/record';

const action = <I extends Fields, R extends AnyRecord>(name: string, inputs: I, Response: R) => serverAction('Gm_Chat_MCS', name, inputs, { Response });

const Authorization = accessToken;

export const GetMyAllChats = action('GetMyAllChats', { userid: ofCaller(text), Source: clientName, Authorization }, Reply);
/** Returns the existing conversation of the two members, or a new one. */
export const StartMessage = action('StartMessage', { Authorization, Request: PostStartMessageRequest }, Reply);
export const messagesPerPage = 30;
/** Newest first. Pages are counted from "0". */
export const GetChatMessage = action(
  'GetChatMessage',
  { userid: ofCaller(text), ConversationID: text, pgno: text, Source: clientName, Authorization },
  GetChatMessagesResponse,
);
export const SendMessage = action('SendMessage', { Authorization, Request: PostSendMessageRequest }, Reply);
/** Deletes the messages that the caller has read, for the caller only. */
export const DeleteChatMsg = action('DeleteChatMsg', { userid: ofCaller(text), chatid: text, Authorization }, Reply);
export const ReportMentorWraper = action('ReportMentorWraper', { Authorization, Request: PostReportMentorRequest }, Reply);
