-- Without these, a new picture, a deleted document and the like wait until every row has been looked at.
CREATE INDEX MembersOfPicture ON Member (PictureID);
CREATE INDEX DevicesOfMember ON Device (MemberID);
CREATE INDEX AchievementsOfFile ON Achievement (FileID) WHERE FileID IS NOT NULL;
CREATE INDEX ReportsOfMember ON MemberReport (ReportedID);
CREATE INDEX FilesOfMember ON StoredFile (OwnerID);
