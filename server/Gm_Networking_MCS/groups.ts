import * as actions from '../../app/Gm_Networking_MCS/serverActions';
import { occursIn } from '../../app/runtime/texts/search';
import { answer } from '../calls/answer';
import type { Caller } from '../calls/caller';
import { completed } from '../calls/completed';
import { demand, outcomeOf, success } from '../calls/replies';
import { pageFor, searchedPage } from '../calls/steadyPages';
import {
  deleteGroup,
  demandAdministrator,
  emptyGroup,
  groupsOf,
  groupsSeenBy,
  invite,
  makeAdministrator,
  membershipOf,
  membersOf,
  mustAdminister,
  removeMembers,
} from '../community/groups';
import { findMembers } from '../community/memberSearch';
import { idsOf, isSeenBy, peopleSeenBy } from '../community/people';
import { all, many, one, run, type Sql, sql } from '../database';
import { storePhotograph } from '../files/pictures';

/** The member's own groups first, then the others; newest first in both parts. */
answer(actions.GetAllGroups, ({ pageno, searchstring }, caller) => {
  const id = caller.memberId;
  const start = { IsOther: 0, ID: Number.MAX_SAFE_INTEGER };
  const read = (after: typeof start, count: number) => many<typeof start & { Name: string }>`
    SELECT IsOther, MemberGroup.ID, Name FROM (
      SELECT * FROM (SELECT 0 AS IsOther, ID FROM (${groupsOf(id)}) WHERE ID < ${after.IsOther ? 0 : after.ID} LIMIT ${count})
      UNION ALL
      SELECT * FROM (
        SELECT 1 AS IsOther, ID FROM MemberGroup
        WHERE ID < ${after.IsOther ? after.ID : start.ID} AND ID NOT IN (SELECT GroupID FROM Standing WHERE MemberID = ${id} AND (Belongs OR State = 'blocked'))
        ORDER BY ID DESC LIMIT ${count})
      LIMIT ${count}) AS Listed CROSS JOIN MemberGroup ON MemberGroup.ID = Listed.ID`;
  const asked = { list: `all groups ${searchstring}`, page: pageno, size: actions.pageSizes.groups, start };
  const page = searchedPage(caller, asked, read, searchstring ? ({ Name }) => occursIn(searchstring, Name) : undefined);
  const ids = page.map(({ ID }) => ID);
  return { Response: success({ AllGroupList: groupsSeenBy(id, ids) }) };
});

answer(actions.GetGroupByID, ({ groupid }, caller) => ({ Response: success({ AllGroupList: groupsSeenBy(caller.memberId, [Number(groupid)]) }) }));

answer(actions.GetMyGroupByUsers, (_, caller) => ({ Response: success({ GroupList: groupsSeenBy(caller.memberId, idsOf(groupsOf(caller.memberId))) }) }));

/** A limit per member, because everybody sees the list of all groups. */
const maxGroups = 50;

answer(actions.CreateGroup, ({ Request }, caller) => {
  const Response = outcomeOf(() => {
    demand(Request.Name.trim(), 'Please give the group a name.');
    const { Count } = one<{ Count: number }>`SELECT count(*) AS Count FROM MemberGroup WHERE FounderID = ${caller.memberId}`!;
    demand(Count < maxGroups, `You already run ${maxGroups} groups. Please delete one of them first.`);
    const { ID } = one<{ ID: number }>`
      INSERT INTO MemberGroup (Name, About, PictureID, IsOpen, FounderID)
      VALUES (${Request.Name}, ${Request.Aboutgroup}, ${Request.Imgbase64 ? storePhotograph(Request.Imgbase64) : 0}, ${Request.IsOpen}, ${caller.memberId}) RETURNING ID`!;
    makeAdministrator(caller.memberId, ID);
    invite(caller.memberId, ID, Request.GroupMembers);
  });
  return { Response };
});

answer(actions.UpdateGroupDetails, ({ Request }, caller) => {
  const id = Request.Groupid;
  const Response = outcomeOf(() => {
    demandAdministrator(caller.memberId, id);
    const stored = one<{ PictureID: number }>`SELECT Name, About AS Aboutgroup, IsOpen, PictureID FROM MemberGroup WHERE ID = ${id}`!;
    const { Name, Aboutgroup, IsOpen, Imgbase64 } = completed(stored, Request);
    demand(Name.trim(), 'Please give the group a name.');
    run`UPDATE MemberGroup SET Name = ${Name}, About = ${Aboutgroup}, IsOpen = ${IsOpen}, UpdatedOn = datetime('now') WHERE ID = ${id}`;
    if (Imgbase64) {
      run`UPDATE MemberGroup SET PictureID = ${storePhotograph(Imgbase64)} WHERE ID = ${id}`;
      run`DELETE FROM Picture WHERE ID = ${stored.PictureID}`;
    }
    removeMembers(id, Request.RemoveMemberList);
    invite(caller.memberId, id, Request.GroupMembers);
  });
  return { Response };
});

