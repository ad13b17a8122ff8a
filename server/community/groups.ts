import type { AllGroupListItem } from '../../app/Gm_Networking_IS/groups';
import type { Parting } from '../../app/Gm_Networking_IS/parting';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import type { Value } from '../../app/runtime/records/record';
import type { Caller } from '../calls/caller';
import { demand } from '../calls/replies';
import { all, type Id, one, run, type Sql, sql } from '../database';
import { deleteInSteps } from './inSteps';
import { fewMembers, type SearchScope } from './memberSearch';
import { notify } from './notifications';
import { hiddenFrom, isSeenBy, nameOf } from './people';
import { demandSight } from './relations';

/** A member's place in a group. 'asked' waits for the administrator's answer; 'blocked' means that the member has blocked the group. */
type State = 'none' | 'invited' | 'asked' | 'member' | 'administrator' | 'blocked';

export function membershipOf(memberId: number, groupId: number): State {
  return one<{ State: State }>`SELECT State FROM Standing WHERE GroupID = ${groupId} AND MemberID = ${memberId}`?.State ?? 'none';
}

function change(memberId: number, groupId: number, state: State): void {
  run`
    INSERT INTO Standing (GroupID, MemberID, State) VALUES (${groupId}, ${memberId}, ${state})
    ON CONFLICT DO UPDATE SET State = excluded.State, ChangedOn = excluded.ChangedOn`;
  forgetNews(memberId, groupId);
}

/** Deletes notifications about a member and a group after their relation has changed. */
function forgetNews(memberId: number, groupId: number): void {
  // Two queries, and a `+` against the index on `ReferenceID`: otherwise, SQLite would read all notifications about the group. Only the
  // administrator is notified of what a member does.
  run`DELETE FROM Notification WHERE ReferenceID = ${groupId} AND Module = 'Group' AND MemberID = ${memberId}`;
  run`
    DELETE FROM Notification WHERE ActorID = ${memberId} AND MemberID = (SELECT FounderID FROM MemberGroup WHERE ID = ${groupId})
    AND +ReferenceID = ${groupId} AND Module = 'Group'`;
}

/** A condition on `MemberGroup`: the viewer and the administrator can see each other, so the administrator can answer a request. */
const isAnsweredFor = (viewerId: number) => sql`EXISTS (SELECT 1 FROM Member WHERE Member.ID = FounderID AND ${isSeenBy(viewerId)})`;

export function demandGroup(groupId: number): void {
  demand(one`SELECT 1 FROM MemberGroup WHERE ID = ${groupId}`, 'This group is no longer available.');
}

export function demandAdministrator(memberId: number, groupId: number): void {
  demandGroup(groupId);
  demand(membershipOf(memberId, groupId) === 'administrator', 'Only the administrator of the group can do this.');
}

/** Throws an error if the caller isn't the administrator. The app requests such data only for administrators. */
export function mustAdminister({ memberId }: Caller, groupId: number): void {
  if (membershipOf(memberId, groupId) !== 'administrator') throw new CallFailed('refused', `Member ${memberId} does not administer group ${groupId}`);
}

/** Makes a member the group's administrator, who can't leave it: nobody else can let people in. */
export function makeAdministrator(memberId: number, groupId: number): void {
  change(memberId, groupId, 'administrator');
}

/** Asks to join the group. Members who have been invited are in at once. */
export function askToJoin(memberId: number, groupId: number): void {
  demandGroup(groupId);
  const state = membershipOf(memberId, groupId);
  demand(state !== 'blocked', "You've blocked this group.");
  if (state === 'invited') followInvitation(memberId, groupId);
  if (state !== 'none') return;
  const group = one<{ Name: string; FounderID: number }>`
    SELECT Name, FounderID FROM MemberGroup WHERE ID = ${groupId} AND IsOpen AND ${isAnsweredFor(memberId)}`;
  demand(group, 'You can only join this group by invitation.');
  change(memberId, groupId, 'asked');
  notify(group.FounderID, 'Group', groupId, `${nameOf(memberId)} would like to join “${group.Name}”.`, memberId);
}

export function acceptInvitation(memberId: number, groupId: number): void {
  demandGroup(groupId);
  const state = membershipOf(memberId, groupId);
  if (state === 'member' || state === 'administrator') return;
  demand(state === 'invited', 'This invitation is no longer valid.');
  followInvitation(memberId, groupId);
}

function followInvitation(memberId: number, groupId: number): void {
  const group = one<{ Name: string; FounderID: number }>`SELECT Name, FounderID FROM MemberGroup WHERE ID = ${groupId} AND ${isAnsweredFor(memberId)}`;
  demand(group, 'This invitation is no longer valid.');
  change(memberId, groupId, 'member');
  notify(group.FounderID, 'Group', groupId, `${nameOf(memberId)} has joined “${group.Name}”.`, memberId);
}

