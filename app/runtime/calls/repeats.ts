import { CallFailed, isLost } from './serverCall';

/** The last call of each action that brought no answer: the server may have done its work all the same. */
const unanswered = new Map<string, { content: string; deed: string }>();

/** Makes a call with an id for what it is to do. One that is made again for want of an answer has the same id, so that the server does it once. */
export async function withRepeats<Answer>(action: string, given: unknown, call: (deed: string) => Promise<Answer>): Promise<Answer> {
  const content = JSON.stringify(given ?? null);
  const last = unanswered.get(action);
  const deed = last?.content === content ? last.deed : crypto.randomUUID();
  unanswered.delete(action);
  try {
    return await call(deed);
  } catch (error) {
    const isAnswered = error instanceof CallFailed && !isLost(error);
    if (!isAnswered) unanswered.set(action, { content, deed });
    throw error;
  }
}
