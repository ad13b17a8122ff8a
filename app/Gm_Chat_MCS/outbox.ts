import { decide, useDeeds } from '../runtime/deeds/deeds';
import { refreshConversation } from './conversation';
import { SendMessage } from './serverActions';

/** The messages of a conversation go out in the order in which they were written. */
export const outboxOf = (ConversationID: number) => `messages in conversation ${ConversationID}`;

/** Done when the phone has the message; it goes out by itself. */
export async function write(ConversationID: number, Message: string): Promise<void> {
  const Request = { ConversationID, Message, DraftID: crypto.randomUUID() };
  await decide(SendMessage, { Request }, { lane: outboxOf(ConversationID), isListed: true, arrived: () => refreshConversation(ConversationID) });
}

/** What the member has written and nobody has received for certain, in that order. */
export const useOutgoing = () => useDeeds(SendMessage).map(({ given, DecidedOn, ...deed }) => ({ ...deed, ...given.Request, SentOn: DecidedOn }));
