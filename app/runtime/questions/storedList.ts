import { queryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { LocalTable, Query } from '../database/localTable';
import type { SyncUnit } from '../database/syncUnits';
import { freshness, isConfirmed, questions, useWaiting } from './asking';
import { passTurn } from './kept';
import type { ListState } from './listState';
import { queryClient, useLocalRead } from './queries';

/** Copies what a unit stands for into its tables, unless a later copy has begun by then. */
type Copy = (SyncUnit: SyncUnit, isLatest: () => boolean) => Promise<void>;

let copy: Copy;

export function copyUnitsBy(how: Copy): void {
  copy = how;
}

const live: SyncUnit[] = ['NetworkCount', 'NotificatitonCount', 'RecentConnection'];

/** A unit is a question like all others, whose answer goes into tables. */
const unit = (SyncUnit: SyncUnit) =>
  queryOptions({
    queryKey: [questions, SyncUnit],
    async queryFn() {
      await copy(SyncUnit, passTurn(SyncUnit));
      return true;
    },
    meta: { isLive: live.includes(SyncUnit) },
    ...freshness(),
  });

/** Rows of a local table that a sync unit fills. Where there are none, the unit tells why. */
export function useStoredList<Row>(table: LocalTable<Row> & { SyncUnit: SyncUnit }, query?: Query<Row>): ListState<Row> {
  const { data: rows, isFetching: isReading } = useLocalRead(table, query);
  const copied = useQuery(unit(table.SyncUnit));
  const isThere = !!rows?.length;
  const waiting = useWaiting(table.SyncUnit, copied, isThere || copied.isSuccess);
  // The unit is complete a moment before its rows have been read.
  const isEmpty = copied.isSuccess && !isReading && isConfirmed(copied);
  const [wasEmpty, setWasEmpty] = useState(false);
  if (rows && !isThere && isEmpty && !wasEmpty) setWasEmpty(true);

  if (isThere) return { is: 'ready', rows };
  // Somebody may be writing the first row, and is not to wait whenever the table is filled anew.
  if (rows && (isEmpty || wasEmpty)) return { is: 'empty' };
  return copied.isSuccess ? { is: 'loading' } : waiting;
}

/** Brings the tables of a unit up to date, for somebody who will look at them soon. */
export function copyInAdvance(SyncUnit: SyncUnit): void {
  void queryClient.prefetchQuery(unit(SyncUnit));
}
