import type { ProfilePart } from '../../app/Gm_Profile_IS/profile';
import {
  GetProfileComplet,
  GetProfileRefreshHome_M,
  GetUnreadNotificationCount,
  GetUserProfileNetworkGroupCount,
} from '../../app/Gm_Profile_MCS/serverActions';
import { answer, answerEverybody } from '../calls/answer';
import { success } from '../calls/replies';
import { groupsOf } from '../community/groups';
import { unreadCountOf } from '../community/notifications';
import { idsOf, isSeenBy, networkCountOf } from '../community/people';
import { one } from '../database';

/** Blocked members may call this too: it tells their phones that they are blocked. */
answerEverybody(GetProfileComplet, (_, caller) => {
  const { PROFILEPERCT, MissingPart } = completenessOf(caller.memberId);
  const flags = one<{ ISTOSUBSCRIBE: boolean; ISUSERBLOCKED: boolean }>`
    SELECT NOT IsSubscribed AND NOT HasEndedNewsletter AS ISTOSUBSCRIBE, IsBlocked AS ISUSERBLOCKED FROM Member WHERE ID = ${caller.memberId}`;
  return { Response: success({ Response: [{ PROFILEPERCT, ISTOCOMP: PROFILEPERCT < 100, ...flags, MissingPart }] }) };
});

/** Visible to everybody who can see the member. */
answer(GetUserProfileNetworkGroupCount, ({ UserID }, { memberId }) => {
  const id = Number(UserID);
  const isSeen = one`SELECT 1 FROM Member WHERE ID = ${id} AND ${isSeenBy(memberId)}`;
  return { Response: success(undefined, isSeen ? { NetworkCount: networkCountOf(id), GroupCount: groupCountOf(id) } : {}) };
});

answer(GetUnreadNotificationCount, (_, caller) => ({ Response: success(undefined, { UnreadCount: unreadCountOf(caller.memberId) }) }));

answer(GetProfileRefreshHome_M, (_, caller) => {
  const id = caller.memberId;
  return {
    Response: {
      ProfilePercentage: completenessOf(id).PROFILEPERCT,
      NetworkCount: networkCountOf(id),
      GroupCount: groupCountOf(id),
      UnreadCount: unreadCountOf(id),
    },
  };
});

const groupCountOf = (id: number) => idsOf(groupsOf(id)).length;

/** How complete a profile is, and what to add next. Ten of the twelve parts make 100 %, because not everybody has a job or an award. */
export function completenessOf(id: number): { PROFILEPERCT: number; MissingPart: ProfilePart } {
  const parts =
    one<Partial<Record<ProfilePart, boolean>>>`
    SELECT
      PictureID > 0 AS picture,
      Title <> '' AS title,
      AboutMe <> '' AS about,
      EXISTS (SELECT 1 FROM SchoolEntry WHERE UserID = Member.ID) AS school,
      EXISTS (SELECT 1 FROM EmploymentStatus WHERE UserID = Member.ID) AS status,
      EXISTS (SELECT 1 FROM HigherEducation WHERE UserID = Member.ID) AS studies,
      CountryID > 0 AS country,
      MobNo <> '' AS mobile,
      DOB <> '' AND GenderID > 0 AS gender,
      EXISTS (SELECT 1 FROM Address WHERE UserID = Member.ID) AS address,
      EXISTS (SELECT 1 FROM Job WHERE UserID = Member.ID) AS job,
      EXISTS (SELECT 1 FROM Achievement WHERE UserID = Member.ID) AS achievement
    FROM Member WHERE ID = ${id}` ?? {};
  const missing = (Object.keys(parts) as ProfilePart[]).filter((part) => !parts[part]);
  const PROFILEPERCT = Math.min(100, 10 * (Object.keys(parts).length - missing.length));
  return { PROFILEPERCT, MissingPart: (PROFILEPERCT < 100 && missing[0]) || '' };
}
