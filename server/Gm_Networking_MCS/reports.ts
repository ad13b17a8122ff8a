import { ReportGroup, ReportReasonList, ReportUser } from '../../app/Gm_Networking_MCS/serverActions';
import { answer } from '../calls/answer';
import { limit } from '../calls/limits';
import { demand, outcomeOf, success } from '../calls/replies';
import { demandGroup } from '../community/groups';
import { demandSight } from '../community/relations';
import { all, one, run, sql } from '../database';

answer(ReportReasonList, () => ({
  Response: success({ ReasonMasterList: all<any>`SELECT ID AS ReasonID, Name AS Reason, * FROM Choice WHERE List = 'ReportReason' AND IsActive ORDER BY ID` }),
}));

answer(ReportUser, ({ Request: { Reporteduserid, ReasonID, ReasonDescp } }, caller) => ({
  Response: outcomeOf(() => reportMember(caller.memberId, Reporteduserid, ReasonID, ReasonDescp)),
}));

/** Whoever reports the same again adds to his first report, in which the latest stands first. */
const addToReport = sql`
  ON CONFLICT DO UPDATE SET Reason = excluded.Reason, CreatedOn = excluded.CreatedOn,
    Description = iif(instr(Description, excluded.Description), Description, substr(trim(excluded.Description || char(10) || Description, char(10)), 1, 5000))`;

export function reportMember(reporterId: number, reportedId: number, ReasonID: number, ReasonDescp: string): void {
  demandSight(reporterId, reportedId);
  const reason = demandReason(reporterId, ReasonID);
  run`
    INSERT INTO MemberReport (ReportedBy, ReportedID, Reason, Description) VALUES (${reporterId}, ${reportedId}, ${reason}, ${ReasonDescp.trim()})
    ${addToReport}`;
}

answer(ReportGroup, ({ Request: { Reportedgroupid, ReasonID, ReasonDescp } }, caller) => {
  const Response = outcomeOf(() => {
    demandGroup(Reportedgroupid);
    const reason = demandReason(caller.memberId, ReasonID);
    run`
      INSERT INTO GroupReport (ReportedBy, GroupID, Reason, Description) VALUES (${caller.memberId}, ${Reportedgroupid}, ${reason}, ${ReasonDescp.trim()})
      ${addToReport}`;
  });
  return { Response };
});

const reports = limit(20, 60);

/** The words of the reason, so that a report still says why when the list has changed. */
export function demandReason(reporterId: number, ReasonID: number): string {
  reports.count(String(reporterId));
  const reason = one<{ Name: string }>`SELECT Name FROM Choice WHERE List = 'ReportReason' AND ID = ${ReasonID} AND IsActive`;
  demand(reason, 'Please choose a reason.');
  return reason.Name;
}
