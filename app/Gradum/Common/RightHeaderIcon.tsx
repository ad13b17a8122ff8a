import { Bell } from 'lucide-react';
import { LocalNotificationCount } from '../../Gm_Profile_MCS/localTables';
import { useStoredList } from '../../runtime/questions/storedList';
import { openScreen } from '../screens';
import styles from './HeaderIcon.module.css';

const openNotifications = () => openScreen('Notification');

/** The bell, with the number of unread notifications. */
export function RightHeaderIcon() {
  const counts = useStoredList(LocalNotificationCount);
  const NotiCount = counts.is === 'ready' ? counts.rows[0]!.NotificationCount : 0;

  return (
    <button type="button" className={styles.icon} onClick={openNotifications} aria-label={NotiCount ? `Notifications, ${NotiCount} unread` : 'Notifications'}>
      <Bell aria-hidden="true" />
      {NotiCount > 0 && <span className={styles.badge}>{NotiCount > 99 ? '99+' : NotiCount}</span>}
    </button>
  );
}
