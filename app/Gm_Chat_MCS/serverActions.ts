import { GetChatMessagesResponse, PostReportMentorRequest, PostSendMessageRequest, PostStartMessageRequest, StartMessage as Reply } from '../Gm_Chat_IS/chats';
import { serverAction } from '../runtime/calls/serverAction';
import { type AnyRecord, type Fields, text } from '../runtime/records/record';

const action = <I extends Fields, R extends AnyRecord>(name: string, inputs: I, Response: R) => serverAction('Gm_Chat_MCS', name, inputs, { Response });

/** The access token. */
const Authorization = text;

export const GetMyAllChats = action('GetMyAllChats', { userid: text, Source: text, Authorization }, Reply);
/** Gives the conversation that the two have, or a new one. */
export const StartMessage = action('StartMessage', { Authorization, Request: PostStartMessageRequest }, Reply);
/** The newest first. Pages count from "0". */
export const GetChatMessage = action(
  'GetChatMessage',
  { userid: text, ConversationID: text, pgno: text, Source: text, Authorization },
  GetChatMessagesResponse,
);
export const SendMessage = action('SendMessage', { Authorization, Request: PostSendMessageRequest }, Reply);
/** Deletes what the caller has read, for the caller alone. */
export const DeleteChatMsg = action('DeleteChatMsg', { userid: text, chatid: text, Authorization }, Reply);
export const ReportMentorWraper = action('ReportMentorWraper', { Authorization, Request: PostReportMentorRequest }, Reply);
