import { markAsRead, type NotificationItem, notifications } from '../../Gm_Feeds_MCS/notifications';
import { logError } from '../../runtime/log';
import { useList } from '../../runtime/questions/list';
import { dayInWords, parseServerTime } from '../../runtime/texts/format';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import { Stack } from '../../ui/Stack';
import { StatedList } from '../../ui/StatedList';
import { NotificationRow } from './NotificationRow';

/** What has happened to the member, day by day. */
export function Notificationlist({ NotificationEvent }: { NotificationEvent(notification: NotificationItem): void }) {
  function open(notification: NotificationItem): void {
    markAsRead(notification).catch((error) => logError('notifications', error));
    NotificationEvent(notification);
  }

  return (
    <StatedList list={useList(notifications)} empty="Nothing new.">
      {(rows) => (
        <Stack>
          {byDay(rows).map(([day, ofDay]) => (
            <section key={day} aria-label={day}>
              <SectionHeader title={day} />
              <Card isPadded={false}>
                <ul>
                  {ofDay.map((notification) => (
                    <NotificationRow key={notification.NotificationID} notification={notification} onClick={() => open(notification)} />
                  ))}
                </ul>
              </Card>
            </section>
          ))}
        </Stack>
      )}
    </StatedList>
  );
}

function byDay(rows: NotificationItem[]): [day: string, rows: NotificationItem[]][] {
  const days = new Map<string, NotificationItem[]>();
  for (const row of rows) {
    const day = dayInWords(parseServerTime(row.CreatedOn));
    days.set(day, [...(days.get(day) ?? []), row]);
  }
  return [...days];
}
