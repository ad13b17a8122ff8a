import { decide, useDeeds } from '../runtime/deeds/deeds';
import { refreshConversation } from './conversation';
import { SendMessage } from './serverActions';

/** Messages of one conversation are sent in the order in which they were written. */
export const outboxOf = (ConversationID: number) => `messages in conversation ${ConversationID}`;

/** Resolves once the message is stored on the phone. It is then sent in the background. */
export async function write(ConversationID: number, Message: string): Promise<void> {
  const Request = { ConversationID, Message, DraftID: crypto.randomUUID() };
  await decide(SendMessage, { Request }, { lane: outboxOf(ConversationID), isListed: true, arrived: () => refreshConversation(ConversationID) });
}

/** Messages that the server hasn't confirmed yet, in the order in which they were written. */
export const useOutgoing = () => useDeeds(SendMessage).map(({ given, DecidedOn, ...deed }) => ({ ...deed, ...given.Request, SentOn: DecidedOn }));
