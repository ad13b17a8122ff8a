-- Stored answers to writes, for phones that repeat a request because its answer was lost.
CREATE TABLE KeptAnswer (
  -- Hash of the draft's id. The content is encrypted with the id itself.
  Draft TEXT PRIMARY KEY,
  Content BLOB NOT NULL,
  KeptOn TEXT NOT NULL DEFAULT (datetime('now'))
) WITHOUT ROWID;
CREATE INDEX KeptAnswersByAge ON KeptAnswer (KeptOn);
