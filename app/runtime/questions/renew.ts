import type { Query } from '@tanstack/react-query';
import type { Kind } from '../records/record';
import { questions } from './asking';
import { passTurn } from './kept';
import { firstPage, type Pages } from './list';
import { queryClient } from './queries';

type Choice = (query: Query) => boolean;

/** What is on show is asked for anew, the rest when it is shown next. An answer that is on its way may be older than what has just happened. */
async function renew(predicate?: Choice): Promise<void> {
  const concerned = { queryKey: [questions], predicate };
  for (const { queryKey } of queryClient.getQueryCache().findAll(concerned)) passTurn(queryKey[1] as string);
  await queryClient.cancelQueries(concerned);
  await queryClient.invalidateQueries(concerned);
}

/** After a change of the member's own, which the lists of these kinds know already. */
export const renewAfterChange = (known: Set<Kind<any>>) => renew(({ meta }) => !known.has(meta?.row as Kind<any>));

export const renewQuestion = ({ name }: { name: string }) => renew(({ queryKey }) => queryKey[1] === name);

/** For somebody who has added a row of that kind: the lists that may hold it begin anew. */
export async function renewLists(row: Kind<any>): Promise<void> {
  const isOfThem: Choice = ({ meta }) => meta?.row === row;
  queryClient.setQueriesData<Pages<unknown>>({ predicate: isOfThem }, firstPage);
  await renew(isOfThem);
}
