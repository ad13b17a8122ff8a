-- Combines a member's reports about the same member or group into one.
UPDATE MemberReport SET Description = ifnull((
  SELECT substr(group_concat(Description, char(10)), 1, 5000) FROM MemberReport AS Earlier
  WHERE Earlier.ReportedBy = MemberReport.ReportedBy AND Earlier.ReportedID = MemberReport.ReportedID AND Description <> ''), '')
WHERE ID IN (SELECT max(ID) FROM MemberReport GROUP BY ReportedBy, ReportedID HAVING count(*) > 1);
DELETE FROM MemberReport WHERE ID NOT IN (SELECT max(ID) FROM MemberReport GROUP BY ReportedBy, ReportedID);
DROP INDEX ReportsByMember;
CREATE UNIQUE INDEX ReportsByMember ON MemberReport (ReportedBy, ReportedID);

UPDATE GroupReport SET Description = ifnull((
  SELECT substr(group_concat(Description, char(10)), 1, 5000) FROM GroupReport AS Earlier
  WHERE Earlier.ReportedBy = GroupReport.ReportedBy AND Earlier.GroupID = GroupReport.GroupID AND Description <> ''), '')
WHERE ID IN (SELECT max(ID) FROM GroupReport GROUP BY ReportedBy, GroupID HAVING count(*) > 1);
DELETE FROM GroupReport WHERE ID NOT IN (SELECT max(ID) FROM GroupReport GROUP BY ReportedBy, GroupID);
CREATE UNIQUE INDEX GroupReportsByMember ON GroupReport (ReportedBy, GroupID);

-- Members who have blocked an administrator leave that administrator's groups.
UPDATE Standing SET State = 'none' WHERE State = 'member' AND EXISTS (
  SELECT 1 FROM MemberGroup JOIN Relation ON Relation.MemberID = Standing.MemberID AND OtherID = FounderID
  WHERE MemberGroup.ID = GroupID AND BlockedOn <> ''
);
