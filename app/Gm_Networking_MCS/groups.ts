import { AllGroupListItem, type CreateGroup as GroupRequest, type UpdateGroup } from '../Gm_Networking_IS/groups';
import { ask } from '../runtime/calls/call';
import { type DeedOptions, perform } from '../runtime/deeds/deeds';
import type { Question } from '../runtime/questions/answer';
import type { ListQuestion, SearchableQuestion } from '../runtime/questions/list';
import { list, long, type Value } from '../runtime/records/record';
import { isNameOf, occursIn } from '../runtime/texts/search';
import { GroupMember } from './groupMembers';
import { LocalAllGroups } from './localTables';
import { fullName, personFrom } from './people';
import * as server from './serverActions';

/** A group, as all lists on the phone store it, with the signed-in member's membership or request. */
export type Group = Value<typeof AllGroupListItem>;

const groupFrom = (given: Partial<Group>): Group => ({ ...AllGroupListItem.make(), ...given });

/** The fields of the group form. */
export type GroupForm = Pick<Value<typeof GroupRequest>, 'Name' | 'Aboutgroup' | 'Imgbase64' | 'IsOpen' | 'GroupMembers'>;

/** The fields that a member has changed. The others stay as they are. */
export type GroupChanges = Partial<GroupForm> & Pick<Value<typeof UpdateGroup>, 'RemoveMemberList'>;

/** Values that the form doesn't ask for. */
const blankGroup = { Schoolid: 0, Batchid: 0, IsUserAllowedToAdd: true, Imgbase64: '', GroupMembers: [], Groupid: 0 };

export async function GetAllGroups(page: number, searchstring = ''): Promise<Group[]> {
  return (await ask(server.GetAllGroups, { pageno: String(page), searchstring })).AllGroupList;
}

/** The group with that id, or an empty list if it has been deleted. */
export async function GetGroup(GroupID: number): Promise<Group[]> {
  return (await ask(server.GetGroupByID, { groupid: String(GroupID) })).AllGroupList;
}

export async function GetMyGroups(): Promise<Group[]> {
  const { GroupList } = await ask(server.GetMyGroupByUsers);
  return GroupList.map((item) => groupFrom({ ...item, IsMember: true }));
}

/** Groups that have invited the signed-in member. */
export async function GetGroupNewRequest(): Promise<Group[]> {
  const { GroupRequestsList } = await ask(server.GetMyGroupRequestByUser);
  return GroupRequestsList.map((item) => groupFrom({ ...item, IsInvited: true }));
}

/** Groups that the signed-in member has asked to join. */
export async function GetPendingGroupRequest(): Promise<Group[]> {
  const { GroupRequestsList } = await ask(server.GetPendingGroupRequest);
  return GroupRequestsList.map((item) => groupFrom({ ...item, IsPending: true }));
}

/** Members who have asked to join a group. */
export async function GetPendingRequestForMyGroup(GroupID: number): Promise<GroupMember[]> {
  const { GroupRequestsList } = await ask(server.GetPendingRequestsForMyGroup, { groupid: String(GroupID) });
  return GroupRequestsList.map((item) => ({ ...personFrom(item), GroupID, IsWaiting: true, IsInvited: false }));
}

/** Administrator first. */
export async function GetGroupMemberList(GroupID: number, page: number, searchstring = ''): Promise<GroupMember[]> {
  const { GroupMembersList } = await ask(server.GetGroupMembersList, { groupid: String(GroupID), pageno: String(page), searchstring });
  return GroupMembersList.map((item) => ({ ...personFrom(item), GroupID, IsWaiting: false, IsInvited: item.IsInvited }));
}

/** Ids of close connections who can't be invited: they are in the group, already invited, or have blocked it. */
export async function GetGroupBlockedUserList(GroupID: number): Promise<number[]> {
  const { GroupBlockedUserList } = await ask(server.GetGroupsBlockedUsers, { groupid: String(GroupID) });
  return GroupBlockedUserList.map(({ BLOCKEDUSERIDS }) => BLOCKEDUSERIDS);
}

/** Changes to the same group are sent in the order in which they were made. */
const about = (GroupID: number): DeedOptions => ({ lane: `group ${GroupID}` });

export async function JoinGroupRequest(GroupID: number): Promise<void> {
  await perform(server.JoinNewGroup, { Request: { GroupID } }, about(GroupID));
}

