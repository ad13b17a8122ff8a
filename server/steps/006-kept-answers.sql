-- Answers to writes, for phones that ask again because the answer got lost.
CREATE TABLE KeptAnswer (
  -- Hash of the draft's id, with which alone the content can be read.
  Draft TEXT PRIMARY KEY,
  Content BLOB NOT NULL,
  KeptOn TEXT NOT NULL DEFAULT (datetime('now'))
) WITHOUT ROWID;
CREATE INDEX KeptAnswersByAge ON KeptAnswer (KeptOn);
