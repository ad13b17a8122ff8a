import { CallFailed, isLost } from './serverCall';

/** The last call of each action that brought no answer: the server may have done its work all the same. */
const unanswered = new Map<string, { content: string; draft: string }>();

/** Makes a call with an id for what it is to do. One that is made again for want of an answer has the same id, so that the server does it once. */
export async function withDraft<Answer>(action: string, given: unknown, call: (draft: string) => Promise<Answer>): Promise<Answer> {
  const content = JSON.stringify(given ?? null);
  const last = unanswered.get(action);
  const draft = last?.content === content ? last.draft : crypto.randomUUID();
  unanswered.delete(action);
  try {
    return await call(draft);
  } catch (error) {
    const isAnswered = error instanceof CallFailed && !isLost(error);
    if (!isAnswered) unanswered.set(action, { content, draft });
    throw error;
  }
}
