-- The newest notifications of a member who has thousands, without a look at the others.
CREATE INDEX NewestNotifications ON Notification (MemberID, ID);
-- As narrow as that one, so that the database still begins with what a notification is about.
DROP INDEX NotificationsAbout;
CREATE INDEX NotificationsAbout ON Notification (ReferenceID, Module, MemberID);
