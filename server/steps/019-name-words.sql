-- Each word of a name with its member, for searches that look inside of the words.
CREATE VIRTUAL TABLE NameWord USING fts5vocab (MemberName, 'instance');
