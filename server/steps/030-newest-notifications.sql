-- Finds a member's newest notifications, even if there are thousands.
CREATE INDEX NewestNotifications ON Notification (MemberID, ID);
-- Without MemberID, SQLite would use the new index for queries by member and subject, and read all of the member's notifications.
DROP INDEX NotificationsAbout;
CREATE INDEX NotificationsAbout ON Notification (ReferenceID, Module, MemberID);
