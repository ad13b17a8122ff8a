import * as actions from '../../app/Gm_Networking_MCS/serverActions';
import { answer } from '../calls/answer';
import { outcomeOf, success } from '../calls/replies';
import { acceptInvitation, askToJoin, blockGroup, endMembership, groupsSeenBy, invitationsOf, letIn, mustAdminister, requestsOf } from '../community/groups';
import { idsOf, peopleSeenBy } from '../community/people';
import { sql } from '../database';

answer(actions.JoinNewGroup, ({ Request: { GroupID } }, caller) => ({ Response: outcomeOf(() => askToJoin(caller.memberId, GroupID)) }));

/** Members accept their own invitations. The administrator accepts requests to join. */
answer(actions.AcceptGroupRequest, ({ Request: { GroupID, UserID } }, { memberId }) => ({
  Response: outcomeOf(() => (UserID === memberId ? acceptInvitation(memberId, GroupID) : letIn(memberId, GroupID, UserID))),
}));

answer(actions.IgnoreGroupRequest, ({ Request: { GroupID, UserID }, Act }, { memberId }) => ({
  Response: outcomeOf(() => endMembership(memberId, GroupID, UserID, Act)),
}));

answer(actions.BlockGroup, ({ Request: { GroupID } }, caller) => ({ Response: outcomeOf(() => blockGroup(caller.memberId, GroupID)) }));

answer(actions.GetMyGroupRequestByUser, (_, caller) => ({
  Response: success({ GroupRequestsList: groupsSeenBy(caller.memberId, idsOf(invitationsOf(caller.memberId))) }),
}));

answer(actions.GetPendingGroupRequest, (_, caller) => ({
  Response: success({ GroupRequestsList: groupsSeenBy(caller.memberId, idsOf(requestsOf(caller.memberId))) }),
}));

answer(actions.GetPendingRequestsForMyGroup, ({ groupid }, caller) => {
  const groupId = Number(groupid);
  mustAdminister(caller, groupId);
  const asking = idsOf(sql`SELECT MemberID AS ID FROM Standing WHERE GroupID = ${groupId} AND State = 'asked' ORDER BY ChangedOn DESC, MemberID`);
  return { Response: success({ GroupRequestsList: peopleSeenBy(caller.memberId, asking) }) };
});
