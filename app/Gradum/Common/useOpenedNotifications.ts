import { useEffect, useEffectEvent } from 'react';
import { onPushOpened } from '../../platform/push';
import { logError } from '../../runtime/log';
import { markOpenedNotificationAsRead } from '../pushNotification';

/** A notification that the member opens counts as read; what follows is up to the screen on show. */
export function useOpenedNotifications(opened?: () => void): void {
  const follow = useEffectEvent((json: string) => {
    markOpenedNotificationAsRead(json).catch((error) => logError('push', error));
    opened?.();
  });
  useEffect(() => onPushOpened((json) => follow(json)), []);
}
