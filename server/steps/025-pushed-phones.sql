-- A phone gets notifications until the end of the session in which they were allowed. Session is the session's hash, or '' for a guest.
ALTER TABLE Device ADD COLUMN Session TEXT NOT NULL DEFAULT '';
CREATE INDEX DevicesOfSession ON Device (Session);
