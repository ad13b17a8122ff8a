import type { Query } from '@tanstack/react-query';
import type { Kind } from '../records/record';
import { questions } from './asking';
import { startTurn } from './kept';
import { firstPage, type Pages } from './list';
import { queryClient } from './queries';

type Choice = (query: Query) => boolean;

/** Requests that were cancelled before there was an answer. */
const isDue = ({ state }: Query) => state.isInvalidated && state.status !== 'error' && state.fetchStatus !== 'paused';

/** Reloads what is on the screen now, and the rest when it is next shown. Requests in progress are sent again: they may have missed the change. */
async function renew(isMeant: Choice = () => true): Promise<void> {
  const concerned = { queryKey: [questions], predicate: isMeant };
  for (const { queryKey } of queryClient.getQueryCache().findAll(concerned)) startTurn(queryKey[1] as string);
  await queryClient.cancelQueries(concerned);
  await queryClient.invalidateQueries(concerned);
  // Another renewal may have cancelled these requests. It sends them again in a moment, so this waits for those.
  const due = { ...concerned, type: 'active', predicate: (query: Query) => isMeant(query) && isDue(query) } as const;
  while (queryClient.getQueryCache().findAll(due).length) {
    await new Promise((resolve) => setTimeout(resolve));
    await queryClient.refetchQueries(due, { cancelRefetch: false });
  }
}

/** Call this after the member has changed something. Lists of the `known` kinds of rows are already up to date. */
export const renewAfterChange = (known: Set<Kind<any>>) => renew(({ meta }) => !known.has(meta?.row as Kind<any>));

let nextRenewal: ReturnType<typeof setTimeout> | undefined;

/** Reloads everything after a change that was sent late. Many may be sent in a row, so this waits for a pause between them. */
export function renewAfterPause(): void {
  clearTimeout(nextRenewal);
  nextRenewal = setTimeout(renew, 1000);
}

export const renewQuestion = ({ name }: { name: string }) => renew(({ queryKey }) => queryKey[1] === name);

const contains =
  (row: Kind<any>): Choice =>
  ({ meta }) =>
    meta?.row === row;

/** Reloads all lists of this kind of row. */
export const renewRows = (row: Kind<any>) => renew(contains(row));

/** Call this after adding a row: reloads all lists that may contain it, from the first page. */
export async function renewLists(row: Kind<any>): Promise<void> {
  queryClient.setQueriesData<Pages<unknown>>({ predicate: contains(row) }, firstPage);
  await renewRows(row);
}
