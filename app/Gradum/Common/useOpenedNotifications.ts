import { useEffect, useEffectEvent } from 'react';
import { onPushOpened } from '../../platform/push';
import { logError } from '../../runtime/log';
import { markOpenedNotificationAsRead, openedPush, openPushed, type Pushed } from '../pushNotification';

/** Marks a tapped push notification as read and opens what it is about, unless the current screen passes its own handler. */
export function useOpenedNotifications(opened: (pushed: Pushed) => unknown = openPushed): void {
  const follow = useEffectEvent((json: string) => {
    const pushed = openedPush(json);
    markOpenedNotificationAsRead(pushed).catch((error) => logError('push', error));
    opened(pushed);
  });
  useEffect(() => onPushOpened((json) => follow(json)), []);
}
