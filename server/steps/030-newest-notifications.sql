-- Finds a member's newest notifications, even if there are thousands.
CREATE INDEX NewestNotifications ON Notification (MemberID, ID);
-- Made as narrow as the new index, so that SQLite still prefers it for queries about a notification's subject.
DROP INDEX NotificationsAbout;
CREATE INDEX NotificationsAbout ON Notification (ReferenceID, Module, MemberID);
