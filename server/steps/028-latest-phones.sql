-- Numbers the known phones in order: the one on which a member has signed in most recently has the highest id.
CREATE TABLE LatestPhone (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Hash TEXT NOT NULL,
  UNIQUE (MemberID, Hash)
);
INSERT INTO LatestPhone (MemberID, Hash) SELECT MemberID, Hash FROM KnownPhone;
DROP TABLE KnownPhone;
ALTER TABLE LatestPhone RENAME TO KnownPhone;
