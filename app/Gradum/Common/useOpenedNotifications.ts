import { useEffect, useEffectEvent } from 'react';
import { onPushOpened } from '../../platform/push';
import { logError } from '../../runtime/log';
import { markOpenedNotificationAsRead, openedPush, openPushed, type Pushed } from '../pushNotification';

/** A notification that the member opens counts as read, and leads to what it tells of unless the screen on show has something else in mind. */
export function useOpenedNotifications(opened: (pushed: Pushed) => unknown = openPushed): void {
  const follow = useEffectEvent((json: string) => {
    const pushed = openedPush(json);
    markOpenedNotificationAsRead(pushed).catch((error) => logError('push', error));
    opened(pushed);
  });
  useEffect(() => onPushOpened((json) => follow(json)), []);
}
