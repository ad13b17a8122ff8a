import * as actions from '../../app/Gm_Networking_MCS/serverActions';
import { occursIn } from '../../app/runtime/texts/search';
import { answer } from '../calls/answer';
import type { Caller } from '../calls/caller';
import { completed } from '../calls/completed';
import { demand, outcomeOf, success } from '../calls/replies';
import { pageFor } from '../calls/steadyPages';
import { deleteGroup, demandAdministrator, groupsOf, groupsSeenBy, invite, makeAdministrator, mustAdminister, standingOf } from '../community/groups';
import { findMembers } from '../community/memberSearch';
import { idsOf, isSeenBy, peopleSeenBy } from '../community/people';
import { all, one, run, type Sql, sql } from '../database';
import { storePhotograph } from '../files/pictures';

/** The own groups stand before the others, and in both the newest first. */
answer(actions.GetAllGroups, ({ pageno, searchstring }, caller) => {
  const id = caller.memberId;
  const size = actions.pageSizes.groups;
  const start = { IsOther: 0, ID: Number.MAX_SAFE_INTEGER };
  const isFound = searchstring ? sql`ID IN (SELECT value FROM json_each(${JSON.stringify(groupsNamed(searchstring))}))` : sql`true`;
  const page = pageFor(
    caller,
    { list: `all groups ${searchstring}`, page: pageno, size, start },
    (after, skipped) =>
      all<typeof after>`
      SELECT * FROM (SELECT 0 AS IsOther, ID FROM (${groupsOf(id)}) WHERE ID < ${after.IsOther ? 0 : after.ID} AND ${isFound} LIMIT ${size + skipped})
      UNION ALL
      SELECT * FROM (
        SELECT 1 AS IsOther, ID FROM MemberGroup
        WHERE ID < ${after.IsOther ? after.ID : start.ID} AND ID NOT IN (SELECT GroupID FROM Standing WHERE MemberID = ${id} AND (Belongs OR State = 'blocked')) AND ${isFound}
        ORDER BY ID DESC LIMIT ${size + skipped})
      LIMIT ${size} OFFSET ${skipped}`,
  );
  const ids = page.map(({ ID }) => ID);
  return { Response: success({ AllGroupList: groupsSeenBy(id, ids) }) };
});

function groupsNamed(typed: string): number[] {
  const groups = all<{ ID: number; Name: string }>`SELECT ID, Name FROM MemberGroup`;
  return groups.filter(({ Name }) => occursIn(typed, Name)).map(({ ID }) => ID);
}

answer(actions.GetGroupByID, ({ groupid }, caller) => ({ Response: success({ AllGroupList: groupsSeenBy(caller.memberId, [Number(groupid)]) }) }));

answer(actions.GetMyGroupByUsers, (_, caller) => ({ Response: success({ GroupList: groupsSeenBy(caller.memberId, idsOf(groupsOf(caller.memberId))) }) }));

/** Everybody sees all groups. */
const mostGroups = 50;

answer(actions.CreateGroup, ({ Request }, caller) => {
  const Response = outcomeOf(() => {
    demand(Request.Name.trim(), 'Please give the group a name.');
    const { Count } = one<{ Count: number }>`SELECT count(*) AS Count FROM MemberGroup WHERE FounderID = ${caller.memberId}`!;
    demand(Count < mostGroups, `You already run ${mostGroups} groups. Please delete one of them first.`);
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
    invite(caller.memberId, id, Request.GroupMembers);
  });
  return { Response };
});

answer(actions.DeleteCreateGroup, ({ Request: { GroupID } }, caller) => {
  const Response = outcomeOf(() => {
    demandAdministrator(caller.memberId, GroupID);
    deleteGroup(GroupID);
  });
  return { Response };
});

/** The administrator first, then the caller with his own connections, and among equals the latest to join. Those who belong to the group also see who is invited. */
answer(actions.GetGroupMembersList, ({ groupid, pageno, searchstring }, caller) => {
  const [id, groupId] = [caller.memberId, Number(groupid)];
  const isClose = sql`
    Standing.MemberID IN (SELECT OtherID FROM Relation WHERE Relation.MemberID = ${id} AND Relation.State = 'connected' UNION SELECT ${id})`;
  const isInvited = sql`Standing.State = 'invited' AND ${['administrator', 'member'].includes(standingOf(id, groupId))}`;
  const parts = [
    sql`Standing.State = 'administrator'`,
    sql`Standing.State = 'member' AND ${isClose}`,
    sql`Standing.State = 'member' AND NOT ${isClose}`,
    isInvited,
  ];
  const people = searchstring
    ? findMembers(
        id,
        searchstring,
        { among: sql`ID IN (SELECT MemberID FROM Standing WHERE GroupID = ${groupId} AND (Belongs OR ${isInvited}))` },
        actions.pageSizes.groupMembers,
        pageno,
      )
    : peopleSeenBy(id, pageOfMembers(caller, groupId, parts, pageno));
  const invited = idsOf(sql`SELECT MemberID AS ID FROM Standing WHERE GroupID = ${groupId} AND State = 'invited'`);
  return { Response: success({ GroupMembersList: people.map((person) => ({ ...person, IsInvited: invited.includes(person.ID) })) }) };
});

/** The ids of those in one of the parts, which follow each other. */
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

/** Those among the administrator's connections whom he cannot invite: they are in the group, invited already, or want to see no more of it. */
answer(actions.GetGroupsBlockedUsers, ({ groupid }, caller) => {
  const groupId = Number(groupid);
  mustAdminister(caller, groupId);
  const barred = all<{ BLOCKEDUSERIDS: number }>`
    SELECT Standing.MemberID AS BLOCKEDUSERIDS FROM Standing JOIN Relation ON Relation.MemberID = ${caller.memberId} AND OtherID = Standing.MemberID
    WHERE GroupID = ${groupId} AND Standing.State IN ('member', 'invited', 'blocked') AND Relation.State = 'connected'`;
  return { Response: success({ GroupBlockedUserList: barred }) };
});
