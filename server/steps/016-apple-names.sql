-- Apple sends a person's name only once. It is stored in case the registration is interrupted.
CREATE TABLE AppleName (
  SocialID TEXT PRIMARY KEY,
  FName TEXT NOT NULL,
  LName TEXT NOT NULL,
  ToldOn TEXT NOT NULL DEFAULT (date('now'))
) WITHOUT ROWID;
