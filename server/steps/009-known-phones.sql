-- The phones on which a member has signed in. Hash stands for what names the phone.
CREATE TABLE KnownPhone (
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Hash TEXT NOT NULL,
  PRIMARY KEY (MemberID, Hash)
) WITHOUT ROWID;
