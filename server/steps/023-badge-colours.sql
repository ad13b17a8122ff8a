-- The colour of a badge with initials; empty if the school has its own picture.
ALTER TABLE School ADD COLUMN Colour TEXT NOT NULL DEFAULT '';
