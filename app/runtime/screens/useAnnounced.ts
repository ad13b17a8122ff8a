import { type ReactNode, useEffect, useRef } from 'react';
import type { ListState } from '../questions/listState';
import { announce, announceAfter } from './voice';

/** In milliseconds. Long enough not to interrupt a user who is typing. */
const pause = 1000;

/** Announces the result of a search to screen readers, once the user has stopped typing. */
export function useAnnouncedResult(searchText: string, result: ReactNode): void {
  useEffect(() => (searchText.trim() && typeof result === 'string' ? announceAfter(pause, result) : undefined), [searchText, result]);
}

/** Announces a sentence to screen readers if the user has to wait for more than a second. */
export function useAnnouncedWhile(isWaiting: boolean, sentence: string): void {
  useEffect(() => (isWaiting ? announceAfter(pause, sentence) : undefined), [isWaiting, sentence]);
}

/** Announces new rows, such as messages, while their list is open. Newer rows have higher ids. */
export function useAnnouncedArrivals<Row>(list: ListState<Row>, idOf: (row: Row) => number, sentenceOf: (row: Row) => string): void {
  const newest = useRef<number>(undefined);
  useEffect(() => {
    if (list.is !== 'ready' && list.is !== 'empty') return;
    const rows = list.is === 'ready' ? list.rows : [];
    const known = newest.current ?? Number.POSITIVE_INFINITY;
    for (const row of rows) if (idOf(row) > known) void announce(sentenceOf(row));
    newest.current = Math.max(newest.current ?? 0, ...rows.map(idOf));
  });
}
