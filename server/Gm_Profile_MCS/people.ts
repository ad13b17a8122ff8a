import { GET_MyBlockedList, GET_MyReportedList, Get_PeopleList, POST_UnblockUser } from '../../app/Gm_Profile_MCS/serverActions';
import { answer, answerEverybody } from '../answer';
import { all, sql } from '../database';
import { idsOf, isSeenBy, peopleKnownTo, peopleSeenBy } from '../people';
import { unblock } from '../relations';
import { outcomeOf, success } from '../replies';

/** The people finder's: the newest members. */
answerEverybody(Get_PeopleList, (_, { memberId }) => {
  const newest = idsOf(sql`SELECT ID FROM Member WHERE ID <> ${memberId} AND ${isSeenBy(memberId)} ORDER BY ID DESC LIMIT 20`);
  return { Response: success({ PeopleList: peopleSeenBy(memberId, newest) }) };
});

answer(GET_MyBlockedList, (_, caller) => {
  return listedFor(
    caller.memberId,
    all`SELECT OtherID AS ID, BlockedOn AS CreatedOn FROM Relation WHERE MemberID = ${caller.memberId} AND BlockedOn <> '' ORDER BY BlockedOn DESC`,
  );
});

answer(GET_MyReportedList, (_, caller) => {
  return listedFor(
    caller.memberId,
    all`
      SELECT ReportedID AS ID, max(CreatedOn) AS CreatedOn FROM MemberReport WHERE ReportedBy = ${caller.memberId} GROUP BY ReportedID ORDER BY CreatedOn DESC`,
  );
});

answer(POST_UnblockUser, ({ BlockedUserID }, caller) => ({ Response: outcomeOf(() => unblock(caller.memberId, Number(BlockedUserID))) }));

function listedFor(memberId: number, listed: { ID: number; CreatedOn: string }[]) {
  const since = new Map(listed.map(({ ID, CreatedOn }) => [ID, CreatedOn]));
  const people = peopleKnownTo(memberId, [...since.keys()]);
  return { Response: success({ ReportedUserList: people.map((person) => ({ ...person, CreatedOn: since.get(person.UserID) })) }) };
}
