import { useEffect, useEffectEvent } from 'react';
import { onPushOpened } from '../../platform/push';
import { logError } from '../../runtime/log';
import { markOpenedNotificationAsRead } from '../pushNotification';
import { openScreen } from '../screens';

const openNotifications = () => openScreen('Notification');

/** A notification that the member opens counts as read, and leads to all of them unless the screen on show has something else in mind. */
export function useOpenedNotifications(opened: () => unknown = openNotifications): void {
  const follow = useEffectEvent((json: string) => {
    markOpenedNotificationAsRead(json).catch((error) => logError('push', error));
    opened();
  });
  useEffect(() => onPushOpened((json) => follow(json)), []);
}
