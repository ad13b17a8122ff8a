import { AllGroupListItem, CreateGroup as GroupRequest } from '../Gm_Networking_IS/groups';
import { call } from '../Gm_Profile_MCS/call';
import { clientKind } from '../Gm_Profile_MCS/clientKind';
import type { Question } from '../runtime/questions/answer';
import type { ListQuestion } from '../runtime/questions/list';
import { list, long, type Value } from '../runtime/records/record';
import { occursIn } from '../runtime/texts/search';
import { GroupMember } from './groupMembers';
import { LocalAllGroups } from './localTables';
import { ownId } from './ownId';
import { personFrom } from './people';
import * as server from './serverActions';

/** A group as every list on the phone keeps one, with what is between it and the signed-in member. */
export type Group = Value<typeof AllGroupListItem>;

const groupFrom = (given: Partial<Group>): Group => ({ ...AllGroupListItem.make(), ...given });

/** What the group form asks for. */
export type GroupForm = Pick<Value<typeof GroupRequest>, 'Name' | 'Aboutgroup' | 'Imgbase64' | 'IsOpen' | 'GroupMembers'>;

/** About a group and the signed-in member, unless it concerns another one. */
async function requestOf(GroupID: number, UserID?: number) {
  return { Request: { GroupID, UserID: UserID ?? (await ownId()), Source: clientKind } };
}

async function requestFrom(form: GroupForm, Groupid = 0) {
  return { Request: { ...GroupRequest.make(), ...form, IsUserAllowedToAdd: true, Createdby: await ownId(), Source: clientKind, Groupid } };
}

export async function GetAllGroups(page: number): Promise<Group[]> {
  return (await call(server.GetAllGroups, { pageno: String(page) })).Response.Result.Data.AllGroupList;
}

/** The group of that id, unless it has been deleted. */
export async function GetGroup(GroupID: number): Promise<Group[]> {
  return (await call(server.GetGroupByID, { groupid: String(GroupID) })).Response.Result.Data.AllGroupList;
}

export async function GetMyGroups(): Promise<Group[]> {
  const { GroupList } = (await call(server.GetMyGroupByUsers)).Response.Result.Data;
  return GroupList.map((item) => groupFrom({ ...item, IsMember: true }));
}

/** Groups that invited the signed-in member. */
export async function GetGroupNewRequest(): Promise<Group[]> {
  const { GroupRequestsList } = (await call(server.GetMyGroupRequestByUser)).Response.Result.Data;
  return GroupRequestsList.map((item) => groupFrom({ ...item, IsInvited: true }));
}

/** Groups that the signed-in member asked to join. */
export async function GetPendingGroupRequest(): Promise<Group[]> {
  const { GroupRequestsList } = (await call(server.GetPendingGroupRequest)).Response.Result.Data;
  return GroupRequestsList.map((item) => groupFrom({ ...item, IsPending: true }));
}

/** Members who asked to join a group. */
export async function GetPendingRequestForMyGroup(GroupID: number): Promise<GroupMember[]> {
  const { GroupRequestsList } = (await call(server.GetPendingRequestsForMyGroup, { groupid: String(GroupID) })).Response.Result.Data;
  return GroupRequestsList.map((item) => ({ ...personFrom(item), GroupID, IsWaiting: true, IsInvited: false }));
}

/** The administrator first. */
export async function GetGroupMemberList(GroupID: number): Promise<GroupMember[]> {
  const { GroupMembersList } = (await call(server.GetGroupMembersList, { groupid: String(GroupID) })).Response.Result.Data;
  return GroupMembersList.map((item) => ({ ...personFrom(item), GroupID, IsWaiting: false, IsInvited: item.IsInvited }));
}

/** The ids of the members who are barred from a group. */
export async function GetGroupBlockedUserList(GroupID: number): Promise<number[]> {
  const { Response } = await call(server.GetGroupsBlockedUsers, { groupid: String(GroupID) });
  return Response.Result.Data.GroupBlockedUserList.map(({ BLOCKEDUSERIDS }) => BLOCKEDUSERIDS);
}

export async function JoinGroupRequest(GroupID: number): Promise<void> {
  await call(server.JoinNewGroup, await requestOf(GroupID));
}

/** Accepts an invitation; for the group's administrator, the request of the member who is given. */
export async function AcceptGroupRequest(GroupID: number, UserID?: number): Promise<void> {
  await call(server.AcceptGroupRequest, await requestOf(GroupID, UserID));
}

/** Declines an invitation; for the group's administrator, turns away or takes out the member who is given. */
export async function IqnoreGroupRequest(GroupID: number, UserID?: number): Promise<void> {
  await call(server.IgnoreGroupRequest, await requestOf(GroupID, UserID));
}

export async function CancelpendingRequest(GroupID: number): Promise<void> {
  await call(server.IgnoreGroupRequest, await requestOf(GroupID));
}

export async function LeaveGroupRequest(GroupID: number): Promise<void> {
  await call(server.IgnoreGroupRequest, await requestOf(GroupID));
}

export async function BlockGroup(GroupID: number): Promise<void> {
  await call(server.BlockGroup, await requestOf(GroupID));
}

export async function CreateGroup(form: GroupForm): Promise<void> {
  await call(server.CreateGroup, await requestFrom(form));
}

export async function UpdateGroupDetails(GroupID: number, form: GroupForm): Promise<void> {
  await call(server.UpdateGroupDetails, await requestFrom(form, GroupID));
}

export async function DeleteGroup(GroupID: number): Promise<void> {
  await call(server.DeleteCreateGroup, await requestOf(GroupID));
}

const groupList = {
  row: AllGroupListItem,
  key: 'GroupID',
  fits: ({ GroupName }: Group, sought: string) => occursIn(sought, GroupName),
} as const;

/** Every group there is, the own ones first. */
export const allGroups: ListQuestion<Group> = { ...groupList, name: 'all groups', ask: GetAllGroups, table: LocalAllGroups };
export const myGroups: ListQuestion<Group> = { ...groupList, name: 'my groups', ask: GetMyGroups, isOnePage: true };
export const invitationsToGroups: ListQuestion<Group> = {
  ...groupList,
  name: 'invitations to groups',
  ask: GetGroupNewRequest,
  isOnePage: true,
  isLive: true,
};
export const requestsToGroups: ListQuestion<Group> = { ...groupList, name: 'requests to groups', ask: GetPendingGroupRequest, isOnePage: true, isLive: true };
/** A list of that one group. */
export const group = (GroupID: number): ListQuestion<Group> => ({ ...groupList, name: `group ${GroupID}`, ask: () => GetGroup(GroupID), isOnePage: true });

/** Everybody in a group; for its administrator, those who wait to be let in as well. */
export const peopleOf = ({ GroupID, IsAdmin }: Group): ListQuestion<GroupMember> => ({
  name: `people of group ${GroupID}`,
  row: GroupMember,
  key: 'UserID',
  async ask() {
    // A group that is still to be founded.
    if (!GroupID) return [];
    const [waiting, members] = await Promise.all([IsAdmin ? GetPendingRequestForMyGroup(GroupID) : [], GetGroupMemberList(GroupID)]);
    return [...waiting, ...members];
  },
  isOnePage: true,
  isLive: true,
});

/** The ids of those who are barred from a group. */
export const barredFrom = (GroupID: number): Question<number[]> => ({
  name: `barred from group ${GroupID}`,
  kind: list(long),
  ask: async () => (GroupID ? GetGroupBlockedUserList(GroupID) : []),
});
