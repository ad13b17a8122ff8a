import { type InfiniteData, onlineManager, type Query, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo, useSyncExternalStore } from 'react';
import { type Kind, list } from '../records/record';
import { changesUnderWay, onRowChanges, withChanges } from './changeRows';
import { askingAgain, inTime, keepAnswer, useLastAnswer } from './keptAnswers';
import { type ListState, listOf } from './listState';
import { queryClient } from './queries';

interface PagedList<Row> {
  /** Names the list on this phone, with what its rows depend on, such as the id of a group. */
  name: string;
  /** What the member has typed to narrow the list. Only the whole list stays on the phone. */
  sought?: string;
  row: Kind<Row>;
  /** The field by which rows are told apart. */
  key: keyof Row;
  /** Asks the server for a page. They count from 0. */
  ask(page: number): Promise<Row[]>;
  /** The first answer holds all there is. */
  isOnePage?: boolean;
}

interface Page<Row> {
  rows: Row[];
  /** Those of the rows that the server gave, whatever has become of them since. */
  keys: unknown[];
}

export type Pages<Row> = InfiniteData<Page<Row>, number>;

const pagedLists = 'paged lists';
const pauseMilliseconds = 300;

/** Ends when the member pauses, and fails when something else is typed before that. */
async function lastLetter(signal: AbortSignal): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve, pauseMilliseconds));
  signal.throwIfAborted();
}

const minutesInMemory = 30;

/**
 * A long list that comes page by page as the member nears its end. The first page stands on the
 * phone, offline too. Whoever returns to the list finds it as long as it was.
 */
export function usePagedList<Row>({ name, sought = '', row, key, ask, isOnePage }: PagedList<Row>): ListState<Row> {
  const rowList = useMemo(() => list(row), [row]);
  const kept = useLastAnswer(name, rowList);
  const changes = useSyncExternalStore(onRowChanges, changesUnderWay);
  const { data, hasNextPage, isFetching, isError, isPaused, fetchNextPage } = useInfiniteQuery({
    queryKey: [pagedLists, name, sought],
    async queryFn(query): Promise<Page<Row>> {
      const { pageParam } = query;
      if (sought && pageParam === 0) await lastLetter(query.signal);
      const isKept = pageParam === 0 && !sought;
      const askInTime = () => inTime(() => ask(pageParam));
      const rows = isKept ? await keepAnswer(name, rowList, askInTime) : await askInTime();
      return { rows, keys: rows.map((one) => one[key]) };
    },
    initialPageParam: 0,
    getNextPageParam: (_, pages) => (isOnePage || isWhole(pages) ? undefined : pages.length),
    // While the member types, what was found before stands until the next answer.
    placeholderData: (found, query) => (query?.queryKey[1] === name && found?.pages[0]?.rows.length ? found : undefined),
    gcTime: minutesInMemory * 60_000,
    meta: { row },
    ...askingAgain,
  });

  const rows = useMemo(() => {
    const known = data ? data.pages.flatMap((page) => page.rows) : sought ? [] : (kept ?? []);
    const apart = new Map(known.map((one) => [one[key], one]));
    return withChanges([...apart.values()], row, changes);
  }, [data, kept, sought, key, row, changes]);

  const load = () => void fetchNextPage({ cancelRefetch: false });
  if (data && !hasNextPage) return listOf(rows);
  const isStuck = isError || isPaused;
  if (data || rows.length) return { is: 'ready', rows, rest: { is: isFetching ? 'loading' : isStuck ? 'failed' : 'to come', load } };
  return isStuck ? { is: 'failed', retry: load } : { is: 'loading' };
}

/** A page that is shorter than the first, or brings nothing new, is the last. */
function isWhole(pages: Page<unknown>[]): boolean {
  const last = pages.at(-1)!.keys;
  const before = pages.at(-2)?.keys ?? [];
  return last.length < pages[0]!.keys.length || last.every((key) => before.includes(key));
}

const firstPage = <T>(known?: Pages<T>) => known && { pages: known.pages.slice(0, 1), pageParams: known.pageParams.slice(0, 1) };

/** For somebody who waits at the upper end of the lists on show: they begin anew. */
export async function refreshPagedLists(): Promise<void> {
  const shown = { queryKey: [pagedLists], type: 'active' } as const;
  if (onlineManager.isOnline()) queryClient.setQueriesData<Pages<unknown>>(shown, firstPage);
  await queryClient.refetchQueries(shown, { throwOnError: true });
}

/** For a list that shows only the first few rows, after one of them has left it. */
export const renewList = (name: string) => queryClient.invalidateQueries({ queryKey: [pagedLists, name] });

/** For somebody who has added a row of that kind: the lists that may hold it begin anew, those on show at once. */
export async function renewLists<Row>(row: Kind<Row>): Promise<void> {
  const lists = { predicate: ({ meta }: Query) => meta?.row === row };
  queryClient.setQueriesData<Pages<unknown>>(lists, firstPage);
  await queryClient.invalidateQueries(lists);
}
