import { type InfiniteData, infiniteQueryOptions, replaceEqualDeep, useInfiniteQuery } from '@tanstack/react-query';
import { useCallback, useMemo } from 'react';
import type { LocalTable } from '../database/localTable';
import { type Kind, list } from '../records/record';
import { freshness, isConfirmed, questions, useWaiting } from './asking';
import { isInSight, see } from './inSight';
import { type AnswerStorage, askAndKeep, readKeptAgain, storageIn, storageOf, useKept } from './kept';
import type { ListState } from './listState';
import { queryClient } from './queries';
import { useChangesUnderWay, withChanges } from './rowChanges';

/** A list from the server, declared once for everything that shows it. */
export interface ListQuestion<Row> {
  /** The list's name on this phone. It must include everything that the rows depend on, such as the id of a group. */
  name: string;
  row: Kind<Row>;
  /** The field that identifies a row. */
  key: keyof Row;
  /** Loads a page. Pages are counted from 0. */
  ask(page: number): Promise<Row[]>;
  /** The first page is the whole list. */
  isOnePage?: boolean;
  /** The number of rows on a full page. Without it, the phone can't tell whether the first page is also the last. */
  pageSize?: number;
  /** Others may change the list at any time, so it is refreshed every few seconds. */
  isLive?: boolean;
  /** The table that stores the first page on the phone. By default, it is stored with the other answers. */
  table?: LocalTable<any>;
}

/** A list with a search. */
export interface SearchableQuestion<Row> extends ListQuestion<Row> {
  /** Whether a row matches the search text. */
  fits(row: Row, searchText: string): boolean;
  /** Searches on the server, for lists that the phone may not have in full. */
  find?(searchText: string, page: number): Promise<Row[]>;
}

type AnyQuestion<Row> = ListQuestion<Row> & Partial<SearchableQuestion<Row>>;

interface Page<Row> {
  rows: Row[];
  /** The keys as the server sent them, before any changes made on the phone. */
  keys: unknown[];
  askedAt: number;
  /** The number of the next page on the server. */
  next: number;
}

/** The details for loading a page. */
interface Turn {
  /** Its position among the pages on the phone. */
  place: number;
  /** Its number on the server. */
  page: number;
  /** The key of the last row on the page before. */
  after?: unknown;
  /** When the first page was requested. */
  since: number;
}

export type Pages<Row> = InfiniteData<Page<Row>, Turn>;

const pauseMilliseconds = 300;

/** Waits for a pause in typing. Fails if the text changes before that. */
async function lastLetter(signal: AbortSignal): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve, pauseMilliseconds));
  signal.throwIfAborted();
}

const minutesInMemory = 30;

/** In pages. After even more new rows, the member will rather read those. */
const mostPushedOff = 10;

function storageOfList<Row>({ name, row, table }: ListQuestion<Row>): AnswerStorage<Row[]> {
  return table ? storageIn(table, row) : storageOf(name, list(row));
}

/** Lists whose next refresh leaves out the first page, because the member is looking at later ones. */
const readOn = new Set<string>();