answer(actions.DeleteCreateGroup, async ({ Request: { GroupID } }, caller) => {
  await emptyGroup(GroupID, caller.memberId);
  const Response = outcomeOf(() => {
    demandAdministrator(caller.memberId, GroupID);
    deleteGroup(GroupID);
  });
  return { Response };
});

/**
 * Administrator first, then the caller and their connections, then everybody else; in each part, the latest to join come first.
 * Members of the group also see who has been invited.
 */
answer(actions.GetGroupMembersList, ({ groupid, pageno, searchstring }, caller) => {
  const [id, groupId] = [caller.memberId, Number(groupid)];
  const isClose = sql`
    Standing.MemberID IN (SELECT OtherID FROM Relation WHERE Relation.MemberID = ${id} AND Relation.State = 'connected' UNION SELECT ${id})`;
  const isInvited = sql`Standing.State = 'invited' AND ${['administrator', 'member'].includes(membershipOf(id, groupId))}`;
  const parts = [
    sql`Standing.State = 'administrator'`,
    sql`Standing.State = 'member' AND ${isClose}`,
    sql`Standing.State = 'member' AND NOT ${isClose}`,
    isInvited,
  ];
  const isFound = sql`(Standing.State IN ('administrator', 'member') OR ${isInvited})`;
  const people = searchstring
    ? findMembers(id, searchstring, membersOf(sql`SELECT ${groupId}`, isFound), actions.pageSizes.groupMembers, pageno)
    : peopleSeenBy(id, pageOfMembers(caller, groupId, parts, pageno));
  const invited = idsOf(sql`SELECT MemberID AS ID FROM Standing WHERE GroupID = ${groupId} AND State = 'invited'`);
  return { Response: success({ GroupMembersList: people.map((person) => ({ ...person, IsInvited: invited.includes(person.ID) })) }) };
});

/** Ids of a page of members. The list consists of the given parts, one after the other. */
function pageOfMembers(caller: Caller, groupId: number, parts: Sql[], page: string): number[] {
  const start = { Part: 0, ChangedOn: '9999', MemberID: Number.MAX_SAFE_INTEGER };
  const rows = pageFor(caller, { list: `members of group ${groupId}`, page, size: actions.pageSizes.groupMembers, start }, (after, skipped) => {
    const rest = parts.slice(after.Part).map((isInPart, place) => {
      const { ChangedOn, MemberID } = place ? start : after;
      return sql`
        SELECT * FROM (
          SELECT ${after.Part + place} AS Part, ChangedOn, MemberID FROM Standing JOIN Member ON Member.ID = MemberID
          WHERE GroupID = ${groupId} AND ${isInPart} AND (ChangedOn, MemberID) < (${ChangedOn}, ${MemberID}) AND ${isSeenBy(caller.memberId)}
          ORDER BY ChangedOn DESC, MemberID DESC LIMIT ${actions.pageSizes.groupMembers + skipped})`;
    });
    return all<typeof start>`${rest.reduce((before, part) => sql`${before} UNION ALL ${part}`)} LIMIT ${actions.pageSizes.groupMembers} OFFSET ${skipped}`;
  });
  return rows.map(({ MemberID }) => MemberID);
}

/** The administrator's connections who can't be invited: they are in the group, already invited, or have blocked it. */
answer(actions.GetGroupsBlockedUsers, ({ groupid }, caller) => {
  const groupId = Number(groupid);
  mustAdminister(caller, groupId);
  const barred = all<{ BLOCKEDUSERIDS: number }>`
    SELECT Standing.MemberID AS BLOCKEDUSERIDS FROM Relation CROSS JOIN Standing ON Standing.MemberID = OtherID
    WHERE Relation.MemberID = ${caller.memberId} AND GroupID = ${groupId} AND Standing.State IN ('member', 'invited', 'blocked') AND Relation.State = 'connected'`;
  return { Response: success({ GroupBlockedUserList: barred }) };
});
