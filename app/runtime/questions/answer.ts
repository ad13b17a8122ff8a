import { useQuery } from '@tanstack/react-query';
import type { Kind } from '../records/record';
import { freshness, questions, useWaiting } from './asking';
import { askAndKeep, storageOf, useKept } from './kept';
import type { AnswerState } from './listState';
import { queryClient } from './queries';

/** A query to the server, declared once for everything that shows its answer. */
export interface Question<Answer> {
  /** The query's name on this phone. It must include everything that the answer depends on, such as the id of a school. */
  name: string;
  kind: Kind<Answer>;
  ask(): Promise<Answer>;
  /** Others may change the answer at any time, so it is refreshed every few seconds. */
  isLive?: boolean;
}

/** Returns the last known answer at once, even offline or after a restart, and the current one as soon as it arrives. */
export function useAnswer<Answer>({ name, kind, ask, isLive }: Question<Answer>): AnswerState<Answer> {
  const queryKey = [questions, name];
  const storage = storageOf(name, kind);
  const query = useQuery({
    queryKey,
    queryFn: () => askAndKeep(name, storage, ask, queryClient.getQueryData<Answer>(queryKey)),
    meta: { isLive },
    ...freshness(),
  });
  const kept = useKept(name, storage, query.data === undefined);
  const answer = query.data ?? kept;
  const waiting = useWaiting(name, query, answer !== undefined);
  return answer === undefined ? waiting : { is: 'ready', answer };
}

/** The last known answer, even offline or after a restart; `undefined` if there is none. */
export async function lastAnswer<Answer>({ name, kind }: Question<Answer>): Promise<Answer | undefined> {
  const kept = await storageOf(name, kind).read();
  return queryClient.getQueryData<Answer>([questions, name]) ?? kept;
}

/** Sets the answer, for code that knows it without asking the server. */
export async function setAnswer<Answer>({ name, kind }: Question<Answer>, answer: Answer): Promise<void> {
  const queryKey = [questions, name];
  await queryClient.cancelQueries({ queryKey });
  queryClient.setQueryData(queryKey, answer);
  await askAndKeep(name, storageOf(name, kind), async () => answer);
}
