-- Uploaded documents that no application refers to yet. After a day, they are deleted.
CREATE TABLE UnusedFile (
  FileID INTEGER PRIMARY KEY REFERENCES StoredFile (ID) ON DELETE CASCADE,
  UploadedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
INSERT INTO UnusedFile (FileID) SELECT ID FROM StoredFile
WHERE NOT EXISTS (SELECT 1 FROM MentorFile WHERE FileID = StoredFile.ID) AND NOT EXISTS (SELECT 1 FROM Achievement WHERE FileID = StoredFile.ID);

-- From now on, every day on which a member uses a phone counts, not only the days on which the app was started.
UPDATE Device SET UpdatedOn = datetime(UsedOn) FROM Session WHERE Session.Hash = Device.Session AND UsedOn > UpdatedOn;

-- These find expired rows without searching whole tables.
CREATE INDEX UnusedFilesByAge ON UnusedFile (UploadedOn);
CREATE INDEX DevicesByAge ON Device (UpdatedOn);
CREATE INDEX SessionsByAge ON Session (UsedOn);
CREATE INDEX UsedCaptchasByAge ON UsedCaptcha (UsedOn);
CREATE INDEX AppleNamesByAge ON AppleName (ToldOn);
