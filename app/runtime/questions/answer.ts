import { useQuery } from '@tanstack/react-query';
import type { Kind } from '../records/record';
import { freshness, questions, useWaiting } from './asking';
import { askAndKeep, placeOf, useKept } from './kept';
import type { AnswerState } from './listState';
import { queryClient } from './queries';

/** Something that the app asks the server, declared once for all who show the answer. */
export interface Question<Answer> {
  /** Names it on this phone, with what the answer depends on, such as the id of a school. */
  name: string;
  kind: Kind<Answer>;
  ask(): Promise<Answer>;
  /** Others change it at any moment. */
  isLive?: boolean;
}

/** The answer: at once as it was the last time, also offline and after a restart, and soon as it is now. */
export function useAnswer<Answer>({ name, kind, ask, isLive }: Question<Answer>): AnswerState<Answer> {
  const queryKey = [questions, name];
  const place = placeOf(name, kind);
  const query = useQuery({
    queryKey,
    queryFn: () => askAndKeep(name, place, ask, queryClient.getQueryData<Answer>(queryKey)),
    meta: { isLive },
    ...freshness(),
  });
  const kept = useKept(name, place, query.data === undefined);
  const answer = query.data ?? kept;
  const waiting = useWaiting(name, query, answer !== undefined);
  return answer === undefined ? waiting : { is: 'ready', answer };
}

/** For somebody who knows the new answer before the server is asked again. */
export async function answerIs<Answer>({ name, kind }: Question<Answer>, answer: Answer): Promise<void> {
  const queryKey = [questions, name];
  await queryClient.cancelQueries({ queryKey });
  queryClient.setQueryData(queryKey, answer);
  await askAndKeep(name, placeOf(name, kind), async () => answer);
}
