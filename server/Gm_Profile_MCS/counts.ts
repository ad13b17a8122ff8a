import {
  GetProfileComplet,
  GetProfileRefreshHome_M,
  GetUnreadNotificationCount,
  GetUserProfileNetworkGroupCount,
} from '../../app/Gm_Profile_MCS/serverActions';
import { answer, answerEverybody } from '../answer';
import { one } from '../database';
import { groupsOf } from '../groups';
import { unreadCountOf } from '../notifications';
import { idsOf, isSeenBy } from '../people';
import { success } from '../replies';

/** Blocked members may ask, too: this is how their phones hear of it. */
answerEverybody(GetProfileComplet, (_, caller) => {
  const PROFILEPERCT = completenessOf(caller.memberId);
  const flags = one<{ ISTOSUBSCRIBE: boolean; ISUSERBLOCKED: boolean }>`
    SELECT NOT IsSubscribed AND NOT HasEndedNewsletter AS ISTOSUBSCRIBE, IsBlocked AS ISUSERBLOCKED FROM Member WHERE ID = ${caller.memberId}`;
  return { Response: success({ Response: [{ PROFILEPERCT, ISTOCOMP: PROFILEPERCT < 100, ...flags }] }) };
});

/** Members who see each other see these two counts. */
answer(GetUserProfileNetworkGroupCount, ({ UserID }, { memberId }) => {
  const id = Number(UserID);
  const isSeen = one`SELECT 1 FROM Member WHERE ID = ${id} AND ${isSeenBy(memberId)}`;
  return { Response: success(undefined, isSeen ? { NetworkCount: networkCountOf(id), GroupCount: groupCountOf(id) } : {}) };
});

answer(GetUnreadNotificationCount, (_, caller) => ({ Response: success(undefined, { UnreadCount: unreadCountOf(caller.memberId) }) }));

answer(GetProfileRefreshHome_M, (_, caller) => {
  const id = caller.memberId;
  return {
    Response: { ProfilePercentage: completenessOf(id), NetworkCount: networkCountOf(id), GroupCount: groupCountOf(id), UnreadCount: unreadCountOf(id) },
  };
});

const countOf = (row: { Count: number } | undefined) => row?.Count ?? 0;
const networkCountOf = (id: number) => countOf(one`SELECT count(*) AS Count FROM Relation WHERE MemberID = ${id} AND State = 'connected'`);
const groupCountOf = (id: number) => idsOf(groupsOf(id)).length;

/** In percent. Ten of these twelve make a profile complete: not everybody has a job to tell of, or an award. */
function completenessOf(id: number): number {
  return countOf(one`
    SELECT min(100, 10 * (
      (PictureID > 0)
      + (AboutMe <> '')
      + (Title <> '')
      + (DOB <> '' AND GenderID > 0)
      + (MobNo <> '')
      + (CountryID > 0)
      + EXISTS (SELECT 1 FROM SchoolEntry WHERE UserID = Member.ID)
      + EXISTS (SELECT 1 FROM HigherEducation WHERE UserID = Member.ID)
      + EXISTS (SELECT 1 FROM EmploymentStatus WHERE UserID = Member.ID)
      + EXISTS (SELECT 1 FROM Job WHERE UserID = Member.ID)
      + EXISTS (SELECT 1 FROM Address WHERE UserID = Member.ID)
      + EXISTS (SELECT 1 FROM Achievement WHERE UserID = Member.ID)
    )) AS Count FROM Member WHERE ID = ${id}`);
}
