-- People looking for O'Connell or Jean-Luc may leave out the apostrophe or the hyphen.
ALTER TABLE Member ADD COLUMN SoughtName TEXT AS (
  PlainName || iif(PlainName GLOB '*[''’-]*', ' ' || replace(replace(replace(PlainName, '''', ''), '’', ''), '-', ''), '')
) VIRTUAL;

DROP TRIGGER NameAdded;
DROP TRIGGER NameRemoved;
DROP TRIGGER NameChanged;
DROP TABLE MemberName;

CREATE VIRTUAL TABLE MemberName USING fts5 (
  SoughtName, content = 'Member', content_rowid = 'ID', tokenize = 'unicode61 remove_diacritics 2', prefix = '1 2 3'
);
INSERT INTO MemberName (MemberName) VALUES ('rebuild');
CREATE TRIGGER NameAdded AFTER INSERT ON Member BEGIN
  INSERT INTO MemberName (rowid, SoughtName) VALUES (new.ID, new.SoughtName);
END;
CREATE TRIGGER NameRemoved AFTER DELETE ON Member BEGIN
  INSERT INTO MemberName (MemberName, rowid, SoughtName) VALUES ('delete', old.ID, old.SoughtName);
END;
CREATE TRIGGER NameChanged AFTER UPDATE OF FName, LName ON Member BEGIN
  INSERT INTO MemberName (MemberName, rowid, SoughtName) VALUES ('delete', old.ID, old.SoughtName);
  INSERT INTO MemberName (rowid, SoughtName) VALUES (new.ID, new.SoughtName);
END;
