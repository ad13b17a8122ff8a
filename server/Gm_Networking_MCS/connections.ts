import {
  AcceptFriendRequest,
  BlockUser,
  CreateFriendRequest,
  GetMyFriendRequest,
  GetPendingFriendRequest,
  IgnoreFriendRequest,
  UnBlockUser,
} from '../../app/Gm_Networking_MCS/serverActions';
import { answer } from '../calls/answer';
import { outcomeOf, success } from '../calls/replies';
import { idsOf, peopleSeenBy } from '../community/people';
import { acceptRequest, askToConnect, block, disconnect, unblock } from '../community/relations';
import { sql } from '../database';

answer(CreateFriendRequest, ({ Reqto }, caller) => ({ Response: outcomeOf(() => askToConnect(caller.memberId, Number(Reqto))) }));

answer(AcceptFriendRequest, ({ Reqfrm }, caller) => ({ Response: outcomeOf(() => acceptRequest(caller.memberId, Number(Reqfrm))) }));

/** Either of the two members can end their request or connection. */
answer(IgnoreFriendRequest, ({ Reqfrm, Reqto, Act }, caller) => {
  const isOwnRequest = Number(Reqfrm) === caller.memberId;
  if (!isOwnRequest) caller.mustBe(Reqto);
  return { Response: outcomeOf(() => disconnect(caller.memberId, Number(isOwnRequest ? Reqto : Reqfrm), Act)) };
});

answer(BlockUser, ({ BlockedUserID }, caller) => ({ Response: outcomeOf(() => block(caller.memberId, Number(BlockedUserID))) }));

answer(UnBlockUser, ({ BlockedUserID }, caller) => ({ Response: outcomeOf(() => unblock(caller.memberId, Number(BlockedUserID))) }));

answer(GetMyFriendRequest, (_, caller) => ({ Response: success({ FrndReqsList: requests(caller.memberId, 'was asked') }) }));

answer(GetPendingFriendRequest, (_, caller) => ({ Response: success({ PendingFrndReqsList: requests(caller.memberId, 'asked') }) }));

const requests = (memberId: number, state: 'asked' | 'was asked') =>
  peopleSeenBy(memberId, idsOf(sql`SELECT OtherID AS ID FROM Relation WHERE MemberID = ${memberId} AND State = ${state} ORDER BY ChangedOn DESC, OtherID`));
