import { ReportGroup, ReportReasonList, ReportUser } from '../../app/Gm_Networking_MCS/serverActions';
import { answer } from '../calls/answer';
import { outcomeOf, success } from '../calls/replies';
import { reportGroup, reportMember } from '../community/reports';
import { all } from '../database';

answer(ReportReasonList, () => ({
  Response: success({ ReasonMasterList: all<any>`SELECT ID AS ReasonID, Name AS Reason, * FROM Choice WHERE List = 'ReportReason' AND IsActive ORDER BY ID` }),
}));

answer(ReportUser, ({ Request: { Reporteduserid, ReasonID, ReasonDescp } }, caller) => ({
  Response: outcomeOf(() => reportMember(caller.memberId, Reporteduserid, ReasonID, ReasonDescp)),
}));

answer(ReportGroup, ({ Request: { Reportedgroupid, ReasonID, ReasonDescp } }, caller) => ({
  Response: outcomeOf(() => reportGroup(caller.memberId, Reportedgroupid, ReasonID, ReasonDescp)),
}));
