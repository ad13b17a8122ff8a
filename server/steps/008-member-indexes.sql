-- Without these indexes, changing a picture or deleting a document would search whole tables.
CREATE INDEX MembersOfPicture ON Member (PictureID);
CREATE INDEX DevicesOfMember ON Device (MemberID);
CREATE INDEX AchievementsOfFile ON Achievement (FileID) WHERE FileID IS NOT NULL;
CREATE INDEX ReportsOfMember ON MemberReport (ReportedID);
CREATE INDEX FilesOfMember ON StoredFile (OwnerID);
