-- The phones on which a member has signed in most recently have the highest ids.
CREATE TABLE LatestPhone (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Hash TEXT NOT NULL,
  UNIQUE (MemberID, Hash)
);
INSERT INTO LatestPhone (MemberID, Hash) SELECT MemberID, Hash FROM KnownPhone;
DROP TABLE KnownPhone;
ALTER TABLE LatestPhone RENAME TO KnownPhone;
