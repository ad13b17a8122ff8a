-- Who a post is for: 'close' with the author's id, or 'school' or 'group' with the id of the school or group.
ALTER TABLE Post ADD COLUMN Audience TEXT NOT NULL DEFAULT 'close';
ALTER TABLE Post ADD COLUMN AudienceID INTEGER NOT NULL DEFAULT 0;
ALTER TABLE Post ADD COLUMN PictureID INTEGER NOT NULL DEFAULT 0;
UPDATE Post SET AudienceID = MemberID;
CREATE INDEX PostsForAudience ON Post (Audience, AudienceID);

CREATE TABLE PostLike (
  PostID INTEGER NOT NULL REFERENCES Post (ID) ON DELETE CASCADE,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  LikedOn TEXT NOT NULL DEFAULT (datetime('now')),
  PRIMARY KEY (PostID, MemberID)
) WITHOUT ROWID;
CREATE INDEX LikesOfMember ON PostLike (MemberID);

CREATE TABLE PostComment (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  PostID INTEGER NOT NULL REFERENCES Post (ID) ON DELETE CASCADE,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Content TEXT NOT NULL,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
CREATE INDEX CommentsOnPost ON PostComment (PostID);
CREATE INDEX CommentsOfMember ON PostComment (MemberID);

CREATE TABLE PostReport (
  ReportedBy INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  PostID INTEGER NOT NULL REFERENCES Post (ID) ON DELETE CASCADE,
  Reason TEXT NOT NULL,
  Description TEXT NOT NULL DEFAULT '',
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  PRIMARY KEY (ReportedBy, PostID)
) WITHOUT ROWID;
CREATE INDEX ReportsOnPost ON PostReport (PostID);

-- The member who caused the notification.
ALTER TABLE Notification ADD COLUMN ActorID INTEGER REFERENCES Member (ID) ON DELETE CASCADE;
CREATE INDEX NotificationsFrom ON Notification (ActorID) WHERE ActorID IS NOT NULL;
CREATE INDEX NotificationsAbout ON Notification (ReferenceID, Module);

-- However a post is deleted, its picture and notifications are deleted too.
CREATE TRIGGER PostDeleted AFTER DELETE ON Post BEGIN
  DELETE FROM Picture WHERE ID = old.PictureID;
  DELETE FROM Notification WHERE ReferenceID = old.ID AND Module IN ('Like', 'Comment', 'Tag');
END;
CREATE TRIGGER PostsOfGroupDeleted AFTER DELETE ON MemberGroup BEGIN
  DELETE FROM Post WHERE Audience = 'group' AND AudienceID = old.ID;
END;
