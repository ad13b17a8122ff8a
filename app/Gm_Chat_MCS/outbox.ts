import { decide, moveDeeds, reloadAfter, useDeeds } from '../runtime/deeds/deeds';
import type { Chat } from './chats';
import { addSent } from './conversation';
import { SendMessage } from './serverActions';

/** The lane for all decisions about a mentor or mentee. */
export const mentoringWith = (UserID: number) => `mentoring with ${UserID}`;

const messagesIn = (ChatID: number) => `messages in conversation ${ChatID}`;

/**
 * Messages of one conversation are sent in the order in which they were written. Between mentor and mentee, they also keep their order
 * with the decisions about the mentorship: after its end, the server would refuse them.
 */
export const outboxOf = ({ ChatID, UserID, IsMentor }: Pick<Chat, 'ChatID' | 'UserID' | 'IsMentor'>) => (IsMentor ? mentoringWith(UserID) : messagesIn(ChatID));

/**
 * Call this when a conversation between mentor and mentee is opened. Messages that were written before the phone knew that it is one, or
 * in an earlier version of the app, are still in another lane.
 */
export const joinOutboxes = (ChatID: number, UserID: number) => moveDeeds(messagesIn(ChatID), mentoringWith(UserID));

/** Resolves once the message is stored on the phone. It is then sent in the background. */
export async function write(ConversationID: number, lane: string, Message: string): Promise<void> {
  const Request = { ConversationID, Message, DraftID: crypto.randomUUID() };
  await decide(SendMessage, { Request }, { lane, isListed: true });
}

reloadAfter(SendMessage, ({ Request }) => addSent(Request.ConversationID, Request));

/** Messages that the server hasn't confirmed yet, in the order in which they were written. */
export const useOutgoing = () => useDeeds(SendMessage).map(({ given, DecidedOn, ...deed }) => ({ ...deed, ...given.Request, SentOn: DecidedOn }));
