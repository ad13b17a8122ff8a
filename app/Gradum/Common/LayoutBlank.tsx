import type { ReactNode } from 'react';
import { OfflineDataSyncEvents, type SyncEvents } from './OfflineDataSyncEvents';
import { useOpenedNotifications } from './useOpenedNotifications';

interface LayoutBlankProps extends SyncEvents {
  /** The member has opened a push notification. */
  IsNotificationOpened?(): void;
  children: ReactNode;
}

/** The frame of screens that bring their own header, or none. */
export function LayoutBlank({ IsNotificationOpened, children, ...syncEvents }: LayoutBlankProps) {
  useOpenedNotifications(IsNotificationOpened);
  return (
    <>
      {children}
      <OfflineDataSyncEvents {...syncEvents} />
    </>
  );
}
