import { ReadUnreadNotification } from '../../app/Gm_Feeds_MCS/serverActions';
import { answer } from '../answer';
import { one, run } from '../database';
import { success } from '../replies';

answer(ReadUnreadNotification, ({ Request: { Notificationid, UserID, IsRead } }, caller) => {
  caller.mustBe(UserID);
  run`UPDATE Notification SET IsRead = ${IsRead} WHERE ID = ${Notificationid} AND MemberID = ${caller.memberId}`;
  const { Unreadcount } = one<{ Unreadcount: number }>`
    SELECT count(*) AS Unreadcount FROM Notification WHERE MemberID = ${caller.memberId} AND NOT IsRead`!;
  return { Response: success(undefined, { Unreadcount }) };
});
