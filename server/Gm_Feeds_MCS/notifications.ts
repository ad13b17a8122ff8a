import * as actions from '../../app/Gm_Feeds_MCS/serverActions';
import { answer } from '../calls/answer';
import { success } from '../calls/replies';
import { pageFor } from '../calls/steadyPages';
import { isShown, unreadCountOf } from '../community/notifications';
import { peopleSeenBy } from '../community/people';
import { all, run } from '../database';

const largestPage = 50;

answer(actions.GetNotification, ({ pgno, count }, caller) => {
  const size = Math.min(Math.max(count, 1), largestPage);
  const page = pageFor(
    caller,
    { list: `notifications, ${size} a page`, page: pgno, size, start: { NotificationID: Number.MAX_SAFE_INTEGER } },
    ({ NotificationID }, skipped) => all<any>`
    SELECT ID AS NotificationID, MemberID AS UserID, Content AS NotificationMsg, CreatedOn AS ScheduledOn, CreatedOn, 1 AS IsActive, 1 AS IsSent, IsRead,
      Module AS Type, ReferenceID, ifnull(ActorID, 0) AS ActorID
    FROM Notification WHERE MemberID = ${caller.memberId} AND ID < ${NotificationID} AND ${isShown} ORDER BY ID DESC LIMIT ${size} OFFSET ${skipped}`,
  );
  const actors = new Map(
    peopleSeenBy(
      caller.memberId,
      page.map(({ ActorID }) => ActorID),
    ).map(({ UserID, FName, LName, IMAGEBINARY }) => [UserID, { ActorName: `${FName} ${LName}`, IMAGEBINARY }]),
  );
  return { Response: success({ NotificationsList: page.map((notification) => ({ ...notification, ...actors.get(notification.ActorID) })) }) };
});

answer(actions.ReadUnreadNotification, ({ Request: { Notificationid, IsRead } }, caller) => {
  run`UPDATE Notification SET IsRead = ${IsRead} WHERE ID = ${Notificationid} AND MemberID = ${caller.memberId}`;
  return unread(caller.memberId);
});

answer(actions.DeleteNotifications, ({ Request: { Notificationid } }, caller) => {
  run`DELETE FROM Notification WHERE ID = ${Notificationid} AND MemberID = ${caller.memberId}`;
  return unread(caller.memberId);
});

answer(actions.GetUnreadCounts, (_, caller) => unread(caller.memberId));

const unread = (memberId: number) => ({ Response: success(undefined, { Unreadcount: unreadCountOf(memberId) }) });
