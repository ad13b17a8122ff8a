import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { onAndroidBackKey } from '../../platform/backKey';
import type { Pushed } from '../pushNotification';
import { useScreenOnShow } from './screenOnShow';
import { useOpenedNotifications } from './useOpenedNotifications';

interface LayoutBlankProps {
  /** Where Android's back key leads, instead of the way back from the table of screens. */
  BackEvent?(): void;
  /** The member has opened a push notification. */
  IsNotificationOpened?(pushed: Pushed): void;
  children: ReactNode;
}

/** The frame for screens that have their own header, or none. */
export function LayoutBlank({ IsNotificationOpened, children, ...given }: LayoutBlankProps) {
  const screen = useScreenOnShow();
  const { BackEvent = screen.BackEvent } = given;
  const hasWayBack = Boolean(BackEvent);
  const pressedBack = useEffectEvent(() => BackEvent?.());
  useOpenedNotifications(IsNotificationOpened);
  useEffect(() => (hasWayBack ? onAndroidBackKey(() => pressedBack()) : undefined), [hasWayBack]);
  return children;
}
