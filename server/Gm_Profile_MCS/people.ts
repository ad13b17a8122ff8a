import type { ReportedUserListItem } from '../../app/Gm_Profile_IS/privacy';
import { GET_MyBlockedList, GET_MyReportedList, Get_PeopleList, POST_UnblockUser } from '../../app/Gm_Profile_MCS/serverActions';
import type { Given, Value } from '../../app/runtime/record';
import { answer, answerEverybody } from '../answer';
import { all, run } from '../database';
import { cardFor, type MemberDetails } from '../members';
import { success } from '../replies';

/** The people finder's: the newest members, without those between whom and the caller there is a block. */
answerEverybody(Get_PeopleList, (_, { memberId }) => {
  const found = all<MemberDetails>`
    SELECT * FROM MemberDetails
    WHERE NOT IsBlocked AND ID <> ${memberId}
      AND NOT EXISTS (SELECT 1 FROM Block WHERE (BlockedBy = ${memberId} AND BlockedID = MemberDetails.ID) OR (BlockedBy = MemberDetails.ID AND BlockedID = ${memberId}))
    ORDER BY ID DESC LIMIT 20`;
  return { Response: success({ PeopleList: found.map((member) => cardFor(memberId, member)) }) };
});

answer(GET_MyBlockedList, ({ UserID }, caller) => {
  caller.mustBe(UserID);
  const found = all<Listed>`
    SELECT MemberDetails.*, Block.CreatedOn AS ListedOn FROM Block JOIN MemberDetails ON ID = BlockedID
    WHERE BlockedBy = ${caller.memberId} ORDER BY ListedOn DESC`;
  return { Response: success({ ReportedUserList: found.map(listedFor(caller.memberId)) }) };
});

answer(GET_MyReportedList, ({ UserID }, caller) => {
  caller.mustBe(UserID);
  const found = all<Listed>`
    SELECT MemberDetails.*, max(MemberReport.CreatedOn) AS ListedOn FROM MemberReport JOIN MemberDetails ON MemberDetails.ID = ReportedID
    WHERE ReportedBy = ${caller.memberId} GROUP BY ReportedID ORDER BY ListedOn DESC`;
  return { Response: success({ ReportedUserList: found.map(listedFor(caller.memberId)) }) };
});

answer(POST_UnblockUser, ({ BlockedUserID, BlockedBy }, caller) => {
  caller.mustBe(BlockedBy);
  run`DELETE FROM Block WHERE BlockedBy = ${caller.memberId} AND BlockedID = ${Number(BlockedUserID)}`;
  return { Response: success() };
});

type Listed = MemberDetails & { ListedOn: string };

const listedFor =
  (viewerId: number) =>
  (member: Listed): Given<Value<typeof ReportedUserListItem>> => {
    const { UserID, FName, LName, SCHOOLNAME: SchoolName, IMAGEBINARY } = cardFor(viewerId, member);
    return { UserID, FName, LName, SchoolName, IMAGEBINARY, CreatedOn: member.ListedOn };
  };
