import { useQuery } from '@tanstack/react-query';
import { sentenceFor } from '../runtime/calls/sentences';
import { isLost } from '../runtime/calls/serverCall';
import { askAndKeep, placeOf } from '../runtime/questions/kept';
import { queryClient } from '../runtime/questions/queries';
import { boolean, dateTime, list, long, record, text, type Value } from '../runtime/records/record';
import { Refused } from '../runtime/records/reply';
import { serverTimeText } from '../runtime/texts/format';
import { SendMessage } from './chats';
import { refreshConversation } from './conversation';

/** A message that the server has not confirmed yet. It stays on the phone until then, also when the app is closed. */
const Outgoing = record('Outgoing', {
  ConversationID: long,
  DraftID: text,
  Message: text,
  SentOn: dateTime,
  /** Why it could not be sent; the empty text while it is on its way. */
  Fault: text,
  /** The server said no, so only the member tries again. */
  IsRefused: boolean,
});

export type Outgoing = Value<typeof Outgoing>;

const notSent = 'Not sent yet.';
const name = 'outgoing messages';
const place = placeOf(name, list(Outgoing));
const outbox = {
  queryKey: [name],
  async queryFn() {
    const kept = (await place.read()) ?? [];
    // What was on its way when the app was closed is on its way no longer.
    return kept.map((message) => ({ ...message, Fault: message.Fault || notSent }));
  },
  networkMode: 'always',
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: Number.POSITIVE_INFINITY,
} as const;

async function change(next: (messages: Outgoing[]) => Outgoing[]): Promise<void> {
  await queryClient.ensureQueryData(outbox);
  const messages = queryClient.setQueryData<Outgoing[]>(outbox.queryKey, (known = []) => next(known)) ?? [];
  await askAndKeep(name, place, async () => messages);
}

const changeAllOf = (ChatID: number, state: Pick<Outgoing, 'Fault' | 'IsRefused'>) =>
  change((messages) => messages.map((message) => (message.ConversationID === ChatID ? { ...message, ...state } : message)));

const onItsWay = { Fault: '', IsRefused: false };

/** What the member has written in a conversation and nobody has received for certain, in that order. */
export function useOutgoing(ChatID: number): Outgoing[] {
  const { data = [] } = useQuery(outbox);
  return data.filter(({ ConversationID }) => ConversationID === ChatID);
}

export async function write(ChatID: number, Message: string): Promise<void> {
  const message = { ConversationID: ChatID, DraftID: crypto.randomUUID(), Message, SentOn: serverTimeText(new Date()), ...onItsWay };
  await change((messages) => [...messages, message]);
  await sendOutgoing(ChatID);
}

export const forgetOutgoing = (ChatID: number) => change((messages) => messages.filter(({ ConversationID }) => ConversationID !== ChatID));

const sending = new Set<number>();

/** Sends one message after the other, so that they arrive in order. Where one fails, those behind it wait with it. */
export async function sendOutgoing(ChatID: number): Promise<void> {
  if (sending.has(ChatID)) return;
  sending.add(ChatID);
  try {
    await changeAllOf(ChatID, onItsWay);
    for (let next = await nextOf(ChatID); next; next = await nextOf(ChatID)) {
      const { Message, DraftID } = next;
      await SendMessage(ChatID, Message, DraftID);
      await refreshConversation(ChatID);
      await change((messages) => messages.filter((message) => message.DraftID !== DraftID));
    }
  } catch (error) {
    await changeAllOf(ChatID, { Fault: faultOf(error), IsRefused: error instanceof Refused });
  } finally {
    sending.delete(ChatID);
  }
}

const faultOf = (error: unknown) => (isLost(error) ? notSent : sentenceFor(error));

/** Once the server can be reached, what was written before goes out by itself. */
export async function resumeOutgoing(ChatID: number): Promise<void> {
  const next = await nextOf(ChatID);
  if (next && !next.IsRefused) await sendOutgoing(ChatID);
}

const nextOf = async (ChatID: number) => (await queryClient.ensureQueryData(outbox)).find(({ ConversationID }) => ConversationID === ChatID);
