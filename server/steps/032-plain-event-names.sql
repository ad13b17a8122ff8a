-- As with members' names, searches work without apostrophes, hyphens and letters such as ø.
ALTER TABLE Event ADD COLUMN PlainName TEXT AS (
  replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(
    Name,
    'ø', 'o'), 'Ø', 'o'), 'ł', 'l'), 'Ł', 'l'),
    'ı', 'i'), 'ß', 'ss'), 'ẞ', 'ss'), 'æ', 'ae'),
    'Æ', 'ae'), 'œ', 'oe'), 'Œ', 'oe'), 'đ', 'd'),
    'Đ', 'd'), 'ð', 'd'), 'Ð', 'd'), 'þ', 'th'),
    'Þ', 'th'), 'ħ', 'h'), 'Ħ', 'h')
) VIRTUAL;
ALTER TABLE Event ADD COLUMN SoughtName TEXT AS (
  PlainName || iif(PlainName GLOB '*[''’-]*', ' ' || replace(replace(replace(PlainName, '''', ''), '’', ''), '-', ''), '')
) VIRTUAL;

DROP TRIGGER EventNamed;
DROP TRIGGER EventNameRemoved;
DROP TRIGGER EventRenamed;
DROP TABLE EventWord;
DROP TABLE EventName;

CREATE VIRTUAL TABLE EventName USING fts5 (
  SoughtName, content = 'Event', content_rowid = 'ID', tokenize = 'unicode61 remove_diacritics 2', prefix = '1 2 3'
);
INSERT INTO EventName (EventName) VALUES ('rebuild');
CREATE TRIGGER EventNamed AFTER INSERT ON Event BEGIN
  INSERT INTO EventName (rowid, SoughtName) VALUES (new.ID, new.SoughtName);
END;
CREATE TRIGGER EventNameRemoved AFTER DELETE ON Event BEGIN
  INSERT INTO EventName (EventName, rowid, SoughtName) VALUES ('delete', old.ID, old.SoughtName);
END;
CREATE TRIGGER EventRenamed AFTER UPDATE OF Name ON Event BEGIN
  INSERT INTO EventName (EventName, rowid, SoughtName) VALUES ('delete', old.ID, old.SoughtName);
  INSERT INTO EventName (rowid, SoughtName) VALUES (new.ID, new.SoughtName);
END;
CREATE VIRTUAL TABLE EventWord USING fts5vocab (EventName, 'instance');
