-- Members who have cancelled the newsletter aren't asked again.
ALTER TABLE Member ADD COLUMN HasEndedNewsletter INTEGER NOT NULL DEFAULT 0;
