-- Letters such as ø and ł stay as they are when accents are removed. They are replaced here, so that "soren" finds Søren.
ALTER TABLE Member ADD COLUMN PlainName TEXT AS (
  replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(
    FName || ' ' || LName,
    'ø', 'o'), 'Ø', 'o'), 'ł', 'l'), 'Ł', 'l'),
    'ı', 'i'), 'ß', 'ss'), 'ẞ', 'ss'), 'æ', 'ae'),
    'Æ', 'ae'), 'œ', 'oe'), 'Œ', 'oe'), 'đ', 'd'),
    'Đ', 'd'), 'ð', 'd'), 'Ð', 'd'), 'þ', 'th'),
    'Þ', 'th'), 'ħ', 'h'), 'Ħ', 'h')
) VIRTUAL;

DROP TRIGGER NameAdded;
DROP TRIGGER NameRemoved;
DROP TRIGGER NameChanged;
DROP TABLE MemberName;

CREATE VIRTUAL TABLE MemberName USING fts5 (
  PlainName, content = 'Member', content_rowid = 'ID', tokenize = 'unicode61 remove_diacritics 2', prefix = '1 2 3'
);
INSERT INTO MemberName (MemberName) VALUES ('rebuild');
CREATE TRIGGER NameAdded AFTER INSERT ON Member BEGIN
  INSERT INTO MemberName (rowid, PlainName) VALUES (new.ID, new.PlainName);
END;
CREATE TRIGGER NameRemoved AFTER DELETE ON Member BEGIN
  INSERT INTO MemberName (MemberName, rowid, PlainName) VALUES ('delete', old.ID, old.PlainName);
END;
CREATE TRIGGER NameChanged AFTER UPDATE OF FName, LName ON Member BEGIN
  INSERT INTO MemberName (MemberName, rowid, PlainName) VALUES ('delete', old.ID, old.PlainName);
  INSERT INTO MemberName (rowid, PlainName) VALUES (new.ID, new.PlainName);
END;
