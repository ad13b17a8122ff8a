import { useCallback, useEffect, useSyncExternalStore } from 'react';
import type { LocalTable, Query } from '../database/localTable';
import { useLocalRead } from './queries';
import type { SyncEngine, UnitState } from './syncEngine';
import type { SyncUnit } from './syncUnits';

/** A list is one of four things, and a screen shows something for each. */
export type ListState<Row> = { is: 'loading' } | { is: 'failed'; retry(): void } | { is: 'empty' } | { is: 'ready'; rows: Row[]; rest?: RestOfList };

/** The rows of a long list that are not on the phone yet. */
export interface RestOfList {
  is: 'to come' | 'loading' | 'failed';
  load(): void;
}

export function listOf<Row>(rows: Row[]): ListState<Row> {
  return rows.length ? { is: 'ready', rows } : { is: 'empty' };
}

let engine: SyncEngine | undefined;

export function listenTo(syncEngine: SyncEngine): void {
  engine = syncEngine;
}

export function useUnitState(SyncUnit: SyncUnit): UnitState {
  const subscribe = useCallback((changed: () => void) => engine?.onReport(changed) ?? (() => {}), []);
  return useSyncExternalStore(subscribe, () => engine?.stateOf(SyncUnit));
}

/**
 * Rows of a local table that a sync unit fills. A unit that nobody has asked for since the app
 * started is asked for here. Where there are no rows yet, the unit tells why.
 */
export function useStoredList<Row>(table: LocalTable<Row> & { SyncUnit: SyncUnit }, query?: Query<Row>): ListState<Row> {
  const { SyncUnit } = table;
  const { data: rows, isFetching } = useLocalRead(table, query);
  const unit = useUnitState(SyncUnit);
  const ask = useCallback(() => engine?.startNow(SyncUnit), [SyncUnit]);
  useEffect(() => {
    if (engine?.stateOf(SyncUnit) === undefined) ask();
  }, [SyncUnit, ask]);

  if (rows?.length) return { is: 'ready', rows };
  // The unit is complete a moment before its rows have been read.
  if (rows && unit === 'complete' && !isFetching) return { is: 'empty' };
  if (rows && unit === 'error') return { is: 'failed', retry: ask };
  return { is: 'loading' };
}
