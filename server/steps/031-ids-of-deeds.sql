-- All changes that members make have an id now, not only the texts they write.
ALTER TABLE KeptAnswer RENAME COLUMN Draft TO Deed;
