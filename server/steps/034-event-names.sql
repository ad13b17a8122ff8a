-- There are few events, so searches read all their names. An index of words finds neither signs such as & nor text across words.
DROP TRIGGER EventNamed;
DROP TRIGGER EventNameRemoved;
DROP TRIGGER EventRenamed;
DROP TABLE EventWord;
DROP TABLE EventName;
ALTER TABLE Event DROP COLUMN SoughtName;
ALTER TABLE Event DROP COLUMN PlainName;
