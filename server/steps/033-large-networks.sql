-- Finds text anywhere in a name, with an index of all groups of three letters. Two spaces after the name put its last letters into such
-- groups too. Unlike the list of words that was used before, this stays fast with many members.
DROP TABLE NameWord;
CREATE VIRTUAL TABLE NamePart USING fts5 (Name, content = '', tokenize = 'trigram remove_diacritics 1');
INSERT INTO NamePart (rowid, Name) SELECT ID, SoughtName || '  ' FROM Member;
CREATE TRIGGER NamePartsAdded AFTER INSERT ON Member BEGIN
  INSERT INTO NamePart (rowid, Name) VALUES (new.ID, new.SoughtName || '  ');
END;
CREATE TRIGGER NamePartsRemoved AFTER DELETE ON Member BEGIN
  INSERT INTO NamePart (NamePart, rowid, Name) VALUES ('delete', old.ID, old.SoughtName || '  ');
END;
CREATE TRIGGER NamePartsChanged AFTER UPDATE OF FName, LName ON Member BEGIN
  INSERT INTO NamePart (NamePart, rowid, Name) VALUES ('delete', old.ID, old.SoughtName || '  ');
  INSERT INTO NamePart (rowid, Name) VALUES (new.ID, new.SoughtName || '  ');
END;
CREATE VIRTUAL TABLE NameLetters USING fts5vocab (NamePart, 'instance');

-- Members in the order in which lists show them. If a search finds thousands, the first ones can be read without sorting all.
CREATE INDEX NamesInOrder ON Member (FName, LName, ID, SchoolID) WHERE NOT IsBlocked AND NOT MustChangePassword;
CREATE INDEX NamesOfSchool ON Member (SchoolID, FName, LName, ID) WHERE NOT IsBlocked AND NOT MustChangePassword;

-- For searches among members of the same year or country.
DROP INDEX MembersOfSchool;
CREATE INDEX MembersOfBatch ON Member (BatchID, SchoolID);
CREATE INDEX MembersOfCountry ON Member (CountryID);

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
