-- The phones on which a member has signed in. Hash is the hash of the phone's name.
CREATE TABLE KnownPhone (
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Hash TEXT NOT NULL,
  PRIMARY KEY (MemberID, Hash)
) WITHOUT ROWID;
