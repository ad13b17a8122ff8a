import { ofCaller } from '../runtime/records/known';
import { boolean, dateTime, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { replyOf } from '../runtime/records/replyRecords';
import { atMost, paragraph } from '../runtime/records/sizes';

/** A conversation as it appears in one member's list. */
export const ChatListItem = record('ChatListItem', {
  ChatID: long,
  /** The other member, with the address of the picture. */
  UserID: long,
  Column1: picture,
  FName: text,
  LName: text,
  SCHOOLNAME: text,
  /** The address of the school's badge, or the empty text. */
  BadgeURL: picture,
  IsMentor: boolean,
  /** The member who is the mentor of the two; 0 for two members of a network. */
  MENTORID: long,
  IsConvEnded: boolean,
  /** The beginning of the newest message. */
  LastMessage: text,
  LastMessageOn: dateTime,
  /** Whether the caller wrote it. */
  IsLastOwn: boolean,
  /** Counting stops at 100. */
  UnreadCount: long,
});

export const Datum = record('Datum', { ChatList: list(ChatListItem) });
export const Result = record('Result', { ...outcome, ConversationID: long, Data: Datum, MentorID: long }, lowerFirst);
/** The reply to everything except a request for messages. */
export const StartMessage = replyOf('StartMessage', Result);

export const MessageListItem = record('MessageListItem', {
  /** A later message has a larger one. */
  MessageID: long,
  SenderID: long,
  Message: text,
  /** In UTC. */
  SentOn: dateTime,
  /** The id that the sender's phone gave it. */
  DraftID: text,
});

export const Datum2 = record('Datum2', { MessageList: list(MessageListItem) });
export const Result2 = record('Result2', { ...outcome, Data: Datum2 }, lowerFirst);
export const GetChatMessagesResponse = replyOf('GetChatMessagesResponse', Result2);

export const PostStartMessageRequest = record('PostStartMessageRequest', { ConversationWithID: long, CreatedBy: ofCaller(long) }, lowerFirst);
/** A message arrives once, however often it is sent with the same `DraftID`. */
export const PostSendMessageRequest = record(
  'PostSendMessageRequest',
  { ConversationID: long, Message: atMost(10_000, text), DraftID: text, CreatedBy: ofCaller(long) },
  lowerFirst,
);
export const PostReportMentorRequest = record(
  'PostReportMentorRequest',
  { ReportedUserID: long, ReasonID: long, ReasonDescp: paragraph, ReportedBy: ofCaller(long) },
  lowerFirst,
);
