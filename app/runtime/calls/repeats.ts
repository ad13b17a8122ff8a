import { CallFailed, isLost } from './serverCall';

/** The last call of each action that got no answer. The server may have done the work anyway. */
const unanswered = new Map<string, { content: string; deed: string }>();

/** Gives each call an id. If a call is repeated because its answer was lost, it keeps the same id, so that the server does the work only once. */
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
