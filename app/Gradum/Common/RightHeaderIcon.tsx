import { useQuery } from '@tanstack/react-query';
import { Bell } from 'lucide-react';
import { LocalNotificationCount } from '../../Gm_Profile_MCS/localTables';
import { stayingCurrent, useLocalRows } from '../../runtime/queries';
import { wayTo } from '../screens';
import { TriggerOfflineDataSync } from '../sync';
import styles from './HeaderIcon.module.css';

const openNotifications = wayTo('Notification');

const unreadCount = {
  ...stayingCurrent,
  queryKey: ['unread notifications'],
  queryFn() {
    TriggerOfflineDataSync('NotificatitonCount');
    return null;
  },
  refetchInterval: 10_000,
};

/** Tells how many notifications the member has not read, and leads to them. */
export function RightHeaderIcon() {
  const NotiCount = useLocalRows(LocalNotificationCount)?.[0]?.NotificationCount ?? 0;
  useQuery(unreadCount);

  const label = NotiCount ? `Notifications, ${NotiCount} unread` : 'Notifications';
  const bell = (
    <>
      <Bell aria-hidden="true" />
      {NotiCount > 0 && <span className={styles.badge}>{NotiCount > 99 ? '99+' : NotiCount}</span>}
    </>
  );
  if (openNotifications) {
    return (
      <button type="button" className={styles.icon} onClick={openNotifications} aria-label={label}>
        {bell}
      </button>
    );
  }
  return (
    NotiCount > 0 && (
      <span className={styles.icon} role="img" aria-label={label}>
        {bell}
      </span>
    )
  );
}
