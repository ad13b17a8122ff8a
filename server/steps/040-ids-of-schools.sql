-- Ids must never be reused: somebody may have chosen a deleted school in a form that is still open.
PRAGMA writable_schema = ON;
UPDATE sqlite_schema SET sql = replace(sql, 'ID INTEGER PRIMARY KEY,', 'ID INTEGER PRIMARY KEY AUTOINCREMENT,') WHERE type = 'table' AND name = 'School';
INSERT INTO sqlite_sequence (name, seq) SELECT 'School', ifnull(max(ID), 0) FROM School;
PRAGMA writable_schema = RESET;
