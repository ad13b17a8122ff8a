import { useEffect, useEffectEvent } from 'react';
import type { SyncUnit } from '../../runtime/questions/syncUnits';
import { syncEngine } from '../sync';

export interface SyncEvents {
  OnSyncStart?(SyncUnit: SyncUnit): void;
  OnSyncComplete?(SyncUnit: SyncUnit): void;
  OnSyncError?(SyncUnit: SyncUnit, ErrorMessage: string): void;
}

/** Draws nothing: it tells the screen on show of every unit, also of those that an earlier screen asked for. */
export function OfflineDataSyncEvents({ OnSyncStart, OnSyncComplete, OnSyncError }: SyncEvents) {
  const relay = useEffectEvent((report: Parameters<Parameters<typeof syncEngine.onReport>[0]>[0]) => {
    if (report.event === 'start') OnSyncStart?.(report.SyncUnit);
    else if (report.event === 'complete') OnSyncComplete?.(report.SyncUnit);
    else OnSyncError?.(report.SyncUnit, report.ErrorMessage);
  });
  useEffect(() => syncEngine.onReport((report) => relay(report)), []);
  return null;
}
