-- Missing values are stored as '' or 0, as in the records that are sent.
-- Dates and times are text, "yyyy-MM-dd HH:mm:ss", in UTC.

-- The options in forms. List is 'Class', 'Batch', 'EmpSector', 'EmpStatus', 'EmpType',
-- 'Qualification', 'University', 'StartYear', 'EndYear' or 'Gender'.
CREATE TABLE Choice (
  List TEXT NOT NULL,
  ID INTEGER NOT NULL,
  Name TEXT NOT NULL,
  IsActive INTEGER NOT NULL DEFAULT 1,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  PRIMARY KEY (List, ID)
) WITHOUT ROWID;

CREATE TABLE Country (
  ID INTEGER PRIMARY KEY,
  Name TEXT NOT NULL,
  CallCode TEXT NOT NULL,
  Iso2 TEXT NOT NULL UNIQUE,
  Iso3 TEXT NOT NULL DEFAULT '',
  Timezones TEXT NOT NULL DEFAULT '',
  Region TEXT NOT NULL DEFAULT '',
  Subregion TEXT NOT NULL DEFAULT '',
  Latlng TEXT NOT NULL DEFAULT ''
);

CREATE TABLE City (
  ID INTEGER PRIMARY KEY,
  Name TEXT NOT NULL,
  CountryISO TEXT NOT NULL REFERENCES Country (Iso2)
);

CREATE TABLE School (
  ID INTEGER PRIMARY KEY,
  ShortName TEXT NOT NULL,
  Name TEXT NOT NULL UNIQUE,
  Badge TEXT NOT NULL DEFAULT '',
  Description TEXT NOT NULL DEFAULT '',
  Telephone TEXT NOT NULL DEFAULT '',
  Email TEXT NOT NULL DEFAULT '',
  Website TEXT NOT NULL DEFAULT '',
  Address TEXT NOT NULL DEFAULT '',
  City TEXT NOT NULL DEFAULT '',
  CountryID INTEGER NOT NULL DEFAULT 0
);

-- Content is Base64 text.
CREATE TABLE Picture (ID INTEGER PRIMARY KEY, Content TEXT NOT NULL);

