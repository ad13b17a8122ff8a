-- The view refers to the table that is replaced below.
DROP VIEW MemberDetails;

ALTER TABLE Picture RENAME TO FormerPicture;

-- Content is Base64 text. Key is secret. Pictures never change: a member's new picture is a new row.
CREATE TABLE Picture (
  ID INTEGER PRIMARY KEY,
  Key TEXT NOT NULL UNIQUE DEFAULT (lower(hex(randomblob(16)))),
  Address TEXT AS ('/pictures/' || Key),
  Content TEXT NOT NULL
);
INSERT INTO Picture (ID, Content) SELECT ID, Content FROM FormerPicture;
DROP TABLE FormerPicture;

ALTER TABLE School ADD COLUMN PictureID INTEGER NOT NULL DEFAULT 0;
UPDATE School SET PictureID = ID + (SELECT ifnull(max(ID), 0) FROM Picture) WHERE Badge <> '';
-- A badge could also be a data URL, with its content after the comma.
INSERT INTO Picture (ID, Content) SELECT PictureID, substr(Badge, instr(Badge, ',') + 1) FROM School WHERE Badge <> '';
ALTER TABLE School DROP COLUMN Badge;

-- Members, with names instead of ids.
CREATE VIEW MemberDetails AS
SELECT
  Member.ID,
  Member.ID AS UserID,
  Member.FName,
  Member.LName,
  Member.StudentID AS VESKStudentID,
  Member.DOB,
  Member.MobNo,
  Member.CountryID,
  Member.IsComSecEmail,
  Member.PictureID AS ImgID,
  Member.SchoolID AS LSchoolID,
  Member.BatchID AS LBatchID,
  Member.IsSubscribed,
  Member.CreatedOn,
  Member.UpdatedOn,
  CAST(Member.CityID AS TEXT) AS CityID,
  Member.SecEmail,
  Member.Title,
  Member.AboutMe,
  CAST(Member.ClassID AS TEXT) AS LClassID,
  ifnull(Country.Name, '') AS CountryName,
  ifnull(MobCountry.CallCode, '') AS ISDCode,
  ifnull(School.Name, '') AS SCHOOLNAME,
  ifnull(Picture.Address, '') AS IMAGEBINARY,
  Member.GenderID,
  ifnull(Gender.Name, '') AS Gender,
  ifnull(City.Name, '') AS CITYNAME,
  ifnull(Batch.Name, '') AS BatchName,
  ifnull(Country.Name, '') AS CntryName,
  ifnull(School.ShortName, '') AS SchoolName2,
  Member.UserName AS PrimaryEmail,
  Member.IsBlocked
FROM Member
LEFT JOIN Country ON Country.ID = Member.CountryID
LEFT JOIN Country AS MobCountry ON MobCountry.ID = Member.MobCountryID
LEFT JOIN City ON City.ID = Member.CityID
LEFT JOIN School ON School.ID = Member.SchoolID
LEFT JOIN Picture ON Picture.ID = Member.PictureID
LEFT JOIN Choice AS Gender ON Gender.List = 'Gender' AND Gender.ID = Member.GenderID
LEFT JOIN Choice AS Batch ON Batch.List = 'Batch' AND Batch.ID = Member.BatchID;