function pagesOf<Row>(question: AnyQuestion<Row>, searchText = '') {
  const { name, row, key, ask, find, isOnePage, pageSize, isLive } = question;
  const storage = storageOfList(question);
  const queryKey = [questions, name, searchText];

  async function askFor(page: number, known: Page<Row>[]): Promise<Page<Row>> {
    // Not `Date.now()`: phones set their clocks back, and a page that seems older than the first is loaded again and again.
    const askedAt = performance.now();
    const asked = () => (searchText ? find!(searchText, page) : ask(page));
    const answer = page === 0 && !searchText ? await askAndKeep(name, storage, asked, known[0]?.rows) : await asked();
    const before = new Map(known.flatMap(({ rows }) => rows).map((one) => [one[key], one]));
    const rows = answer.map((one) => replaceEqualDeep(before.get(one[key]), one));
    return { rows, keys: rows.map((one) => one[key]), askedAt, next: page + 1 };
  }

  /** Reloads the last page. If new rows have pushed those in sight off the end of the list, the page also gets those. */
  async function askForLast(page: number, known: Page<Row>[], after?: unknown): Promise<Page<Row>> {
    const former: unknown[] = known.flatMap(({ rows }) => rows.map((one) => one[key]));
    const inSight = former.findLastIndex((one) => isInSight(String(queryKey), [one]));
    /** Whether the rows in sight are further down: all of these rows are new, or the last one was above them before. */
    function areAbove(keys: unknown[]): boolean {
      const end = former.indexOf(keys.at(-1));
      return end < inSight && (end >= 0 || !keys.some((one) => former.includes(one)));
    }
    let last = await askFor(page, known);
    let { keys } = last;
    while (keys.length && areAbove([after, ...last.keys]) && last.next < page + mostPushedOff) {
      const more = await askFor(last.next, known);
      keys = more.keys;
      last = { ...more, rows: [...last.rows, ...more.rows], keys: [...last.keys, ...keys] };
    }
    return last;
  }

  return infiniteQueryOptions({
    queryKey,
    async queryFn({ pageParam: { place, page, after, since }, signal }): Promise<Page<Row>> {
      const known = queryClient.getQueryData<Pages<Row>>(queryKey)?.pages ?? [];
      const before = known[place];
      if (place > 0) {
        const rows = before && rowsAfter(after, key, known[place - 1]!.rows, before.rows);
        const isDue = before && before.askedAt < since && rows?.some((one) => isInSight(String(queryKey), [one[key]]));
        if (rows && !isDue) return rows === before.rows ? before : { ...before, rows };
        return place === known.length - 1 ? askForLast(page, known, after) : askFor(page, known);
      }
      if (before && readOn.delete(String(queryKey))) return before;
      if (searchText) await lastLetter(signal);
      const first = known.length === 1 && !isOnePage && !searchText ? await askForLast(page, known) : await askFor(page, known);
      // Later pages are refreshed if they are older than the first. If that hasn't changed, a live list keeps its old time, so that the
      // later pages aren't reloaded every few seconds.
      const isSame = before?.rows.length === first.rows.length && first.rows.every((one, index) => one === before.rows[index]);
      return isLive && isSame ? before : first;
    },
    initialPageParam: { place: 0, page: 0, since: 0 } as Turn,
    getNextPageParam: (last, pages) =>
      isOnePage || isWhole(pages, searchText ? undefined : pageSize)
        ? undefined
        : { place: pages.length, page: last.next, after: last.keys.at(-1), since: pages[0]!.askedAt },
    // `askFor` already does this, row by row.
    structuralSharing: false,
    gcTime: minutesInMemory * 60_000,
    meta: { row, storage, isLive },
    ...freshness(),
  });
}

/**
 * Adjusts a page to the refreshed page before it, whose last row now has the key `last`: rows may have moved from one page to the
 * other. Returns `undefined` if the page has to be reloaded.
 */
function rowsAfter<Row>(last: unknown, key: keyof Row, before: Row[], rows: Row[]): Row[] | undefined {
  const isLast = (one: Row) => one[key] === last;
  const place = before.findIndex(isLast);
  if (place === before.length - 1) return rows;
  if (place >= 0) return [...before.slice(place + 1), ...rows];
  const drawnIn = rows.findIndex(isLast);
  return drawnIn < 0 ? undefined : rows.slice(drawnIn + 1);
}

/** Whether the list has been loaded to its end: the last page isn't full, or contains nothing new. */
function isWhole(pages: Page<unknown>[], pageSize = pages[0]!.keys.length): boolean {
  const last = pages.at(-1)!.keys;
  const before = pages.at(-2)?.keys ?? [];
  return last.length < pageSize || last.every((key) => before.includes(key));
}

const rowsIn = <Row>({ pages }: Pages<Row>) => pages.flatMap((page) => page.rows);

const listed = <Row>(name: string) => queryClient.getQueryData<Pages<Row>>([questions, name, '']);

/**
 * A long list, loaded page by page as the member scrolls, or only the rows that match `searchText`. The first page is also available
 * offline. When the member comes back, the list is as long as it was.
 */
export function useList<Row>(question: ListQuestion<Row>): ListState<Row>;
export function useList<Row>(question: SearchableQuestion<Row>, searchText: string): ListState<Row>;
export function useList<Row>(question: AnyQuestion<Row>, searchText = ''): ListState<Row> {
  const { name, row, key, isOnePage, pageSize = 0, fits, find } = question;
  const changes = useChangesUnderWay();
  const all = listed<Row>(name);
  const kept = useKept(name, storageOfList(question), !all);
  const isAllHere = all ? (pageSize > 0 || all.pages.length > 1) && isWhole(all.pages, pageSize || undefined) : kept !== undefined && kept.length < pageSize;
  // If the phone has the whole list, it searches without the server.
  const isAsked = !!searchText && !!find && !isAllHere;
  const query = useInfiniteQuery({
    ...pagesOf(question, isAsked ? searchText : ''),
    placeholderData: (found, previous) => (isAsked && previous?.queryKey[1] === name ? found : undefined),
  });
  const { data, isPlaceholderData, hasNextPage, isFetching, error, isPaused, fetchNextPage } = query;
  // If the list was empty before, it may have rows by now.
  const isAnswered = data !== undefined && !isPlaceholderData && (rowsIn(data).length > 0 || isConfirmed(query));

  const known = useMemo(() => {
    const others = isAnswered ? [] : ((all ? rowsIn(all) : kept) ?? []);
    const apart = new Map([...(data ? rowsIn(data) : []), ...others].map((one) => [one[key], one]));
    return withChanges([...apart.values()], row, changes);
  }, [data, isAnswered, all, kept, key, row, changes]);
  // Until the server answers, search the rows on the phone.
  const isSearchedHere = !!searchText && !(isAsked && isAnswered);
  const rows = useMemo(() => (isSearchedHere ? known.filter((one) => fits!(one, searchText)) : known), [known, isSearchedHere, searchText, fits]);

  const look = useCallback(
    (shown: Row[]) =>
      lookAt<Row>(
        [questions, name, isAsked ? searchText : ''],
        key,
        shown.map((one) => one[key]),
      ),
    [name, searchText, isAsked, key],
  );

  const isComplete = isAnswered ? !hasNextPage : (isOnePage || known.length < pageSize) && !isAsked && known.length > 0;
  // If there is data, the error is from an earlier refresh.
  const waiting = useWaiting(name, { error: data ? null : error, isPaused }, isAnswered || isComplete || rows.length > 0);
  if (isComplete) return rows.length ? { is: 'ready', rows, look } : { is: 'empty' };
  if (!isAnswered && !rows.length) return waiting;
  const load = () => void fetchNextPage({ cancelRefetch: false });
  return { is: 'ready', rows, look, rest: { is: isFetching ? 'loading' : error || isPaused ? 'failed' : 'to come', load } };
}

