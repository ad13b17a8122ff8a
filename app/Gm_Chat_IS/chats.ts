import { ofCaller } from '../runtime/records/known';
import { boolean, dateTime, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { replyOf } from '../runtime/records/replyRecords';
import { atMost, paragraph } from '../runtime/records/sizes';

/** A conversation as it appears in one member's list. */
export const ChatListItem = record('ChatListItem', {
  ChatID: long,
  /** The other member. */
  UserID: long,
  /** The other member's picture. */
  Column1: picture,
  FName: text,
  LName: text,
  SCHOOLNAME: text,
  /** The badge of the other member's school. */
  BadgeURL: picture,
  IsMentor: boolean,
  /** The id of the one who is the other's mentor; 0 if neither is. */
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
  /** Later messages have higher ids. */
  MessageID: long,
  SenderID: long,
  Message: text,
  /** In UTC. */
  SentOn: dateTime,
  /** The id that the sender's phone has given the message. */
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
