-- Whose an account at a provider is. SocialID is the provider's own name for it, which never passes on to somebody else.
CREATE TABLE SocialAccount (
  Provider TEXT NOT NULL,
  SocialID TEXT NOT NULL,
  MemberID INTEGER NOT NULL REFERENCES Member (ID) ON DELETE CASCADE,
  PRIMARY KEY (Provider, SocialID)
) WITHOUT ROWID;
CREATE INDEX SocialAccountsOfMember ON SocialAccount (MemberID);
