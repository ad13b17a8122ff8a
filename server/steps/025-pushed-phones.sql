-- A phone gets notifications for the session in which they were allowed, and no longer than that lasts. Session is its hash, '' for a guest's.
ALTER TABLE Device ADD COLUMN Session TEXT NOT NULL DEFAULT '';
CREATE INDEX DevicesOfSession ON Device (Session);
