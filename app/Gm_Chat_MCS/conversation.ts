import { focusManager, useQuery } from '@tanstack/react-query';
import { MessageListItem } from '../Gm_Chat_IS/chats';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { freshness, questions, useWaiting } from '../runtime/questions/asking';
import { askAndKeep, readKeptAgain, storageOf, useKept } from '../runtime/questions/kept';
import { type ListState, listOf } from '../runtime/questions/listState';
import { queryClient } from '../runtime/questions/queries';
import { renewQuestion } from '../runtime/questions/renew';
import { list } from '../runtime/records/record';
import { serverTimeText } from '../runtime/texts/format';
import { type Chat, changeInList, chats, GetMyChatMessage, type Message } from './chats';
import { messagesPerPage } from './serverActions';

/** The messages loaded so far. A late answer never removes newer messages from the screen. */
interface Known {
  /** Oldest first, without gaps. */
  messages: Message[];
  /** The number of pages loaded so far, counted from the newest messages. */
  pages: number;
  isWhole: boolean;
}

const nameOf = (ChatID: number) => `conversation ${ChatID}`;
const keyOf = (ChatID: number) => [questions, nameOf(ChatID)];
/** The newest messages are stored on the phone, newest first. */
const storageOfNewest = (ChatID: number) => storageOf(nameOf(ChatID), list(MessageListItem));
const newestOf = (messages: Message[]) => messages.slice(-messagesPerPage).toReversed();
const knownOf = (ChatID: number) => queryClient.getQueryData<Known>(keyOf(ChatID));

function withRows(known: Known, rows: Message[]): Known {
  // Each sender's phone makes its own draft ids. Somebody else's message must never replace one that has the same id.
  const apart = new Map([...known.messages, ...rows].map((message) => [`${message.SenderID} ${message.DraftID}`, message]));
  return { ...known, messages: [...apart.values()].sort((earlier, later) => earlier.MessageID - later.MessageID) };
}

/** Loads all new messages, however many there are, and returns everything known after that. */
async function readNewest(ChatID: number): Promise<Known> {
  // The server marks what it returns as read. If the app is in the background, this waits until the member returns.
  while (!focusManager.isFocused()) await new Promise((resolve) => document.addEventListener('visibilitychange', resolve, { once: true }));
  const before = knownOf(ChatID);
  const newest = before && (before.messages.at(-1)?.MessageID ?? 0);
  const lastAnswer = before && newestOf(before.messages);
  let rows = await askAndKeep(nameOf(ChatID), storageOfNewest(ChatID), () => GetMyChatMessage(ChatID, 0), lastAnswer);
  const atFirst: Known = { messages: [], pages: 1, isWhole: rows.length < messagesPerPage };
  for (let page = 1; newest !== undefined && rows.length === page * messagesPerPage && rows.at(-1)!.MessageID > newest; page += 1) {
    rows = [...rows, ...(await GetMyChatMessage(ChatID, page))];
  }
  await countAsRead(ChatID);
  const known = knownOf(ChatID) ?? atFirst;
  // The answer has no gaps. Messages missing from it have been deleted on another phone, or were lost when the server restored a backup.
  const oldest = atFirst.isWhole ? 0 : rows.at(-1)!.MessageID;
  const messages = known.messages.filter((message) => message.MessageID < oldest || !before?.messages.includes(message));
  return withRows({ ...(atFirst.isWhole ? atFirst : known), messages }, rows);
}

/** The server has marked the messages as read by now. */
async function countAsRead(ChatID: number): Promise<void> {
  const listed = queryClient.getQueryData<Chat[]>([questions, chats.name]);
  if (listed?.some((chat) => chat.ChatID === ChatID && chat.UnreadCount > 0)) await changeInList(ChatID, { UnreadCount: 0 });
}

/** Changes the known messages, unless the member has signed out in the meantime. */
function keep(ChatID: number, change: (known: Known) => Known): void {
  queryClient.setQueryData<Known>(keyOf(ChatID), (known) => known && change(known));
}

/**
 * Call this after the server has confirmed a message. Adds it to the conversation and to the list of chats without loading them, so that
 * the next message doesn't have to wait for that.
 */
export async function addSent(ChatID: number, { Message, DraftID }: Pick<Message, 'Message' | 'DraftID'>): Promise<void> {
  const SentOn = serverTimeText(new Date());
  const { userID: SenderID } = await LocalLoginDetails.first();
  const storage = storageOfNewest(ChatID);
  const kept = await storage.read();
  const before = knownOf(ChatID)?.messages ?? kept?.toReversed() ?? [];
  if (!before.some((message) => message.DraftID === DraftID)) {
    // The id of the message before it keeps it at the end until the conversation is loaded again.
    const sent = { MessageID: before.at(-1)?.MessageID ?? 0, SenderID, Message, SentOn, DraftID };
    keep(ChatID, (known) => withRows(known, [sent]));
    await askAndKeep(nameOf(ChatID), storage, async () => newestOf([...before, sent]));
  }
  // Reloads the conversation only if it is on screen: the server marks what it returns as read.
  void renewQuestion({ name: nameOf(ChatID) });
  // Until the conversation has loaded for the first time, the screen shows the stored messages.
  if (!knownOf(ChatID)) await readKeptAgain(nameOf(ChatID));
  await changeInList(ChatID, { LastMessage: Message, LastMessageOn: SentOn, IsLastOwn: true });
}

/** Loads older messages. New messages push others to later pages, so a page may contain nothing older; then the next one is loaded too. */
export async function readOlder(ChatID: number): Promise<void> {
  const oldest = knownOf(ChatID)?.messages[0]?.MessageID;
  for (let known = knownOf(ChatID); known && !known.isWhole && known.messages[0]?.MessageID === oldest; known = knownOf(ChatID)) {
    const { pages } = known;
    const rows = await GetMyChatMessage(ChatID, pages);
    keep(ChatID, (present) => ({ ...withRows(present, rows), pages: pages + 1, isWhole: rows.length < messagesPerPage }));
  }
}

export async function forgetConversation(ChatID: number): Promise<void> {
  queryClient.removeQueries({ queryKey: keyOf(ChatID) });
  await askAndKeep(nameOf(ChatID), storageOfNewest(ChatID), async () => []);
}

interface Conversation {
  messages: ListState<Message>;
  hasOlder: boolean;
}

const secondsBetween = 3;

/** The messages of a conversation, oldest first. The newest are also available offline. */
export function useConversation(ChatID: number): Conversation {
  const query = useQuery({ queryKey: keyOf(ChatID), queryFn: () => readNewest(ChatID), ...freshness(), refetchInterval: secondsBetween * 1000 });
  const { data } = query;
  const kept = useKept(nameOf(ChatID), storageOfNewest(ChatID), !data);
  const waiting = useWaiting(nameOf(ChatID), query, !!data || !!kept?.length);
  if (data) return { messages: listOf(data.messages), hasOlder: !data.isWhole };
  return { messages: kept?.length ? listOf(kept.toReversed()) : waiting, hasOlder: false };
}
