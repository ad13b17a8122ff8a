import { useQuery } from '@tanstack/react-query';
import { Bell } from 'lucide-react';
import { LocalNotificationCount } from '../../Gm_Profile_MCS/localTables';
import { stayingCurrent, useLocalRows } from '../../runtime/questions/queries';
import { openScreen } from '../screens';
import { TriggerOfflineDataSync } from '../sync';
import styles from './HeaderIcon.module.css';

const openNotifications = () => openScreen('Notification');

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

  return (
    <button type="button" className={styles.icon} onClick={openNotifications} aria-label={NotiCount ? `Notifications, ${NotiCount} unread` : 'Notifications'}>
      <Bell aria-hidden="true" />
      {NotiCount > 0 && <span className={styles.badge}>{NotiCount > 99 ? '99+' : NotiCount}</span>}
    </button>
  );
}