/**
 * Call this when rows come into sight, and the returned function when they are out of sight. When a list is opened again, only its
 * first page and those in sight are refreshed, so this refreshes the others as the member reaches them.
 */
function lookAt<Row>(queryKey: string[], key: keyof Row, keys: unknown[]): () => void {
  const list = String(queryKey);
  const { data, status, fetchStatus } = queryClient.getQueryState<Pages<Row>>(queryKey) ?? {};
  const isOld = data?.pages.some(({ askedAt, rows }) => askedAt < data.pages[0]!.askedAt && rows.some((one) => keys.includes(one[key])));
  const stopSeeing = see(list, keys);
  if (isOld && status === 'success' && fetchStatus === 'idle') {
    readOn.add(list);
    void queryClient.refetchQueries({ queryKey, exact: true }).finally(() => readOn.delete(list));
  }
  return stopSeeing;
}

/** Loads a list, even if no screen shows it. */
export const askForList = <Row>(question: ListQuestion<Row>) => queryClient.fetchInfiniteQuery(pagesOf(question));

const patienceSeconds = 10;

/** Loads a list before its screen opens, so that it has the latest rows from the start. Returns false if that fails or takes long. */
export async function prepareList<Row>(question: ListQuestion<Row>): Promise<boolean> {
  const patienceOver = new Promise<false>((resolve) => setTimeout(resolve, patienceSeconds * 1000, false));
  // Offline, it fails at once instead of waiting for the network.
  const asked = queryClient.fetchInfiniteQuery({ ...pagesOf(question), networkMode: 'always' }).then(
    () => true,
    () => false,
  );
  return Promise.race([asked, patienceOver]);
}

/** Loads a list to its end, or all rows that match `searchText`. Fails at once if the phone is offline. */
export async function wholeList<Row>(question: SearchableQuestion<Row>, searchText = ''): Promise<Row[]> {
  const pages = pagesOf(question, searchText);
  // A request in progress would only return the pages that it was sent for.
  await queryClient.cancelQueries({ queryKey: pages.queryKey, exact: true });
  return rowsIn(await queryClient.fetchInfiniteQuery({ ...pages, pages: Number.POSITIVE_INFINITY, networkMode: 'always' }));
}

/** Drops all pages after the first, so that they aren't reloaded. */
export const firstPage = <Row>(known?: Pages<Row>) => known && { pages: known.pages.slice(0, 1), pageParams: known.pageParams.slice(0, 1) };

/** Sets the rows, for code that knows them without asking the server. */
export async function setList<Row>(question: ListQuestion<Row>, rows: Row[]): Promise<void> {
  await askAndKeep(question.name, storageOfList(question), async () => rows);
}

/** Changes a list with a single page, for code that knows about a new row without asking the server. */
export async function changeList<Row>(question: ListQuestion<Row>, change: (rows: Row[]) => Row[]): Promise<void> {
  const queryKey = [questions, question.name, ''];
  const kept = (await storageOfList(question).read()) ?? [];
  const known = queryClient.setQueryData<Pages<Row>>(
    queryKey,
    (before) => before && { ...before, pages: before.pages.map((page) => ({ ...page, rows: change(page.rows) })) },
  );
  await setList(question, known ? rowsIn(known) : change(kept));
  // Until the list has loaded for the first time, the screen shows the stored rows.
  if (!known) await readKeptAgain(question.name);
}
