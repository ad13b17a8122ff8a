import type { Query } from '@tanstack/react-query';
import type { Kind } from '../records/record';
import { questions } from './asking';
import { startTurn } from './kept';
import { firstPage, type Pages } from './list';
import { queryClient } from './queries';

type Choice = (query: Query) => boolean;

/** Reloads what is on the screen now, and the rest when it is next shown. Requests in progress are sent again: they may have missed the change. */
async function renew(predicate?: Choice): Promise<void> {
  const concerned = { queryKey: [questions], predicate };
  for (const query of queryClient.getQueryCache().findAll(concerned)) {
    startTurn(query.queryKey[1] as string);
    // If a query is on the screen, it is sent again below. After a silent cancellation, code that waits for its answer gets the new one.
    void query.cancel({ revert: true, silent: query.isActive() });
  }
  await queryClient.invalidateQueries(concerned);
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
