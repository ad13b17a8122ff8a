-- Which networks may see a member's posts ('see') or tag the member ('tag'). Without a row, all of them may.
CREATE TABLE PostAudience (
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Act TEXT NOT NULL,
  IsCloseNetwork INTEGER NOT NULL,
  IsSchoolNetwork INTEGER NOT NULL,
  IsWiderNetwork INTEGER NOT NULL,
  PRIMARY KEY (MemberID, Act)
) WITHOUT ROWID;
