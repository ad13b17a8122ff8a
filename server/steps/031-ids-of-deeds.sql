-- Whatever a member decides has an id by now, not only what he writes.
ALTER TABLE KeptAnswer RENAME COLUMN Draft TO Deed;
