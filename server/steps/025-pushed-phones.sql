-- A phone gets notifications as long as the session lasts in which they were allowed. Session is the hash of that session, '' for a guest's.
ALTER TABLE Device ADD COLUMN Session TEXT NOT NULL DEFAULT '';
CREATE INDEX DevicesOfSession ON Device (Session);
