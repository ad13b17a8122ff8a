-- Whoever has ended the newsletter is not asked again.
ALTER TABLE Member ADD COLUMN HasEndedNewsletter INTEGER NOT NULL DEFAULT 0;
