-- Administrators of large groups have caused thousands of notifications. With ReferenceID, those about one group are found quickly.
DROP INDEX NotificationsFrom;
CREATE INDEX NotificationsFrom ON Notification (ActorID, ReferenceID) WHERE ActorID IS NOT NULL;

-- Finds text anywhere in a name, with an index of all groups of three letters. Two spaces after the name put its last letters into such
-- groups too. Unlike the list of words that was used before, this stays fast with many members.
ALTER TABLE Member ADD COLUMN PaddedName TEXT AS (SoughtName || '  ') VIRTUAL;
DROP TABLE NameWord;
CREATE VIRTUAL TABLE NamePart USING fts5 (
  PaddedName, content = 'Member', content_rowid = 'ID', tokenize = 'trigram remove_diacritics 1'
);
INSERT INTO NamePart (NamePart) VALUES ('rebuild');
CREATE TRIGGER NamePartsAdded AFTER INSERT ON Member BEGIN
  INSERT INTO NamePart (rowid, PaddedName) VALUES (new.ID, new.PaddedName);
END;
CREATE TRIGGER NamePartsRemoved AFTER DELETE ON Member BEGIN
  INSERT INTO NamePart (NamePart, rowid, PaddedName) VALUES ('delete', old.ID, old.PaddedName);
END;
CREATE TRIGGER NamePartsChanged AFTER UPDATE OF FName, LName ON Member BEGIN
  INSERT INTO NamePart (NamePart, rowid, PaddedName) VALUES ('delete', old.ID, old.PaddedName);
  INSERT INTO NamePart (rowid, PaddedName) VALUES (new.ID, new.PaddedName);
END;
CREATE VIRTUAL TABLE NameLetters USING fts5vocab (NamePart, 'instance');

-- Members in the order in which lists show them. If a search finds thousands, the first ones can be read without sorting all.
CREATE INDEX NamesInOrder ON Member (FName, LName, ID, SchoolID) WHERE NOT IsBlocked AND NOT MustChangePassword;
CREATE INDEX NamesOfSchool ON Member (SchoolID, FName, LName, ID) WHERE NOT IsBlocked AND NOT MustChangePassword;

-- The number of members in each school, without blocked ones and those who have never signed in. The home screen shows
-- these numbers, and counting each time would take too long.
CREATE TABLE SchoolSize (SchoolID INTEGER PRIMARY KEY, Members INTEGER NOT NULL);
INSERT INTO SchoolSize SELECT SchoolID, count(*) FROM Member WHERE NOT IsBlocked AND NOT MustChangePassword GROUP BY SchoolID;
CREATE TRIGGER MemberAdded AFTER INSERT ON Member WHEN NOT new.IsBlocked AND NOT new.MustChangePassword BEGIN
  INSERT INTO SchoolSize VALUES (new.SchoolID, 1) ON CONFLICT DO UPDATE SET Members = Members + 1;
END;
CREATE TRIGGER MemberRemoved AFTER DELETE ON Member WHEN NOT old.IsBlocked AND NOT old.MustChangePassword BEGIN
  UPDATE SchoolSize SET Members = Members - 1 WHERE SchoolID = old.SchoolID;
END;
CREATE TRIGGER MemberMoved AFTER UPDATE OF SchoolID, IsBlocked, MustChangePassword ON Member BEGIN
  UPDATE SchoolSize SET Members = Members - 1 WHERE SchoolID = old.SchoolID AND NOT old.IsBlocked AND NOT old.MustChangePassword;
  INSERT INTO SchoolSize SELECT new.SchoolID, 1 WHERE NOT new.IsBlocked AND NOT new.MustChangePassword
    ON CONFLICT DO UPDATE SET Members = Members + 1;
END;
