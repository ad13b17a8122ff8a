CREATE TABLE MemberGroup (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  Name TEXT NOT NULL,
  About TEXT NOT NULL DEFAULT '',
  PictureID INTEGER NOT NULL DEFAULT 0,
  -- Anybody can ask to join an open group. Closed groups are by invitation only.
  IsOpen INTEGER NOT NULL DEFAULT 0,
  -- The current administrator, who may not be the founder.
  FounderID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  -- The number of members, so that lists don't have to count them.
  MemberCount INTEGER NOT NULL DEFAULT 0,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
CREATE INDEX GroupsOfFounder ON MemberGroup (FounderID);

-- A member's place in a group: 'administrator', 'member', 'invited', 'asked' (to join), 'blocked' (has blocked the
-- group) or 'none'.
CREATE TABLE Standing (
  GroupID INTEGER NOT NULL REFERENCES MemberGroup (ID) ON DELETE CASCADE,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  State TEXT NOT NULL,
  Belongs INTEGER AS (State IN ('administrator', 'member')),
  ChangedOn TEXT NOT NULL DEFAULT (datetime('now')),
  PRIMARY KEY (GroupID, MemberID)
) WITHOUT ROWID;
CREATE INDEX StandingsOfMember ON Standing (MemberID, State);
CREATE INDEX StandingsInGroup ON Standing (GroupID, State, ChangedOn);

CREATE TRIGGER MemberJoined AFTER INSERT ON Standing WHEN new.Belongs BEGIN
  UPDATE MemberGroup SET MemberCount = MemberCount + 1 WHERE ID = new.GroupID;
END;
CREATE TRIGGER MemberJoinedOrLeft AFTER UPDATE ON Standing WHEN new.Belongs <> old.Belongs BEGIN
  UPDATE MemberGroup SET MemberCount = MemberCount + new.Belongs - old.Belongs WHERE ID = new.GroupID;
END;

CREATE INDEX ShutOutMembers ON Member (ID) WHERE IsBlocked;

CREATE TABLE GroupReport (
  ID INTEGER PRIMARY KEY,
  ReportedBy INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  GroupID INTEGER NOT NULL REFERENCES MemberGroup (ID) ON DELETE CASCADE,
  Reason TEXT NOT NULL,
  Description TEXT NOT NULL DEFAULT '',
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
