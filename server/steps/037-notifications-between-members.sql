-- Finds a member's notifications about another member, even if both have tens of thousands of others.
DROP INDEX NotificationsFrom;
CREATE INDEX NotificationsFrom ON Notification (ActorID, MemberID) WHERE ActorID IS NOT NULL;
