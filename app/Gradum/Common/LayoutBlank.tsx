import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { onAndroidBackKey } from '../../platform/backKey';
import { useOpenedNotifications } from './useOpenedNotifications';

interface LayoutBlankProps {
  /** Where Android's key leads back to. */
  BackEvent?(): void;
  /** The member has opened a push notification. */
  IsNotificationOpened?(): void;
  children: ReactNode;
}

/** The frame of screens that bring their own header, or none. */
export function LayoutBlank({ BackEvent, IsNotificationOpened, children }: LayoutBlankProps) {
  const hasWayBack = Boolean(BackEvent);
  const pressedBack = useEffectEvent(() => BackEvent?.());
  useOpenedNotifications(IsNotificationOpened);
  useEffect(() => (hasWayBack ? onAndroidBackKey(() => pressedBack()) : undefined), [hasWayBack]);
  return <>{children}</>;
}
