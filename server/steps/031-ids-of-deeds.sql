-- All of a member's actions have an id now, not only what they write.
ALTER TABLE KeptAnswer RENAME COLUMN Draft TO Deed;
