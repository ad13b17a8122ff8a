import { ReportGroup, ReportReasonList, ReportUser } from '../../app/Gm_Networking_MCS/serverActions';
import { answer } from '../answer';
import { all, one, run } from '../database';
import { demandGroup } from '../groups';
import { demandSight } from '../relations';
import { demand, outcomeOf, success } from '../replies';

answer(ReportReasonList, () => ({
  Response: success({ ReasonMasterList: all<any>`SELECT ID AS ReasonID, Name AS Reason, * FROM Choice WHERE List = 'ReportReason' AND IsActive ORDER BY ID` }),
}));

answer(ReportUser, ({ Request: { Reporteduserid, ReasonID, ReasonDescp } }, caller) => ({
  Response: outcomeOf(() => reportMember(caller.memberId, Reporteduserid, ReasonID, ReasonDescp)),
}));

export function reportMember(reporterId: number, reportedId: number, ReasonID: number, ReasonDescp: string): void {
  demandSight(reporterId, reportedId);
  const reason = demandReason(ReasonID);
  run`INSERT INTO MemberReport (ReportedBy, ReportedID, Reason, Description) VALUES (${reporterId}, ${reportedId}, ${reason}, ${ReasonDescp.trim()})`;
}

answer(ReportGroup, ({ Request: { Reportedgroupid, ReasonID, ReasonDescp } }, caller) => {
  const Response = outcomeOf(() => {
    demandGroup(Reportedgroupid);
    const reason = demandReason(ReasonID);
    run`INSERT INTO GroupReport (ReportedBy, GroupID, Reason, Description) VALUES (${caller.memberId}, ${Reportedgroupid}, ${reason}, ${ReasonDescp.trim()})`;
  });
  return { Response };
});

/** The words of the reason, so that a report still says why when the list has changed. */
export function demandReason(ReasonID: number): string {
  const reason = one<{ Name: string }>`SELECT Name FROM Choice WHERE List = 'ReportReason' AND ID = ${ReasonID} AND IsActive`;
  demand(reason, 'Please choose a reason.');
  return reason.Name;
}
