ALTER TABLE HelpRequest ADD COLUMN MemberID INTEGER NOT NULL DEFAULT 0;
UPDATE HelpRequest SET MemberID = ifnull((SELECT ID FROM Member WHERE UserName = Email), 0);