/** Accepts an invitation. With `UserID`, the administrator accepts that member's request. */
export async function AcceptGroupRequest(GroupID: number, UserID?: number): Promise<void> {
  await perform(server.AcceptGroupRequest, { Request: { GroupID, UserID } }, about(GroupID));
}

/** Declines an invitation. With `UserID`, the administrator declines that member's request. */
export async function IqnoreGroupRequest(GroupID: number, UserID?: number): Promise<void> {
  await perform(server.IgnoreGroupRequest, { Request: { GroupID, UserID }, Act: 'decline' }, about(GroupID));
}

export async function CancelpendingRequest(GroupID: number): Promise<void> {
  await perform(server.IgnoreGroupRequest, { Request: { GroupID }, Act: 'withdraw' }, about(GroupID));
}

export async function LeaveGroupRequest(GroupID: number): Promise<void> {
  await perform(server.IgnoreGroupRequest, { Request: { GroupID }, Act: 'leave' }, about(GroupID));
}

export async function BlockGroup(GroupID: number): Promise<void> {
  await perform(server.BlockGroup, { Request: { GroupID } }, about(GroupID));
}

export async function CreateGroup(form: GroupForm, deed: DeedOptions): Promise<void> {
  await perform(server.CreateGroup, { Request: { ...blankGroup, ...form } }, { ...deed, subject: 'The form for your group' });
}

export async function UpdateGroupDetails(Groupid: number, changes: GroupChanges, deed: DeedOptions): Promise<void> {
  await perform(server.UpdateGroupDetails, { Request: { ...blankGroup, ...changes, Groupid } }, { ...deed, ...about(Groupid) });
}

export async function DeleteGroup(GroupID: number): Promise<void> {
  await perform(server.DeleteCreateGroup, { Request: { GroupID } }, about(GroupID));
}

const groupList = {
  row: AllGroupListItem,
  key: 'GroupID',
  fits: ({ GroupName }: Group, searchText: string) => occursIn(searchText, GroupName),
} as const;

/** All groups, the member's own first. */
export const allGroups: SearchableQuestion<Group> = {
  ...groupList,
  name: 'all groups',
  ask: GetAllGroups,
  pageSize: server.pageSizes.groups,
  find: (searchText, page) => GetAllGroups(page, searchText),
  table: LocalAllGroups,
};
export const myGroups: SearchableQuestion<Group> = { ...groupList, name: 'my groups', ask: GetMyGroups, isOnePage: true };
export const invitationsToGroups: ListQuestion<Group> = {
  ...groupList,
  name: 'invitations to groups',
  ask: GetGroupNewRequest,
  isOnePage: true,
  isLive: true,
};
export const requestsToGroups: ListQuestion<Group> = { ...groupList, name: 'requests to groups', ask: GetPendingGroupRequest, isOnePage: true, isLive: true };
/** This group as a list of one. */
export const group = (GroupID: number): ListQuestion<Group> => ({
  ...groupList,
  name: `group ${GroupID}`,
  ask: () => GetGroup(GroupID),
  isOnePage: true,
  isLive: true,
});

/** Members and invited people; empty for a group that hasn't been created yet. */
export const membersOf = ({ GroupID }: Group): SearchableQuestion<GroupMember> => ({
  name: `members of group ${GroupID}`,
  row: GroupMember,
  key: 'UserID',
  ask: async (page) => (GroupID ? GetGroupMemberList(GroupID, page) : []),
  pageSize: server.pageSizes.groupMembers,
  fits: (person, searchText) => isNameOf(searchText, fullName(person)),
  find: (searchText, page) => GetGroupMemberList(GroupID, page, searchText),
  isLive: true,
});

/** Members who are waiting for the administrator to let them in. */
export const waitingFor = ({ GroupID }: Group): ListQuestion<GroupMember> => ({
  name: `waiting for group ${GroupID}`,
  row: GroupMember,
  key: 'UserID',
  ask: () => GetPendingRequestForMyGroup(GroupID),
  isOnePage: true,
  isLive: true,
});

/** Ids of members whom the administrator can't invite. */
export const barredFrom = (GroupID: number): Question<number[]> => ({
  name: `barred from group ${GroupID}`,
  kind: list(long),
  ask: async () => (GroupID ? GetGroupBlockedUserList(GroupID) : []),
});
