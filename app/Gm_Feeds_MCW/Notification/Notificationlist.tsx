import { markAsRead, type NotificationItem, notifications } from '../../Gm_Feeds_MCS/notifications';
import { logError } from '../../runtime/log';
import { useList } from '../../runtime/questions/list';
import { dayInWords, parseServerTime } from '../../runtime/texts/format';
import { NothingHere } from '../../ui/lists/NothingHere';
import { SectionedRows } from '../../ui/lists/SectionedRows';
import { StatedList } from '../../ui/lists/StatedList';
import { HomecomingScene } from '../../ui/pictures/Scene';
import { NotificationRow } from './NotificationRow';

/** The member's notifications, grouped by day. */
export function Notificationlist({ NotificationEvent }: { NotificationEvent(notification: NotificationItem): void }) {
  function open(notification: NotificationItem): void {
    markAsRead(notification).catch((error) => logError('notifications', error));
    NotificationEvent(notification);
  }

  return (
    <StatedList
      list={useList(notifications)}
      empty={<NothingHere Scene={HomecomingScene}>All quiet for now. You'll see likes, comments and requests here.</NothingHere>}
    >
      {(rows) => (
        <SectionedRows rows={rows} headingOf={({ CreatedOn }) => dayInWords(parseServerTime(CreatedOn))}>
          {(notification) => <NotificationRow key={notification.NotificationID} notification={notification} onClick={() => open(notification)} />}
        </SectionedRows>
      )}
    </StatedList>
  );
}