export function letIn(administratorId: number, groupId: number, memberId: number): void {
  demandAdministrator(administratorId, groupId);
  demandSight(administratorId, memberId);
  const state = membershipOf(memberId, groupId);
  if (state === 'member' || state === 'administrator') return;
  demand(state === 'asked', `${nameOf(memberId)}'s request is no longer open.`);
  change(memberId, groupId, 'member');
  welcome(administratorId, groupId, memberId);
}

const welcome = (administratorId: number, groupId: number, memberId: number) =>
  notify(memberId, 'Group', groupId, `${nameOf(administratorId)} has accepted your request to join “${groupName(groupId)}”.`, administratorId);

const groupName = (groupId: number) => one<{ Name: string }>`SELECT Name FROM MemberGroup WHERE ID = ${groupId}`!.Name;

/** Invites members who are connected to the administrator and have no relation to the group yet. Members who have asked to join are let in. */
export function invite(administratorId: number, groupId: number, memberIds: number[]): void {
  demandAdministrator(administratorId, groupId);
  const changed = run<{ MemberID: number; State: State }>`
    INSERT INTO Standing (GroupID, MemberID, State)
    SELECT ${groupId}, OtherID, 'invited' FROM json_each(${JSON.stringify(memberIds)}) CROSS JOIN Relation ON MemberID = ${administratorId} AND OtherID = value
    WHERE State = 'connected'
    ON CONFLICT DO UPDATE SET State = iif(State = 'asked', 'member', 'invited'), ChangedOn = excluded.ChangedOn WHERE State IN ('none', 'asked')
    RETURNING MemberID, State`;
  const invitation = `${nameOf(administratorId)} invites you to “${groupName(groupId)}”.`;
  for (const { MemberID, State } of changed) {
    forgetNews(MemberID, groupId);
    if (State === 'member') welcome(administratorId, groupId, MemberID);
    else notify(MemberID, 'Group', groupId, invitation, administratorId);
  }
}

/**
 * Ends an invitation, a request or a membership, either by the member or by the administrator. If the relation has changed in the
 * meantime, nothing is ended, and the caller is told.
 */
export function endMembership(actorId: number, groupId: number, memberId: number, act: Parting): void {
  const isOwn = actorId === memberId;
  if (!isOwn) demandAdministrator(actorId, groupId);
  const state = membershipOf(memberId, groupId);
  demandMayLeave(state);
  if (state === 'none' || state === 'blocked') return;
  const ended: Record<Parting, State[]> = { withdraw: ['asked'], decline: [isOwn ? 'invited' : 'asked'], leave: ['invited', 'member'] };
  const now = { asked: 'waiting to join', invited: 'invited to', member: 'a member of' };
  demand(ended[act].includes(state), `${isOwn ? 'You are' : `${nameOf(memberId)} is`} ${now[state]} “${groupName(groupId)}”.`);
  change(memberId, groupId, 'none');
}

/** Ends memberships and invitations. People who have left in the meantime are skipped. */
export function removeMembers(groupId: number, memberIds: number[]): void {
  for (const id of memberIds) if (['invited', 'member'].includes(membershipOf(id, groupId))) change(id, groupId, 'none');
}

/** The member no longer sees the group, and can't be invited to it. */
export function blockGroup(memberId: number, groupId: number): void {
  demandGroup(groupId);
  demandMayLeave(membershipOf(memberId, groupId));
  change(memberId, groupId, 'blocked');
}

function demandMayLeave(state: State): asserts state is Exclude<State, 'administrator'> {
  demand(state !== 'administrator', "You run this group, so you can't leave it. You can only delete it.");
}

/**
 * Makes the longest-standing member the administrator, and removes members whom the new administrator can't see. Returns false if
 * there is nobody else in the group.
 */
export function handOverGroup(groupId: number): boolean {
  const next = one<{ ID: number }>`
    SELECT Member.ID FROM Standing JOIN Member ON Member.ID = MemberID WHERE GroupID = ${groupId} AND State = 'member' AND ${isSeenBy(0)}
    ORDER BY ChangedOn, Member.ID LIMIT 1`;
  if (!next) return false;
  run`UPDATE MemberGroup SET FounderID = ${next.ID} WHERE ID = ${groupId}`;
  makeAdministrator(next.ID, groupId);
  run`
    UPDATE Standing SET State = 'none' WHERE GroupID = ${groupId} AND State = 'member'
    AND MemberID IN (SELECT OtherID FROM Relation WHERE MemberID = ${next.ID} AND BlockedOn || WasBlockedOn <> '')`;
  notify(next.ID, 'Group', groupId, `You are now the administrator of “${groupName(groupId)}”.`);
  return true;
}

