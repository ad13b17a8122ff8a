-- Of the badge that shows the initials; empty where the badge is a picture of the school's own.
ALTER TABLE School ADD COLUMN Colour TEXT NOT NULL DEFAULT '';
