-- Ids must never be reused: a phone may still be sending a comment on a post that was deleted, and the office may be about to delete a
-- reported one. Changing the table's definition takes a moment; copying millions of posts into a new table would take minutes.
PRAGMA writable_schema = ON;
UPDATE sqlite_schema SET sql = replace(sql, 'ID INTEGER PRIMARY KEY,', 'ID INTEGER PRIMARY KEY AUTOINCREMENT,') WHERE type = 'table' AND name = 'Post';
INSERT INTO sqlite_sequence (name, seq) SELECT 'Post', ifnull(max(ID), 0) FROM Post;
PRAGMA writable_schema = RESET;
