-- Apple tells a person's name once. It fills in a registration that was given up the first time.
CREATE TABLE AppleName (
  SocialID TEXT PRIMARY KEY,
  FName TEXT NOT NULL,
  LName TEXT NOT NULL,
  ToldOn TEXT NOT NULL DEFAULT (date('now'))
) WITHOUT ROWID;
