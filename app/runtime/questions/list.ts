import { type InfiniteData, infiniteQueryOptions, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { LocalTable } from '../database/localTable';
import { type Kind, list } from '../records/record';
import { freshness, isConfirmed, questions, useWaiting } from './asking';
import { askAndKeep, type Place, placeIn, placeOf, useKept } from './kept';
import { type ListState, listOf } from './listState';
import { queryClient } from './queries';
import { useChangesUnderWay, withChanges } from './rowChanges';

/** A list that the app asks the server for, declared once for all who show it. */
export interface ListQuestion<Row> {
  /** Names the list on this phone, with what its rows depend on, such as the id of a group. */
  name: string;
  row: Kind<Row>;
  /** The field by which rows are told apart. */
  key: keyof Row;
  /** Asks for a page. They count from 0. */
  ask(page: number): Promise<Row[]>;
  /** The first answer holds all there is. */
  isOnePage?: boolean;
  /** Others change it at any moment. */
  isLive?: boolean;
  /** Where the first page stands on the phone; by itself among the other answers. */
  table?: LocalTable<any>;
  /** Whether a row fits what somebody has typed. */
  fits?(row: Row, sought: string): boolean;
  /** Asks the server for the rows that fit it. Without this, and until the answer is here, the phone looks through what it has. */
  find?(sought: string, page: number): Promise<Row[]>;
}

interface Page<Row> {
  rows: Row[];
  /** Those of the rows that the server gave, whatever has become of them since. */
  keys: unknown[];
}

export type Pages<Row> = InfiniteData<Page<Row>, number>;

const pauseMilliseconds = 300;

/** Ends when the member pauses, and fails when something else is typed before that. */
async function lastLetter(signal: AbortSignal): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve, pauseMilliseconds));
  signal.throwIfAborted();
}

const minutesInMemory = 30;

function placeOfList<Row>({ name, row, table }: ListQuestion<Row>): Place<Row[]> {
  return table ? placeIn(table, row) : placeOf(name, list(row));
}

function pagesOf<Row>(question: ListQuestion<Row>, sought = '') {
  const { name, row, key, ask, find, isOnePage, isLive } = question;
  const place = placeOfList(question);
  const queryKey = [questions, name, sought];
  return infiniteQueryOptions({
    queryKey,
    async queryFn(query): Promise<Page<Row>> {
      const { pageParam } = query;
      if (sought && pageParam === 0) await lastLetter(query.signal);
      const known = queryClient.getQueryData<Pages<Row>>(queryKey)?.pages[0]?.rows;
      const asked = () => (sought ? find!(sought, pageParam) : ask(pageParam));
      const rows = pageParam === 0 && !sought ? await askAndKeep(name, place, asked, known) : await asked();
      return { rows, keys: rows.map((one) => one[key]) };
    },
    initialPageParam: 0,
    getNextPageParam: (_, pages) => (isOnePage || isWhole(pages) ? undefined : pages.length),
    gcTime: minutesInMemory * 60_000,
    meta: { row, place, isLive },
    ...freshness(),
  });
}

/** A page that is shorter than the first, or brings nothing new, is the last. */
function isWhole(pages: Page<unknown>[]): boolean {
  const last = pages.at(-1)!.keys;
  const before = pages.at(-2)?.keys ?? [];
  return last.length < pages[0]!.keys.length || last.every((key) => before.includes(key));
}

const rowsIn = <Row>({ pages }: Pages<Row>) => pages.flatMap((page) => page.rows);

/**
 * A long list that comes page by page as the member nears its end, or what fits `sought` of it. The first page stands on the
 * phone, offline too. Whoever returns to the list finds it as long as it was.
 */
export function useList<Row>(question: ListQuestion<Row>, sought = ''): ListState<Row> {
  const { name, row, key, fits, find } = question;
  const changes = useChangesUnderWay();
  const query = useInfiniteQuery({
    ...pagesOf(question, find && sought),
    // While the member types, what was found before stands until the next answer.
    placeholderData: (found, previous) => (previous?.queryKey[1] === name && found?.pages[0]?.rows.length ? found : undefined),
  });
  const { data, hasNextPage, isFetching, isError, isPaused, fetchNextPage } = query;
  const kept = useKept(name, placeOfList(question), !data);

  const rows = useMemo(() => {
    const whole = data ?? queryClient.getQueryData<Pages<Row>>([questions, name, '']);
    const known = new Map((whole ? rowsIn(whole) : (kept ?? [])).map((one) => [one[key], one]));
    const isFound = sought && !(data && find) ? (one: Row) => fits?.(one, sought) : () => true;
    return withChanges([...known.values()].filter(isFound), row, changes);
  }, [data, kept, sought, name, key, row, fits, find, changes]);

  const isShown = data !== undefined || rows.length > 0;
  const waiting = useWaiting(name, query, isShown);
  if (data && !hasNextPage) return rows.length || isConfirmed(query) ? listOf(rows) : { is: 'loading' };
  if (!isShown) return waiting;
  const load = () => void fetchNextPage({ cancelRefetch: false });
  return { is: 'ready', rows, rest: { is: isFetching ? 'loading' : isError || isPaused ? 'failed' : 'to come', load } };
}

/** Asks for a list that nobody need be looking at. */
export const askForList = <Row>(question: ListQuestion<Row>) => queryClient.fetchInfiniteQuery(pagesOf(question));

/** A list of which the pages after the first are forgotten, so that they are not asked for again. */
export const firstPage = <Row>(known?: Pages<Row>) => known && { pages: known.pages.slice(0, 1), pageParams: known.pageParams.slice(0, 1) };

/** For somebody who knows what is in a list before the server is asked. */
export async function listIs<Row>(question: ListQuestion<Row>, rows: Row[]): Promise<void> {
  await askAndKeep(question.name, placeOfList(question), async () => rows);
}
