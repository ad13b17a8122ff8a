-- Ids must never be reused: a phone may still be sending a comment on a post that was deleted, or deleting an award that is already gone,
-- and the office may be about to delete a reported post. Changing a table's definition takes a moment; copying millions of posts into a new
-- table would take minutes.
PRAGMA writable_schema = ON;
UPDATE sqlite_schema SET sql = replace(sql, 'ID INTEGER PRIMARY KEY,', 'ID INTEGER PRIMARY KEY AUTOINCREMENT,') WHERE type = 'table' AND name IN ('Post', 'Achievement');
INSERT INTO sqlite_sequence (name, seq) SELECT 'Post', ifnull(max(ID), 0) FROM Post UNION ALL SELECT 'Achievement', ifnull(max(ID), 0) FROM Achievement;
PRAGMA writable_schema = RESET;
