import * as actions from '../../app/Gm_Networking_MCS/serverActions';
import { occursIn } from '../../app/runtime/texts/search';
import { answer } from '../calls/answer';
import type { Caller } from '../calls/caller';
import { completed } from '../calls/completed';
import { demand, outcomeOf, success } from '../calls/replies';
import { fitting, pageFor } from '../calls/steadyPages';
import {
  deleteGroup,
  demandAdministrator,
  emptyGroup,
  groupsOf,
  groupsSeenBy,
  invite,
  makeAdministrator,
  membershipOf,
  mustAdminister,
  removeMembers,
} from '../community/groups';
import { findMembers } from '../community/memberSearch';
import { idsOf, isSeenBy, peopleSeenBy } from '../community/people';
import { all, many, one, run, type Sql, sql } from '../database';
import { storePhotograph } from '../files/pictures';

/** The number of groups that a search reads at a time. */
const groupsAtOnce = 2000;

/** The member's own groups first, then the others; newest first in both parts. */
answer(actions.GetAllGroups, ({ pageno, searchstring }, caller) => {
  const id = caller.memberId;
  const size = actions.pageSizes.groups;
  const start = { IsOther: 0, ID: Number.MAX_SAFE_INTEGER };
  const read = (after: typeof start, count: number, skipped = 0) => many<typeof start & { Name: string }>`
    SELECT * FROM (
      SELECT 0 AS IsOther, MemberGroup.ID, Name FROM (${groupsOf(id)}) AS Own CROSS JOIN MemberGroup ON MemberGroup.ID = Own.ID
      WHERE Own.ID < ${after.IsOther ? 0 : after.ID} ORDER BY Own.ID DESC LIMIT ${count + skipped})
    UNION ALL
    SELECT * FROM (
      SELECT 1 AS IsOther, ID, Name FROM MemberGroup
      WHERE ID < ${after.IsOther ? after.ID : start.ID} AND ID NOT IN (SELECT GroupID FROM Standing WHERE MemberID = ${id} AND (Belongs OR State = 'blocked'))
      ORDER BY ID DESC LIMIT ${count + skipped})
    LIMIT ${count} OFFSET ${skipped}`;
  const isFound = ({ Name }: { Name: string }) => occursIn(searchstring, Name);
  const page = pageFor(caller, { list: `all groups ${searchstring}`, page: pageno, size, start }, (after, skipped) =>
    searchstring
      ? fitting<typeof start, typeof start & { Name: string }>(after, skipped + size, (place) => read(place, groupsAtOnce), isFound).slice(skipped)
      : read(after, size, skipped),
  );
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
  if (membershipOf(caller.memberId, GroupID) === 'administrator') await emptyGroup(GroupID);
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
  const close = sql`SELECT OtherID AS CloseID FROM Relation WHERE Relation.MemberID = ${id} AND Relation.State = 'connected' UNION SELECT ${id}`;
  const isInvited = sql`Standing.State = 'invited' AND ${['administrator', 'member'].includes(membershipOf(id, groupId))}`;
  const parts: Part[] = [
    { isIn: sql`Standing.State = 'administrator'` },
    // Starts from the caller's connections, because a large group has far more members.
    { from: sql`(${close}) CROSS JOIN Standing ON Standing.MemberID = CloseID`, isIn: sql`Standing.State = 'member'` },
    { isIn: sql`Standing.State = 'member' AND Standing.MemberID NOT IN (${close})` },
    { isIn: isInvited },
  ];
  const isFound = sql`(Belongs OR ${isInvited})`;
  const people = searchstring
    ? findMembers(
        id,
        searchstring,
        isLarge(groupId)
          ? { fits: sql`EXISTS (SELECT 1 FROM Standing WHERE GroupID = ${groupId} AND MemberID = Member.ID AND ${isFound})` }
          : { among: sql`ID IN (SELECT MemberID FROM Standing WHERE GroupID = ${groupId} AND ${isFound})`, isAmongFew: true },
        actions.pageSizes.groupMembers,
        pageno,
      )
    : peopleSeenBy(id, pageOfMembers(caller, groupId, parts, pageno));
  const invited = idsOf(sql`SELECT MemberID AS ID FROM Standing WHERE GroupID = ${groupId} AND State = 'invited'`);
  return { Response: success({ GroupMembersList: people.map((person) => ({ ...person, IsInvited: invited.includes(person.ID) })) }) };
});

const isLarge = (groupId: number) => !!one`SELECT 1 FROM MemberGroup WHERE ID = ${groupId} AND MemberCount > 3000`;

interface Part {
  from?: Sql;
  /** A condition on rows of `Standing`. */
  isIn: Sql;
}

/** Ids of a page of members. The list consists of the given parts, one after the other. */
function pageOfMembers(caller: Caller, groupId: number, parts: Part[], page: string): number[] {
  const start = { Part: 0, ChangedOn: '9999', MemberID: Number.MAX_SAFE_INTEGER };
  const rows = pageFor(caller, { list: `members of group ${groupId}`, page, size: actions.pageSizes.groupMembers, start }, (after, skipped) => {
    const rest = parts.slice(after.Part).map(({ from = sql`Standing`, isIn }, place) => {
      const { ChangedOn, MemberID } = place ? start : after;
      return sql`
        SELECT * FROM (
          SELECT ${after.Part + place} AS Part, ChangedOn, MemberID FROM ${from} CROSS JOIN Member ON Member.ID = MemberID
          WHERE GroupID = ${groupId} AND ${isIn} AND (ChangedOn, MemberID) < (${ChangedOn}, ${MemberID}) AND ${isSeenBy(caller.memberId)}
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
