-- SQLite's indexes ignore accents on Latin letters, but not on Greek and Cyrillic ones, which people often leave out. Without them here,
-- "παισιος" finds Παΐσιος.
ALTER TABLE Member ADD COLUMN BareName TEXT AS (
  replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(replace(
    FName || ' ' || LName,
    'ά', 'α'), 'Ά', 'α'), 'έ', 'ε'), 'Έ', 'ε'), 'ή', 'η'),
    'Ή', 'η'), 'ό', 'ο'), 'Ό', 'ο'), 'ώ', 'ω'), 'Ώ', 'ω'),
    'ί', 'ι'), 'Ί', 'ι'), 'ϊ', 'ι'), 'Ϊ', 'ι'), 'ΐ', 'ι'),
    'ύ', 'υ'), 'Ύ', 'υ'), 'ϋ', 'υ'), 'Ϋ', 'υ'), 'ΰ', 'υ'),
    'ё', 'е'), 'Ё', 'е')
) VIRTUAL;

-- The columns for searches now use the new one. A column's definition can only be changed in place.
PRAGMA writable_schema = ON;
UPDATE sqlite_schema SET sql = replace(sql, 'FName || '' '' || LName,
    ''ø''', 'BareName,
    ''ø''') WHERE type = 'table' AND name = 'Member';
PRAGMA writable_schema = RESET;
INSERT INTO MemberName (MemberName) VALUES ('rebuild');
INSERT INTO NamePart (NamePart) VALUES ('delete-all');
INSERT INTO NamePart (rowid, Name) SELECT ID, SoughtName || '  ' FROM Member;
