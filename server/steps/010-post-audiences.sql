-- Which networks a member lets see his posts, or tag him in theirs: Act is 'see' or 'tag'. Without a row, all of them.
CREATE TABLE PostAudience (
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Act TEXT NOT NULL,
  IsCloseNetwork INTEGER NOT NULL,
  IsSchoolNetwork INTEGER NOT NULL,
  IsWiderNetwork INTEGER NOT NULL,
  PRIMARY KEY (MemberID, Act)
) WITHOUT ROWID;
