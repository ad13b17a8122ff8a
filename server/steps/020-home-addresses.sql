-- Where a member lives is for the own network alone, until he says otherwise.
ALTER TABLE Privacy ADD COLUMN Address INTEGER NOT NULL DEFAULT 0;
UPDATE Privacy SET Address = 1 WHERE NOT Iswidernetwork;

-- Whoever was blocked by an administrator is out of his groups.
UPDATE Standing SET State = 'none' WHERE State <> 'blocked' AND EXISTS (
  SELECT 1 FROM MemberGroup JOIN Relation ON Relation.MemberID = FounderID AND OtherID = Standing.MemberID
  WHERE MemberGroup.ID = GroupID AND BlockedOn <> ''
);
