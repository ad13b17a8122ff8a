-- What two members write to each other. Those of a mentor and his mentee are apart from the others.
CREATE TABLE Conversation (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  IsMentor INTEGER NOT NULL DEFAULT 0,
  -- From then on nobody can write; '' while it goes on.
  EndedOn TEXT NOT NULL DEFAULT ''
);

-- A conversation as each of the two has it.
CREATE TABLE Correspondent (
  ConversationID INTEGER NOT NULL REFERENCES Conversation (ID) ON DELETE CASCADE,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  OtherID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  -- The last message that he has read, and the last one that he has deleted for himself.
  ReadID INTEGER NOT NULL DEFAULT 0,
  DeletedID INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (MemberID, ConversationID)
) WITHOUT ROWID;
CREATE INDEX CorrespondentsOfConversation ON Correspondent (ConversationID);
CREATE INDEX ConversationsWithMember ON Correspondent (OtherID);

CREATE TABLE Message (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  ConversationID INTEGER NOT NULL REFERENCES Conversation (ID) ON DELETE CASCADE,
  SenderID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  -- The id that the sender's phone gave it, by which a message that is sent again is known.
  DraftID TEXT NOT NULL,
  Content TEXT NOT NULL,
  SentOn TEXT NOT NULL DEFAULT (datetime('now')),
  UNIQUE (SenderID, DraftID)
);
-- Holds the sender for whoever counts what is new.
CREATE INDEX MessagesOfConversation ON Message (ConversationID, ID, SenderID);
