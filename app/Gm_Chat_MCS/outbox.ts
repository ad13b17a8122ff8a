import { onNetworkStatus } from '../platform/network';
import { sentenceFor } from '../runtime/calls/sentences';
import { isLost } from '../runtime/calls/serverCall';
import { run } from '../runtime/database/localDatabase';
import type { RowOf } from '../runtime/database/localTable';
import { logError } from '../runtime/log';
import { useLocalRows } from '../runtime/questions/queries';
import { Refused } from '../runtime/records/reply';
import { serverTimeText } from '../runtime/texts/format';
import { SendMessage } from './chats';
import { refreshConversation } from './conversation';
import { OutgoingMessage } from './localTables';

type Outgoing = RowOf<typeof OutgoingMessage>;

/** What the member has written and nobody has received for certain, in that order. */
export const useOutgoing = (): Outgoing[] => useLocalRows(OutgoingMessage) ?? [];

/** Done when the phone has the message; it goes out by itself. */
export async function write(ConversationID: number, Message: string): Promise<void> {
  const DraftID = crypto.randomUUID();
  await OutgoingMessage.Create({ ...OutgoingMessage.blank(), ConversationID, DraftID, Message, SentOn: serverTimeText(new Date()) });
  void sendFrom(ConversationID);
}

/** For a member who does not want to wait, or who thinks that it works by now. */
export async function tryAgain(ConversationID: number): Promise<void> {
  await run([OutgoingMessage.change({ Fault: '', IsRefused: false }, { ConversationID })]);
  await sendFrom(ConversationID);
}

export async function forgetOutgoing(where: Partial<Outgoing>): Promise<void> {
  await run([OutgoingMessage.removal(where)]);
}

const sending = new Set<number>();

/** Sends one message after the other, so that they arrive in order. Where one fails, those behind it wait with it. */
async function sendFrom(ConversationID: number): Promise<void> {
  if (sending.has(ConversationID)) return;
  sending.add(ConversationID);
  const first = async () => (await OutgoingMessage.read({ where: { ConversationID }, max: 1 }))[0];
  try {
    for (let next = await first(); next; next = await first()) {
      const { Message, DraftID } = next;
      await SendMessage(ConversationID, Message, DraftID);
      await refreshConversation(ConversationID);
      await forgetOutgoing({ DraftID });
    }
  } catch (error) {
    const IsRefused = error instanceof Refused;
    await run([OutgoingMessage.change({ Fault: isLost(error) ? 'Not sent yet.' : sentenceFor(error), IsRefused }, { ConversationID })]);
    if (!IsRefused) sendLater();
  } finally {
    sending.delete(ConversationID);
  }
}

const secondsBetweenTries = 5;
let nextTry: ReturnType<typeof setTimeout> | undefined;

function sendLater(): void {
  clearTimeout(nextTry);
  nextTry = setTimeout(sendWaiting, secondsBetweenTries * 1000);
}

async function sendWaiting(): Promise<void> {
  try {
    const waiting = await OutgoingMessage.read({ where: { IsRefused: false } });
    await Promise.all([...new Set(waiting.map(({ ConversationID }) => ConversationID))].map(sendFrom));
  } catch (error) {
    logError('outbox', error);
  }
}

/** From now on, what was written without a network goes out as soon as there is one, whatever screen is on show. */
export function keepSending(): void {
  onNetworkStatus((isOnline) => isOnline && sendWaiting());
  void sendWaiting();
}
