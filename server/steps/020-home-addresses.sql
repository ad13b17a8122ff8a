-- By default, only a member's own network can see their home address.
ALTER TABLE Privacy ADD COLUMN Address INTEGER NOT NULL DEFAULT 0;
UPDATE Privacy SET Address = 1 WHERE NOT Iswidernetwork;

-- Members who were blocked by an administrator leave that administrator's groups.
UPDATE Standing SET State = 'none' WHERE State <> 'blocked' AND EXISTS (
  SELECT 1 FROM MemberGroup JOIN Relation ON Relation.MemberID = FounderID AND OtherID = Standing.MemberID
  WHERE MemberGroup.ID = GroupID AND BlockedOn <> ''
);
