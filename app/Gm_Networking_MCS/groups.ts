import { type AllGroupListItem, type GroupListItem2, CreateGroup as GroupRequest, type GroupRequestsListItem } from '../Gm_Networking_IS/groups';
import type { SchoolNtwrkListItem } from '../Gm_Networking_IS/members';
import { call } from '../Gm_Profile_MCS/call';
import { clientKind } from '../Gm_Profile_MCS/clientKind';
import type { Value } from '../runtime/record';
import { ownId } from './ownId';
import * as server from './serverActions';

/** What the group form asks for. */
type GroupForm = Pick<Value<typeof GroupRequest>, 'Name' | 'Aboutgroup' | 'Imgbase64' | 'IsOpen' | 'GroupMembers'>;

/** About a group and the signed-in member, unless it concerns another one. */
async function requestOf(GroupID: number, UserID?: number) {
  return { Request: { GroupID, UserID: UserID ?? (await ownId()), Source: clientKind } };
}

async function requestFrom(form: GroupForm, Groupid = 0) {
  return { Request: { ...GroupRequest.make(), ...form, IsUserAllowedToAdd: true, Createdby: await ownId(), Source: clientKind, Groupid } };
}

export async function GetAllGroups(page: number): Promise<Value<typeof AllGroupListItem>[]> {
  return (await call(server.GetAllGroups, { pageno: String(page) })).Response.Result.Data.AllGroupList;
}

export async function GetMyGroups(): Promise<Value<typeof GroupListItem2>[]> {
  return (await call(server.GetMyGroupByUsers)).Response.Result.Data.GroupList;
}

/** Groups that invited the signed-in member. */
export async function GetGroupNewRequest(): Promise<Value<typeof GroupRequestsListItem>[]> {
  return (await call(server.GetMyGroupRequestByUser)).Response.Result.Data.GroupRequestsList;
}

/** Groups that the signed-in member asked to join. */
export async function GetPendingGroupRequest(): Promise<Value<typeof GroupRequestsListItem>[]> {
  return (await call(server.GetPendingGroupRequest)).Response.Result.Data.GroupRequestsList;
}

/** Members who asked to join a group. */
export async function GetPendingRequestForMyGroup(GroupID: number): Promise<Value<typeof SchoolNtwrkListItem>[]> {
  return (await call(server.GetPendingRequestsForMyGroup, { groupid: String(GroupID) })).Response.Result.Data.GroupRequestsList;
}

export async function GetGroupMemberList(GroupID: number): Promise<Value<typeof SchoolNtwrkListItem>[]> {
  return (await call(server.GetGroupMembersList, { groupid: String(GroupID) })).Response.Result.Data.GroupMembersList;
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
