import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { isSameSession, readSession } from '../calls/memberSession';
import { CallFailed } from '../calls/serverCall';
import { run } from '../database/localDatabase';
import { localTable } from '../database/localTable';
import { fromJsonText, type Given, type Kind, long, record, text, toJsonText } from '../records/record';
import { type ListState, listOf } from './listState';
import { type stayingCurrent, useLocalRows } from './queries';

/** What the server answered last. It belongs to whoever asked, and goes when a member signs in or out. */
export const KeptAnswer = localTable('run', record('KeptAnswer', { Id: long, Question: text, Answer: text }), { ofMember: true });

export type AnswerState<Answer> = { is: 'loading' } | { is: 'failed'; retry(): void } | { is: 'ready'; answer: Answer };

/** For queries to the server: one that failed asks again by itself, also where the phone noticed no change of its network. */
export const askingAgain = { refetchInterval: ({ state }: { state: { error: unknown } }) => state.error instanceof CallFailed && 30_000 };

const patienceSeconds = 20;

/** Whoever waits for something to read is told soon that it does not come, and can ask again. */
export async function inTime<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patienceOver = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, patienceSeconds * 1000, new CallFailed('timeout', `No answer within ${patienceSeconds} seconds`));
  });
  return Promise.race([ask(), patienceOver]).finally(() => clearTimeout(timer));
}

/**
 * The server's answer to a question: at once as it was the last time, also offline and after a
 * restart, and soon as it is now. `question` names what `ask` asks for.
 */
export function useKeptAnswer<Answer>(
  question: string,
  kind: Kind<Answer>,
  ask: () => Promise<Given<Answer>>,
  again: typeof askingAgain | typeof stayingCurrent = askingAgain,
): AnswerState<Answer> {
  const answer = useLastAnswer(question, kind);
  const { error, isPaused, refetch } = useQuery({
    queryKey: ['kept answers', question],
    queryFn: () => keepAnswer(question, kind, () => inTime(ask)).then(() => null),
    ...again,
  });

  if (answer) return { is: 'ready', answer };
  if (error || isPaused) return { is: 'failed', retry: refetch };
  return { is: 'loading' };
}

/** The list in an answer. */
export function listIn<Answer, Row>(state: AnswerState<Answer>, rowsOf: (answer: Answer) => Row[]): ListState<Row> {
  return state.is === 'ready' ? listOf(rowsOf(state.answer)) : state;
}

/** What is kept; `undefined` where there is nothing, and until it has been read. */
export function useLastAnswer<Answer>(question: string, kind: Kind<Answer>): Answer | undefined {
  const kept = useLocalRows(KeptAnswer, { where: { Question: question } })?.[0]?.Answer;
  return useMemo(() => (kept ? readKept(kind, kept) : undefined), [kept, kind]);
}

/** An earlier version of the app may have kept something else; then there is nothing. */
function readKept<Answer>(kind: Kind<Answer>, json: string): Answer | undefined {
  try {
    return fromJsonText(kind, json);
  } catch {
    return undefined;
  }
}

const timesAsked = new Map<string, number>();

/** An answer stays out that comes after its member has left the phone, or after the question was asked anew. */
export async function keepAnswer<Answer, Asked extends Answer | Given<Answer>>(
  question: string,
  kind: Kind<Answer>,
  ask: () => Promise<Asked>,
): Promise<Asked> {
  const time = (timesAsked.get(question) ?? 0) + 1;
  timesAsked.set(question, time);
  const session = await readSession();
  const answer = await ask();
  if (timesAsked.get(question) !== time) return answer;

  const { name } = KeptAnswer;
  const known = `(SELECT "Id" FROM "${name}" WHERE "Question" = ?1)`;
  const sql = `INSERT OR REPLACE INTO "${name}" ("Id", "Question", "Answer") SELECT ${known}, ?1, ?2
    WHERE NOT EXISTS (SELECT 1 FROM "${name}" WHERE "Question" = ?1 AND "Answer" = ?2)`;
  await run([{ sql, values: [[question, toJsonText(kind, answer as Given<Answer>)]], changes: name }], isSameSession(session));
  return answer;
}
