-- Ids must never be reused, because phones may still show a notification that was deleted.
CREATE TABLE KeptNotification AS SELECT * FROM Notification;
DROP TABLE Notification;
CREATE TABLE Notification (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Module TEXT NOT NULL DEFAULT '',
  ReferenceID INTEGER NOT NULL DEFAULT 0,
  Content TEXT NOT NULL,
  IsRead INTEGER NOT NULL DEFAULT 0,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  -- The member who caused the notification.
  ActorID INTEGER REFERENCES Member (ID) ON DELETE CASCADE
);
INSERT INTO Notification SELECT * FROM KeptNotification;
DROP TABLE KeptNotification;
CREATE INDEX NotificationsOfMember ON Notification (MemberID, IsRead);
CREATE INDEX NotificationsFrom ON Notification (ActorID) WHERE ActorID IS NOT NULL;
CREATE INDEX NotificationsAbout ON Notification (ReferenceID, Module);
