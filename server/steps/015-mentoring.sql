-- Subjects are stored by name, as in the list 'Expertise' of Choice.
ALTER TABLE Mentor ADD COLUMN Phone TEXT NOT NULL DEFAULT '';
ALTER TABLE Mentor ADD COLUMN Summary TEXT NOT NULL DEFAULT '';
ALTER TABLE Mentor ADD COLUMN Expertises TEXT NOT NULL DEFAULT '';

-- The documents of an application.
CREATE TABLE MentorFile (
  MemberID INTEGER NOT NULL REFERENCES Mentor (MemberID) ON DELETE CASCADE,
  FileID INTEGER NOT NULL REFERENCES StoredFile (ID) ON DELETE CASCADE,
  PRIMARY KEY (MemberID, FileID)
) WITHOUT ROWID;
CREATE INDEX ApplicationsWithFile ON MentorFile (FileID);

-- The state of a mentorship: 'none', 'asked', 'set aside', 'accepted' or 'ended'.
CREATE TABLE Mentorship (
  MenteeID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  MentorID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  State TEXT NOT NULL,
  -- What the mentee asks about.
  Expertises TEXT NOT NULL DEFAULT '',
  ChangedOn TEXT NOT NULL DEFAULT (datetime('now')),
  PRIMARY KEY (MenteeID, MentorID)
) WITHOUT ROWID;
CREATE INDEX MentorshipsOfMentor ON Mentorship (MentorID);

-- The conversation is open only while the mentorship is 'accepted'.
CREATE TRIGGER MentorshipChanged AFTER UPDATE OF State ON Mentorship WHEN (new.State = 'accepted') <> (old.State = 'accepted') BEGIN
  UPDATE Conversation SET EndedOn = iif(new.State = 'accepted', '', datetime('now'))
  WHERE IsMentor AND ID IN (SELECT ConversationID FROM Correspondent WHERE MemberID = new.MentorID AND OtherID = new.MenteeID);
END;
