import * as actions from '../../app/Gm_Networking_MCS/serverActions';
import { answer, answerOnce } from '../answer';
import { all, one, run, sql } from '../database';
import { deleteGroup, demandAdministrator, groupsOf, groupsSeenBy, invite, makeAdministrator, mustAdminister, standingOf } from '../groups';
import { idsOf, peopleSeenBy } from '../people';
import { storePhotograph } from '../pictures';
import { demand, outcomeOf, success } from '../replies';
import { pageFor } from '../steadyPages';

const size = 30;

/** The own groups stand before the others, and in both the newest first. */
answer(actions.GetAllGroups, ({ pageno }, caller) => {
  const id = caller.memberId;
  const start = { IsOther: 0, ID: Number.MAX_SAFE_INTEGER };
  const page = pageFor(
    caller,
    { list: 'all groups', page: pageno, size, start },
    (after, skipped) =>
      all<typeof after>`
      SELECT * FROM (SELECT 0 AS IsOther, ID FROM (${groupsOf(id)}) WHERE ID < ${after.IsOther ? 0 : after.ID} LIMIT ${size + skipped})
      UNION ALL
      SELECT * FROM (
        SELECT 1 AS IsOther, ID FROM MemberGroup
        WHERE ID < ${after.IsOther ? after.ID : start.ID} AND ID NOT IN (SELECT GroupID FROM Standing WHERE MemberID = ${id} AND (Belongs OR State = 'blocked'))
        ORDER BY ID DESC LIMIT ${size + skipped})
      LIMIT ${size} OFFSET ${skipped}`,
  );
  const ids = page.map(({ ID }) => ID);
  return { Response: success({ AllGroupList: groupsSeenBy(id, ids) }) };
});

answer(actions.GetGroupByID, ({ groupid }, caller) => ({ Response: success({ AllGroupList: groupsSeenBy(caller.memberId, [Number(groupid)]) }) }));

answer(actions.GetMyGroupByUsers, (_, caller) => ({ Response: success({ GroupList: groupsSeenBy(caller.memberId, idsOf(groupsOf(caller.memberId))) }) }));

/** Everybody sees all groups. */
const mostGroups = 50;

answerOnce(actions.CreateGroup, ({ Request }, caller) => {
  const Response = outcomeOf(() => {
    demand(Request.Name.trim(), 'Please give the group a name.');
    const { Count } = one<{ Count: number }>`SELECT count(*) AS Count FROM MemberGroup WHERE FounderID = ${caller.memberId}`!;
    demand(Count < mostGroups, `You administer ${mostGroups} groups already. Please delete one of them first.`);
    const { ID } = one<{ ID: number }>`
      INSERT INTO MemberGroup (Name, About, PictureID, IsOpen, FounderID)
      VALUES (${Request.Name}, ${Request.Aboutgroup}, ${Request.Imgbase64 ? storePhotograph(Request.Imgbase64) : 0}, ${Request.IsOpen}, ${caller.memberId}) RETURNING ID`!;
    makeAdministrator(caller.memberId, ID);
    invite(caller.memberId, ID, Request.GroupMembers);
  });
  return { Response };
});

/** Without a picture in the request, the group keeps the one that it has. */
answer(actions.UpdateGroupDetails, ({ Request }, caller) => {
  const id = Request.Groupid;
  const Response = outcomeOf(() => {
    demandAdministrator(caller.memberId, id);
    demand(Request.Name.trim(), 'Please give the group a name.');
    run`
      UPDATE MemberGroup SET Name = ${Request.Name}, About = ${Request.Aboutgroup}, IsOpen = ${Request.IsOpen}, UpdatedOn = datetime('now') WHERE ID = ${id}`;
    if (Request.Imgbase64) {
      const { PictureID: former } = one<{ PictureID: number }>`SELECT PictureID FROM MemberGroup WHERE ID = ${id}`!;
      run`UPDATE MemberGroup SET PictureID = ${storePhotograph(Request.Imgbase64)} WHERE ID = ${id}`;
      run`DELETE FROM Picture WHERE ID = ${former}`;
    }
    invite(caller.memberId, id, Request.GroupMembers);
  });
  return { Response };
});

answerOnce(actions.DeleteCreateGroup, ({ Request: { GroupID } }, caller) => {
  const Response = outcomeOf(() => {
    demandAdministrator(caller.memberId, GroupID);
    deleteGroup(GroupID);
  });
  return { Response };
});

const mostMembers = 500;

/** The administrator first, then the latest to join. Those who belong to the group also see who is invited. */
answer(actions.GetGroupMembersList, ({ groupid }, caller) => {
  const groupId = Number(groupid);
  const isInside = ['administrator', 'member'].includes(standingOf(caller.memberId, groupId));
  const people = (state: string) =>
    peopleSeenBy(
      caller.memberId,
      idsOf(sql`SELECT MemberID AS ID FROM Standing WHERE GroupID = ${groupId} AND State = ${state} ORDER BY ChangedOn DESC, MemberID LIMIT ${mostMembers}`),
    );
  const invited = isInside ? people('invited').map((person) => ({ ...person, IsInvited: true })) : [];
  return { Response: success({ GroupMembersList: [...people('administrator'), ...people('member'), ...invited] }) };
});

/** Members who do not want to be invited, for the administrator who chooses whom to invite. */
answer(actions.GetGroupsBlockedUsers, ({ groupid }, caller) => {
  const groupId = Number(groupid);
  mustAdminister(caller, groupId);
  const blocked = all<{ BLOCKEDUSERIDS: number }>`SELECT MemberID AS BLOCKEDUSERIDS FROM Standing WHERE GroupID = ${groupId} AND State = 'blocked'`;
  return { Response: success({ GroupBlockedUserList: blocked }) };
});
