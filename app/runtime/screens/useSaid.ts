import { type ReactNode, useEffect, useRef } from 'react';
import type { ListState } from '../questions/listState';
import { say, sayAfter } from './voice';

/** In milliseconds. Nobody is interrupted while he types. */
const pause = 1000;

/** Says what a search has found, once somebody has stopped typing. */
export function useSaidResult(sought: string, result: ReactNode): void {
  useEffect(() => (sought.trim() && typeof result === 'string' ? sayAfter(pause, result) : undefined), [sought, result]);
}

/** Says it to whoever waits longer than a moment. */
export function useSaidWhile(isWaiting: boolean, sentence: string): void {
  useEffect(() => (isWaiting ? sayAfter(pause, sentence) : undefined), [isWaiting, sentence]);
}

/** Says what comes into a conversation while it is open. Later rows have higher ids. */
export function useSaidArrivals<Row>(list: ListState<Row>, idOf: (row: Row) => number, sentenceOf: (row: Row) => string): void {
  const newest = useRef<number>(undefined);
  useEffect(() => {
    if (list.is !== 'ready' && list.is !== 'empty') return;
    const rows = list.is === 'ready' ? list.rows : [];
    const known = newest.current ?? Number.POSITIVE_INFINITY;
    for (const row of rows) if (idOf(row) > known) void say(sentenceOf(row));
    newest.current = Math.max(newest.current ?? 0, ...rows.map(idOf));
  });
}
