-- Ids must never be reused: somebody may have chosen a deleted school in a form that is still open, or be reading deleted news.
PRAGMA writable_schema = ON;
UPDATE sqlite_schema SET sql = replace(sql, 'ID INTEGER PRIMARY KEY,', 'ID INTEGER PRIMARY KEY AUTOINCREMENT,') WHERE type = 'table' AND name IN ('School', 'NewsArticle');
INSERT INTO sqlite_sequence (name, seq) SELECT 'School', ifnull(max(ID), 0) FROM School UNION ALL SELECT 'NewsArticle', ifnull(max(ID), 0) FROM NewsArticle;
PRAGMA writable_schema = RESET;
