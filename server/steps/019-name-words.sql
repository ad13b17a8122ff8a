-- Every word of every name, for searches inside words.
CREATE VIRTUAL TABLE NameWord USING fts5vocab (MemberName, 'instance');
