-- Conversations between two members. Those between mentor and mentee are separate.
CREATE TABLE Conversation (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  IsMentor INTEGER NOT NULL DEFAULT 0,
  -- After this time, nobody can write; '' if the conversation hasn't ended.
  EndedOn TEXT NOT NULL DEFAULT ''
);

-- A conversation as one of its two members sees it, so each conversation has two rows.
CREATE TABLE Correspondent (
  ConversationID INTEGER NOT NULL REFERENCES Conversation (ID) ON DELETE CASCADE,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  OtherID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  -- The last message that the member has read, and the last one they have deleted. All earlier ones are deleted too.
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
  -- The id from the sender's phone, to recognise a message that is sent again.
  DraftID TEXT NOT NULL,
  Content TEXT NOT NULL,
  SentOn TEXT NOT NULL DEFAULT (datetime('now')),
  UNIQUE (SenderID, DraftID)
);
-- Includes the sender, so that unread messages can be counted with the index alone.
CREATE INDEX MessagesOfConversation ON Message (ConversationID, ID, SenderID);