/**
 * Deletes most of what belongs to a large group, before `deleteGroup` deletes the rest. If an administrator is given, it stops once
 * somebody else takes their place.
 */
export async function emptyGroup(groupId: number, administratorId?: number): Promise<void> {
  const isAllowed = administratorId === undefined || sql`EXISTS (SELECT 1 FROM MemberGroup WHERE ID = ${groupId} AND FounderID = ${administratorId})`;
  await deleteInSteps(sql`Notification`, sql`ReferenceID = ${groupId} AND Module = 'Group' AND ${isAllowed}`);
  await deleteInSteps(sql`Post`, sql`Audience = 'group' AND AudienceID = ${groupId} AND ${isAllowed}`);
}

export function deleteGroup(groupId: number): void {
  run`DELETE FROM Picture WHERE ID = (SELECT PictureID FROM MemberGroup WHERE ID = ${groupId})`;
  run`DELETE FROM Notification WHERE ReferenceID = ${groupId} AND Module = 'Group'`;
  run`DELETE FROM MemberGroup WHERE ID = ${groupId}`;
}

type SeenGroup = Value<typeof AllGroupListItem>;

/** Groups as the viewer sees them, in the order of `ids`. Members whom the viewer can't see aren't counted. */
export function groupsSeenBy(viewerId: number, ids: number[]): SeenGroup[] {
  return all<any>`
    WITH Hidden AS MATERIALIZED (${hiddenFrom(viewerId)})
    SELECT MemberGroup.ID AS GroupID, Name AS GroupName, About AS AboutGroup, ifnull(Picture.Address, '') AS IMG, IsOpen AS Isopen,
      MemberCount - (SELECT count(*) FROM Hidden CROSS JOIN Standing ON GroupID = MemberGroup.ID AND MemberID = Hidden.ID WHERE Belongs) AS TOTALMEMBERS,
      ifnull(Belongs, 0) AS IsMember, ifnull(State = 'administrator', 0) AS IsAdmin, ifnull(State = 'asked', 0) AS IsPending,
      ifnull(State = 'invited', 0) AND ${isAnsweredFor(viewerId)} AS IsInvited,
      ifnull(State = 'blocked', 0) AS IsBlocked1, IsOpen AND ifnull(State, 'none') IN ('none', 'invited') AND ${isAnsweredFor(viewerId)} AS isClose,
      CAST(FounderID AS TEXT) AS CreatedBy, MemberGroup.CreatedOn, MemberGroup.UpdatedOn
    FROM json_each(${JSON.stringify(ids)}) AS Chosen
    JOIN MemberGroup ON MemberGroup.ID = Chosen.value
    LEFT JOIN Standing ON GroupID = MemberGroup.ID AND MemberID = ${viewerId}
    LEFT JOIN Picture ON Picture.ID = PictureID
    ORDER BY Chosen.key`;
}

/** A query for the ids of a member's groups, newest first. */
export const groupsOf = (memberId: Id): Sql => sql`SELECT GroupID AS ID FROM Standing WHERE MemberID = ${memberId} AND Belongs ORDER BY GroupID DESC`;

/**
 * The scope of a search among the members of some groups. `groups` is a query for their ids, and `isIn` a condition on `Standing`, which
 * should use its column `State`: unlike `Belongs`, it is in the indexes.
 */
export function membersOf(groups: Sql, isIn: Sql): SearchScope {
  const { Members } = one<{ Members: number }>`SELECT sum(MemberCount) AS Members FROM MemberGroup WHERE ID IN (${groups})`!;
  // With the `+`, SQLite looks through the few groups of each member, not through all of `groups`.
  return Members > fewMembers
    ? { many: sql`EXISTS (SELECT 1 FROM Standing WHERE MemberID = Member.ID AND +GroupID IN (${groups}) AND ${isIn})` }
    : { few: sql`ID IN (SELECT MemberID FROM Standing WHERE GroupID IN (${groups}) AND ${isIn})` };
}

/** An invitation is hidden while the member and its sender can't see each other. */
export const invitationsOf = (memberId: number): Sql => sql`
  SELECT GroupID AS ID FROM Standing JOIN MemberGroup ON MemberGroup.ID = GroupID
  WHERE MemberID = ${memberId} AND State = 'invited' AND ${isAnsweredFor(memberId)} ORDER BY ChangedOn DESC, GroupID`;

export const requestsOf = (memberId: number): Sql =>
  sql`SELECT GroupID AS ID FROM Standing WHERE MemberID = ${memberId} AND State = 'asked' ORDER BY ChangedOn DESC, GroupID`;
