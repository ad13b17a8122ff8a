import { GET_MyBlockedList, GET_MyReportedList, Get_PeopleList, maxForGuests, POST_UnblockUser } from '../../app/Gm_Profile_MCS/serverActions';
import { occursIn } from '../../app/runtime/texts/search';
import { answer, answerEverybody } from '../calls/answer';
import { outcomeOf, success } from '../calls/replies';
import { findMembers } from '../community/memberSearch';
import { idsOf, isSeenBy, peopleKnownTo, peopleSeenBy } from '../community/people';
import { unblock } from '../community/relations';
import { all, sql } from '../database';

/** For the people finder: the newest members, or those whose name or school matches. */
answerEverybody(Get_PeopleList, ({ searchstring }, { memberId }) => {
  const named = findMembers(memberId, searchstring, { many: sql`ID <> ${memberId}` }, maxForGuests);
  const isSought = searchstring.trim() ? sql`SchoolID IN (SELECT value FROM json_each(${JSON.stringify(schoolsNamed(searchstring))}))` : sql`true`;
  const newest = idsOf(sql`SELECT ID FROM Member WHERE ${isSought} AND ID <> ${memberId} AND ${isSeenBy(memberId)} ORDER BY ID DESC LIMIT ${maxForGuests}`);
  const others = peopleSeenBy(memberId, newest).filter(({ ID }) => named.every((person) => person.ID !== ID));
  return { Response: success({ PeopleList: [...named, ...others].slice(0, maxForGuests) }) };
});

function schoolsNamed(typed: string): number[] {
  const schools = all<{ ID: number; Name: string; ShortName: string }>`SELECT ID, Name, ShortName FROM School`;
  return schools.filter(({ Name, ShortName }) => occursIn(typed, Name, ShortName)).map(({ ID }) => ID);
}

answer(GET_MyBlockedList, (_, caller) => {
  return listedFor(
    caller.memberId,
    all`SELECT OtherID AS ID, BlockedOn AS CreatedOn FROM Relation WHERE MemberID = ${caller.memberId} AND BlockedOn <> '' ORDER BY BlockedOn DESC`,
  );
});

/** Leaves out people who have blocked the caller, because anybody can be reported by their id, and the list shows names. */
answer(GET_MyReportedList, (_, { memberId }) => {
  const blockers = sql`SELECT OtherID FROM Relation WHERE MemberID = ${memberId} AND WasBlockedOn <> '' AND BlockedOn = ''`;
  return listedFor(
    memberId,
    all`SELECT ReportedID AS ID, CreatedOn FROM MemberReport WHERE ReportedBy = ${memberId} AND ReportedID NOT IN (${blockers}) ORDER BY CreatedOn DESC`,
  );
});

answer(POST_UnblockUser, ({ BlockedUserID }, caller) => ({ Response: outcomeOf(() => unblock(caller.memberId, Number(BlockedUserID))) }));

function listedFor(memberId: number, listed: { ID: number; CreatedOn: string }[]) {
  const since = new Map(listed.map(({ ID, CreatedOn }) => [ID, CreatedOn]));
  const people = peopleKnownTo(memberId, [...since.keys()]);
  return { Response: success({ ReportedUserList: people.map((person) => ({ ...person, CreatedOn: since.get(person.UserID) })) }) };
}
