import type { ReactNode } from 'react';
import { OfflineDataSyncEvents, type SyncEvents } from './OfflineDataSyncEvents';

interface LayoutBlankProps extends SyncEvents {
  children: ReactNode;
}

/** The frame of screens that bring their own header, or none. */
export function LayoutBlank({ children, ...syncEvents }: LayoutBlankProps) {
  return (
    <>
      {children}
      <OfflineDataSyncEvents {...syncEvents} />
    </>
  );
}
