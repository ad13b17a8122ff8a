-- Who has let thousands into his groups is named in as many notifications.
DROP INDEX NotificationsFrom;
CREATE INDEX NotificationsFrom ON Notification (ActorID, ReferenceID) WHERE ActorID IS NOT NULL;

-- Finds letters anywhere in a name by the three that stand together. With two spaces after it, its last letters are followed by others, too.
-- To look through the words of all names takes ever longer.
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

-- In the order of lists. Where a search finds thousands, the first of them stand here without sorting all.
CREATE INDEX NamesInOrder ON Member (FName, LName, ID, SchoolID) WHERE NOT IsBlocked AND NOT MustChangePassword;
CREATE INDEX NamesOfSchool ON Member (SchoolID, FName, LName, ID) WHERE NOT IsBlocked AND NOT MustChangePassword;

-- How many members of each school others can see: whoever opens the app reads how large his networks are.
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
