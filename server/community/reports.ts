import { limit } from '../calls/limits';
import { demand } from '../calls/replies';
import { one, run, sql } from '../database';
import { demandGroup } from './groups';

/** Adds a second report about the same thing to the first one, with the newest text at the top. */
const addToReport = sql`
  ON CONFLICT DO UPDATE SET Reason = excluded.Reason, CreatedOn = excluded.CreatedOn,
    Description = iif(instr(Description, excluded.Description), Description, substr(trim(excluded.Description || char(10) || Description, char(10)), 1, 5000))`;

export function reportMember(reporterId: number, reportedId: number, ReasonID: number, ReasonDescp: string): void {
  // Nobody escapes a report by blocking the member who is about to send it.
  demand(reporterId !== reportedId && one`SELECT 1 FROM Member WHERE ID = ${reportedId}`, 'This member is no longer available.');
  const reason = demandReason(reporterId, ReasonID);
  run`
    INSERT INTO MemberReport (ReportedBy, ReportedID, Reason, Description) VALUES (${reporterId}, ${reportedId}, ${reason}, ${ReasonDescp.trim()})
    ${addToReport}`;
}

export function reportGroup(reporterId: number, groupId: number, ReasonID: number, ReasonDescp: string): void {
  demandGroup(groupId);
  const reason = demandReason(reporterId, ReasonID);
  run`
    INSERT INTO GroupReport (ReportedBy, GroupID, Reason, Description) VALUES (${reporterId}, ${groupId}, ${reason}, ${ReasonDescp.trim()})
    ${addToReport}`;
}

/** Also works if the author and the reporter have blocked each other, because the report may arrive after the block. */
export function reportPost(reporterId: number, postId: number, ReasonID: number, ReasonDesc: string): void {
  const post = one<{ MemberID: number }>`SELECT MemberID FROM Post WHERE ID = ${postId}`;
  demand(post, 'This post is no longer available.');
  demand(post.MemberID !== reporterId, "That's your own post.");
  const reason = demandReason(reporterId, ReasonID);
  run`
    INSERT INTO PostReport (ReportedBy, PostID, Reason, Description) VALUES (${reporterId}, ${postId}, ${reason}, ${ReasonDesc.trim()})
    ${addToReport}`;
}

const reports = limit(20, 60);

/** Returns the text of the reason. Reports contain the text, because the list of reasons may change. */
function demandReason(reporterId: number, ReasonID: number): string {
  reports.count(String(reporterId));
  const reason = one<{ Name: string }>`SELECT Name FROM Choice WHERE List = 'ReportReason' AND ID = ${ReasonID} AND IsActive`;
  demand(reason, 'Please choose a reason.');
  return reason.Name;
}
