-- The member whom a provider's account belongs to. SocialID is the provider's permanent id for it.
CREATE TABLE SocialAccount (
  Provider TEXT NOT NULL,
  SocialID TEXT NOT NULL,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  PRIMARY KEY (Provider, SocialID)
) WITHOUT ROWID;
CREATE INDEX SocialAccountsOfMember ON SocialAccount (MemberID);
