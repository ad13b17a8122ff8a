-- The newsletter isn't offered again to members who have cancelled it.
ALTER TABLE Member ADD COLUMN HasEndedNewsletter INTEGER NOT NULL DEFAULT 0;
