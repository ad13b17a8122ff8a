-- The relation between two members, with a row for each point of view. State is
-- 'asked' (MemberID wants to connect), 'was asked', 'connected' or 'none'.
CREATE TABLE Relation (
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  OtherID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  State TEXT NOT NULL DEFAULT 'none',
  ChangedOn TEXT NOT NULL DEFAULT (datetime('now')),
  -- When MemberID blocked the other member, and when the other blocked MemberID. Without a block, these are ''.
  BlockedOn TEXT NOT NULL DEFAULT '',
  WasBlockedOn TEXT NOT NULL DEFAULT '',
  PRIMARY KEY (MemberID, OtherID)
) WITHOUT ROWID;
CREATE INDEX RelationsToMember ON Relation (OtherID);

INSERT INTO Relation (MemberID, OtherID, State, ChangedOn) SELECT MemberID, OtherID, 'connected', ConnectedOn FROM Connection;
INSERT INTO Relation (MemberID, OtherID, BlockedOn) SELECT BlockedBy, BlockedID, CreatedOn FROM Block WHERE true
  ON CONFLICT DO UPDATE SET State = 'none', BlockedOn = excluded.BlockedOn;
INSERT INTO Relation (MemberID, OtherID, WasBlockedOn) SELECT BlockedID, BlockedBy, CreatedOn FROM Block WHERE true
  ON CONFLICT DO UPDATE SET State = 'none', WasBlockedOn = excluded.WasBlockedOn;
DROP TABLE Connection;
DROP TABLE Block;

-- For lists of members who have signed in and aren't blocked, newest first.
CREATE INDEX ShownMembers ON Member (ID) WHERE NOT IsBlocked AND NOT MustChangePassword;
CREATE INDEX ShownMembersOfSchool ON Member (SchoolID, ID) WHERE NOT IsBlocked AND NOT MustChangePassword;

ALTER TABLE MemberReport ADD COLUMN Description TEXT NOT NULL DEFAULT '';

-- Finds members by the beginning of any of their names. Accents are ignored.
CREATE VIRTUAL TABLE MemberName USING fts5 (
  FName, LName, content = 'Member', content_rowid = 'ID', tokenize = 'unicode61 remove_diacritics 2', prefix = '1 2 3'
);
INSERT INTO MemberName (MemberName) VALUES ('rebuild');
CREATE TRIGGER NameAdded AFTER INSERT ON Member BEGIN
  INSERT INTO MemberName (rowid, FName, LName) VALUES (new.ID, new.FName, new.LName);
END;
CREATE TRIGGER NameRemoved AFTER DELETE ON Member BEGIN
  INSERT INTO MemberName (MemberName, rowid, FName, LName) VALUES ('delete', old.ID, old.FName, old.LName);
END;
CREATE TRIGGER NameChanged AFTER UPDATE OF FName, LName ON Member BEGIN
  INSERT INTO MemberName (MemberName, rowid, FName, LName) VALUES ('delete', old.ID, old.FName, old.LName);
  INSERT INTO MemberName (rowid, FName, LName) VALUES (new.ID, new.FName, new.LName);
END;
