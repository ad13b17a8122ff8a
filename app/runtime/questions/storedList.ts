import { queryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { LocalTable, Query } from '../database/localTable';
import type { SyncUnit } from '../database/syncUnits';
import { freshness, isConfirmed, questions, useWaiting } from './asking';
import { startTurn } from './kept';
import type { ListState } from './listState';
import { queryClient, useLocalRead } from './queries';

/** Copies a unit's data into its tables, unless a later copy has started in the meantime. */
type Copy = (SyncUnit: SyncUnit, isLatest: () => boolean) => Promise<void>;

let copy: Copy;

export function copyUnitsBy(how: Copy): void {
  copy = how;
}

const live: SyncUnit[] = ['NetworkCount', 'NotificatitonCount', 'RecentConnection'];

/** A sync unit works like any other query, except that its answer is stored in tables. */
const unit = (SyncUnit: SyncUnit) =>
  queryOptions({
    queryKey: [questions, SyncUnit],
    async queryFn() {
      await copy(SyncUnit, startTurn(SyncUnit));
      return true;
    },
    meta: { isLive: live.includes(SyncUnit), isSync: true },
    ...freshness(),
  });

/** The rows of a local table that a sync unit fills. If there are none, the unit's state says why. */
export function useStoredList<Row>(table: LocalTable<Row> & { SyncUnit: SyncUnit }, query?: Query<Row>): ListState<Row> {
  const { data: rows, isFetching: isReading } = useLocalRead(table, query);
  const copied = useQuery(unit(table.SyncUnit));
  const isThere = !!rows?.length;
  const isCopied = copied.isSuccess && isConfirmed(copied);
  const waiting = useWaiting(table.SyncUnit, copied, isThere || isCopied);
  // The unit is finished a moment before its rows have been read.
  const isEmpty = isCopied && !isReading;
  const [wasEmpty, setWasEmpty] = useState(false);
  if (rows && !isThere && isEmpty && !wasEmpty) setWasEmpty(true);

  if (isThere) return { is: 'ready', rows };
  // Once the list has been empty, keep showing it as empty instead of "loading": somebody may be filling in the first entry.
  if (rows && (isEmpty || wasEmpty)) return { is: 'empty' };
  return isCopied ? { is: 'loading' } : waiting;
}

/** Updates a unit's tables in advance, before somebody needs them. */
export function prefetchUnit(SyncUnit: SyncUnit): void {
  void queryClient.prefetchQuery(unit(SyncUnit));
}
