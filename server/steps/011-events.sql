-- Times are in UTC. Members see them in the event's TimeZone.
CREATE TABLE Event (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  Name TEXT NOT NULL,
  About TEXT NOT NULL DEFAULT '',
  PictureID INTEGER NOT NULL DEFAULT 0,
  TimeZone TEXT NOT NULL,
  StartsOn TEXT NOT NULL,
  -- Empty if there is no fixed end. The event is then over at the end of its day.
  EndsOn TEXT NOT NULL DEFAULT '',
  OverOn TEXT NOT NULL,
  -- Empty if registration is open until the event starts.
  RegisterUntil TEXT NOT NULL DEFAULT '',
  ClosesOn TEXT AS (iif(RegisterUntil = '', StartsOn, RegisterUntil)),
  Location TEXT NOT NULL DEFAULT '',
  -- Both are 0 for an event without a place on the map.
  Latitude REAL NOT NULL DEFAULT 0,
  Longitude REAL NOT NULL DEFAULT 0,
  -- The number of places; 0 for no limit.
  Places INTEGER NOT NULL DEFAULT 0,
  Registrations INTEGER NOT NULL DEFAULT 0,
  IsCancelled INTEGER NOT NULL DEFAULT 0,
  CreatedOn TEXT NOT NULL DEFAULT (datetime('now')),
  UpdatedOn TEXT NOT NULL DEFAULT (datetime('now'))
);
CREATE INDEX EventsByStart ON Event (StartsOn, OverOn);

-- A member's bookmark and registration for an event. Name and contact details are those given when registering.
CREATE TABLE Attendance (
  EventID INTEGER NOT NULL REFERENCES Event (ID) ON DELETE CASCADE,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  IsSaved INTEGER NOT NULL DEFAULT 0,
  IsRegistered INTEGER NOT NULL DEFAULT 0,
  RegisteredOn TEXT NOT NULL DEFAULT '',
  Name TEXT NOT NULL DEFAULT '',
  Email TEXT NOT NULL DEFAULT '',
  Mobile TEXT NOT NULL DEFAULT '',
  PRIMARY KEY (EventID, MemberID)
) WITHOUT ROWID;
CREATE INDEX EventsOfMember ON Attendance (MemberID, IsSaved, IsRegistered);

CREATE TRIGGER RegistrationAdded AFTER INSERT ON Attendance WHEN new.IsRegistered BEGIN
  UPDATE Event SET Registrations = Registrations + 1 WHERE ID = new.EventID;
END;
CREATE TRIGGER RegistrationChanged AFTER UPDATE ON Attendance WHEN new.IsRegistered <> old.IsRegistered BEGIN
  UPDATE Event SET Registrations = Registrations + new.IsRegistered - old.IsRegistered WHERE ID = new.EventID;
END;
CREATE TRIGGER RegistrationRemoved AFTER DELETE ON Attendance WHEN old.IsRegistered BEGIN
  UPDATE Event SET Registrations = Registrations - 1 WHERE ID = old.EventID;
END;

CREATE VIRTUAL TABLE EventName USING fts5 (
  Name, content = 'Event', content_rowid = 'ID', tokenize = 'unicode61 remove_diacritics 2', prefix = '1 2 3'
);
CREATE TRIGGER EventNamed AFTER INSERT ON Event BEGIN
  INSERT INTO EventName (rowid, Name) VALUES (new.ID, new.Name);
END;
CREATE TRIGGER EventNameRemoved AFTER DELETE ON Event BEGIN
  INSERT INTO EventName (EventName, rowid, Name) VALUES ('delete', old.ID, old.Name);
END;
CREATE TRIGGER EventRenamed AFTER UPDATE OF Name ON Event BEGIN
  INSERT INTO EventName (EventName, rowid, Name) VALUES ('delete', old.ID, old.Name);
  INSERT INTO EventName (rowid, Name) VALUES (new.ID, new.Name);
END;
