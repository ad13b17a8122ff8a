-- A phone gets notifications for the session in which they were allowed, and no longer than that lasts.
ALTER TABLE Device ADD COLUMN Session TEXT REFERENCES Session (Hash) ON DELETE SET NULL;
CREATE INDEX DevicesOfSession ON Device (Session);
-- The session says whose phone it is.
DROP INDEX DevicesOfMember;
ALTER TABLE Device DROP COLUMN MemberID;