-- Documents from members. Key is the secret part of the address.
CREATE TABLE StoredFile (
  ID INTEGER PRIMARY KEY,
  Key TEXT NOT NULL UNIQUE,
  OwnerID INTEGER NOT NULL,
  Name TEXT NOT NULL,
  Mimetype TEXT NOT NULL,
  Content BLOB NOT NULL,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE Member (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  -- The user name is the primary e-mail address.
  UserName TEXT NOT NULL UNIQUE COLLATE NOCASE,
  PasswordHash TEXT NOT NULL,
  MustChangePassword INTEGER NOT NULL DEFAULT 1,
  IsBlocked INTEGER NOT NULL DEFAULT 0,
  IsSubscribed INTEGER NOT NULL DEFAULT 0,
  FName TEXT NOT NULL,
  LName TEXT NOT NULL,
  StudentID TEXT NOT NULL DEFAULT '',
  DOB TEXT NOT NULL DEFAULT '',
  GenderID INTEGER NOT NULL DEFAULT 0,
  MobCountryID INTEGER NOT NULL DEFAULT 0,
  MobNo TEXT NOT NULL DEFAULT '',
  SecEmail TEXT NOT NULL DEFAULT '',
  IsComSecEmail INTEGER NOT NULL DEFAULT 0,
  CountryID INTEGER NOT NULL DEFAULT 0,
  CityID INTEGER NOT NULL DEFAULT 0,
  SchoolID INTEGER NOT NULL DEFAULT 0,
  BatchID INTEGER NOT NULL DEFAULT 0,
  ClassID INTEGER NOT NULL DEFAULT 0,
  Title TEXT NOT NULL DEFAULT '',
  AboutMe TEXT NOT NULL DEFAULT '',
  PictureID INTEGER NOT NULL DEFAULT 0,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
CREATE INDEX MembersOfSchool ON Member (SchoolID, BatchID);
CREATE INDEX NewestOfSchool ON Member (SchoolID);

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
  ifnull(Picture.Content, '') AS IMAGEBINARY,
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

-- In this table and the next two, a member can't have two equal entries.
CREATE TABLE SchoolEntry (
  ID INTEGER PRIMARY KEY,
  UserID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  SchoolID INTEGER NOT NULL DEFAULT 0,
  BatchID INTEGER NOT NULL DEFAULT 0,
  ClassID INTEGER NOT NULL DEFAULT 0,
  Section TEXT NOT NULL DEFAULT '',
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UNIQUE (UserID, SchoolID, BatchID, ClassID, Section)
);

CREATE TABLE HigherEducation (
  ID INTEGER PRIMARY KEY,
  UserID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  UnivID INTEGER NOT NULL DEFAULT 0,
  QlifyiID INTEGER NOT NULL DEFAULT 0,
  StrtYrID INTEGER NOT NULL DEFAULT 0,
  EndYrID INTEGER NOT NULL DEFAULT 0,
  Specialization TEXT NOT NULL DEFAULT '',
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UNIQUE (UserID, UnivID, QlifyiID, StrtYrID, EndYrID, Specialization)
);

CREATE TABLE Job (
  ID INTEGER PRIMARY KEY,
  UserID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  EmpStatusID INTEGER NOT NULL DEFAULT 0,
  EmpTypeID INTEGER NOT NULL DEFAULT 0,
  EmpSectorID INTEGER NOT NULL DEFAULT 0,
  StrtYrID INTEGER NOT NULL DEFAULT 0,
  EndYrID INTEGER NOT NULL DEFAULT 0,
  EmpName TEXT NOT NULL DEFAULT '',
  JobTitle TEXT NOT NULL DEFAULT '',
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UNIQUE (UserID, EmpName, JobTitle, StrtYrID, EndYrID, EmpStatusID, EmpTypeID, EmpSectorID)
);

CREATE TABLE EmploymentStatus (
  ID INTEGER PRIMARY KEY,
  UserID INTEGER NOT NULL UNIQUE REFERENCES Member (ID) ON DELETE CASCADE,
  EmpStatusID INTEGER NOT NULL DEFAULT 0,
  TotalYears INTEGER NOT NULL DEFAULT 0,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE Address (
  ID INTEGER PRIMARY KEY,
  UserID INTEGER NOT NULL UNIQUE REFERENCES Member (ID) ON DELETE CASCADE,
  Address1 TEXT NOT NULL DEFAULT '',
  Address2 TEXT NOT NULL DEFAULT '',
  CountryID INTEGER NOT NULL DEFAULT 0,
  CityID INTEGER NOT NULL DEFAULT 0,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE Achievement (
  ID INTEGER PRIMARY KEY,
  UserID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  IsAward INTEGER NOT NULL,
  Achivement_Type TEXT NOT NULL DEFAULT '',
  Title TEXT NOT NULL,
  RecivedDate TEXT NOT NULL DEFAULT '',
  Issue_by TEXT NOT NULL DEFAULT '',
  Is_Expiry_Credntial INTEGER NOT NULL DEFAULT 0,
  Valid_From TEXT NOT NULL DEFAULT '',
  Valid_To TEXT NOT NULL DEFAULT '',
  FileID INTEGER REFERENCES StoredFile (ID),
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
CREATE INDEX AchievementsOfMember ON Achievement (UserID);

-- What each audience may see. A member without rows shows everything.
CREATE TABLE Privacy (
  ID INTEGER PRIMARY KEY,
  UserID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Iswidernetwork INTEGER NOT NULL,
  Profilepic INTEGER NOT NULL DEFAULT 1,
  Aboutme INTEGER NOT NULL DEFAULT 1,
  Currentcountry INTEGER NOT NULL DEFAULT 1,
  Jobtitle INTEGER NOT NULL DEFAULT 1,
  EmailID INTEGER NOT NULL DEFAULT 1,
  Mobilenumber INTEGER NOT NULL DEFAULT 1,
  Profileinfo INTEGER NOT NULL DEFAULT 1,
  Acheivements INTEGER NOT NULL DEFAULT 1,
  Createdon TEXT NOT NULL DEFAULT (datetime('now')),
  Updatedon TEXT NOT NULL DEFAULT (datetime('now')),
  UNIQUE (UserID, Iswidernetwork)
);

-- One row for each direction, so that a member's network is one index range.
CREATE TABLE Connection (
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  OtherID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  ConnectedOn TEXT NOT NULL DEFAULT (datetime('now')),
  PRIMARY KEY (MemberID, OtherID)
) WITHOUT ROWID;

CREATE TABLE Block (
  BlockedBy INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  BlockedID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  PRIMARY KEY (BlockedBy, BlockedID)
) WITHOUT ROWID;

CREATE TABLE MemberReport (
  ID INTEGER PRIMARY KEY,
  ReportedBy INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  ReportedID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Reason TEXT NOT NULL DEFAULT '',
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
CREATE INDEX ReportsByMember ON MemberReport (ReportedBy);

-- Status is 'pending', 'approved' or 'refused'.
CREATE TABLE Mentor (
  MemberID INTEGER PRIMARY KEY REFERENCES Member (ID) ON DELETE CASCADE,
  Status TEXT NOT NULL DEFAULT 'pending',
  AppliedOn TEXT NOT NULL DEFAULT (datetime('now')),
  DecidedOn TEXT NOT NULL DEFAULT ''
);

CREATE TABLE Post (
  ID INTEGER PRIMARY KEY,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Content TEXT NOT NULL DEFAULT '',
  AchievementID INTEGER REFERENCES Achievement (ID) ON DELETE SET NULL,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
CREATE INDEX PostsOfMember ON Post (MemberID);

CREATE TABLE Notification (
  ID INTEGER PRIMARY KEY,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  Module TEXT NOT NULL DEFAULT '',
  ReferenceID INTEGER NOT NULL DEFAULT 0,
  Content TEXT NOT NULL,
  IsRead INTEGER NOT NULL DEFAULT 0,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
CREATE INDEX NotificationsOfMember ON Notification (MemberID, IsRead);

-- MemberID is 0 for a guest's phone. IsPushed: the member gets notifications on this phone.
CREATE TABLE Device (
  Uuid TEXT PRIMARY KEY,
  MemberID INTEGER NOT NULL DEFAULT 0,
  IsPushed INTEGER NOT NULL DEFAULT 0,
  Platform TEXT NOT NULL DEFAULT '',
  Version TEXT NOT NULL DEFAULT '',
  Model TEXT NOT NULL DEFAULT '',
  Manufacturer TEXT NOT NULL DEFAULT '',
  IsVirtual INTEGER NOT NULL DEFAULT 0,
  SerialNo TEXT NOT NULL DEFAULT '',
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
) WITHOUT ROWID;

-- A member's latest code for a new password. Once it has been accepted, it allows one new password, on the phone where it was entered.
CREATE TABLE OneTimePassword (
  MemberID INTEGER PRIMARY KEY REFERENCES Member (ID) ON DELETE CASCADE,
  CodeHash TEXT NOT NULL,
  Tries INTEGER NOT NULL DEFAULT 0,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  AcceptedOn TEXT NOT NULL DEFAULT '',
  -- Hash of that phone's access token.
  AcceptedFrom TEXT NOT NULL DEFAULT ''
);

-- Captcha solutions that have already been used.
CREATE TABLE UsedCaptcha (Hash TEXT PRIMARY KEY, UsedOn TEXT NOT NULL DEFAULT (datetime('now'))) WITHOUT ROWID;

CREATE TABLE NewsArticle (
  ID INTEGER PRIMARY KEY,
  Title TEXT NOT NULL,
  Descrp TEXT NOT NULL,
  PictureID INTEGER NOT NULL DEFAULT 0,
  PublishedDate TEXT NOT NULL DEFAULT (datetime('now')),
  IsActive INTEGER NOT NULL DEFAULT 1,
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE Banner (
  ID INTEGER PRIMARY KEY,
  Title TEXT NOT NULL,
  Descp TEXT NOT NULL DEFAULT '',
  PictureID INTEGER NOT NULL DEFAULT 0,
  IsActive INTEGER NOT NULL DEFAULT 1,
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE AboutUs (
  ID INTEGER PRIMARY KEY,
  Title TEXT NOT NULL,
  Content TEXT NOT NULL,
  PictureID INTEGER NOT NULL DEFAULT 0,
  IsActive INTEGER NOT NULL DEFAULT 1,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE ContactUs (
  ID INTEGER PRIMARY KEY,
  AddressLine1 TEXT NOT NULL DEFAULT '',
  AddressLine2 TEXT NOT NULL DEFAULT '',
  Email TEXT NOT NULL DEFAULT '',
  Phone TEXT NOT NULL DEFAULT '',
  City TEXT NOT NULL DEFAULT '',
  Country TEXT NOT NULL DEFAULT '',
  Latitude REAL NOT NULL DEFAULT 0,
  Longitude REAL NOT NULL DEFAULT 0,
  IsActive INTEGER NOT NULL DEFAULT 1,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE Question (
  ID INTEGER PRIMARY KEY,
  Question TEXT NOT NULL,
  Answer TEXT NOT NULL,
  Position INTEGER NOT NULL DEFAULT 0,
  IsActive INTEGER NOT NULL DEFAULT 1,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE AppFeedback (
  ID INTEGER PRIMARY KEY,
  UserID INTEGER NOT NULL DEFAULT 0,
  UserName TEXT NOT NULL DEFAULT '',
  Feedback TEXT NOT NULL DEFAULT '',
  Comments TEXT NOT NULL DEFAULT '',
  DateAndTime TEXT NOT NULL DEFAULT '',
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);

CREATE TABLE HelpRequest (
  ID INTEGER PRIMARY KEY,
  FirstName TEXT NOT NULL DEFAULT '',
  Email TEXT NOT NULL DEFAULT '',
  PhoneCode TEXT NOT NULL DEFAULT '',
  Phone TEXT NOT NULL DEFAULT '',
  Message TEXT NOT NULL DEFAULT '',
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
