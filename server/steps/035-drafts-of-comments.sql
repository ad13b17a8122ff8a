-- The id that a phone gives a comment before sending it, so that it recognises the comment in the list. Older comments have none.
ALTER TABLE PostComment ADD COLUMN DraftID TEXT NOT NULL DEFAULT '';
