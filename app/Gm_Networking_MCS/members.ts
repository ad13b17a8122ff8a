import type { Datum8 } from '../Gm_Profile_IS/profile';
import { call } from '../Gm_Profile_MCS/call';
import type { Value } from '../runtime/record';
import { ownId } from './ownId';
import { type Person, personFrom } from './people';
import * as server from './serverActions';

/** Asks a member to connect. */
export async function AddCloseNetwork(UserID: number): Promise<void> {
  await call(server.CreateFriendRequest, { Reqfrm: String(await ownId()), Reqto: String(UserID) });
}

export async function AcceptFriendRequest(UserID: number): Promise<void> {
  await call(server.AcceptFriendRequest, { Reqfrm: String(UserID), Reqto: String(await ownId()) });
}

/** Withdraws or declines a request, or ends the connection. */
export async function IgnoreFriendRequest(UserID: number): Promise<void> {
  await call(server.IgnoreFriendRequest, { Reqfrm: String(await ownId()), Reqto: String(UserID) });
}

export async function BlockUser(UserID: number): Promise<void> {
  await call(server.BlockUser, { BlockedUserID: String(UserID), BlockedBy: String(await ownId()) });
}

/** Members who asked to connect. */
export async function GetMyfriendRequestList(): Promise<Person[]> {
  const { FrndReqsList } = (await call(server.GetMyFriendRequest)).Response.Result.Data;
  return FrndReqsList.map((item) => personFrom({ ...item, IsPending: true, IsAsked: true }));
}

/** Members whom the signed-in one asked to connect. */
export async function GetPendingFriendRequest(): Promise<Person[]> {
  const { PendingFrndReqsList } = (await call(server.GetPendingFriendRequest)).Response.Result.Data;
  return PendingFrndReqsList.map((item) => personFrom({ ...item, IsPending: true }));
}

export async function GetCloseNetwork(): Promise<Person[]> {
  return (await call(server.GetCloseNetwork)).Response.Result.Data.CloseNtwrkList.map((item) => personFrom({ ...item, IsClose: 1 }));
}

export async function GetSchoolNetwork(page: number): Promise<Person[]> {
  return (await call(server.GetSchoolNetwork, { pgno: String(page) })).Response.Result.Data.SchoolNtwrkList.map(personFrom);
}

export async function GetWiderNetwork(page: number): Promise<Person[]> {
  return (await call(server.GetMyWiderNetwork, { pageno: String(page) })).Response.Result.Data.WiderNtwrkList.map(personFrom);
}

/** What another member shows of the own profile. */
export async function GetMemberProfile(UserID: number): Promise<Value<typeof Datum8>> {
  return (await call(server.GetMemberProfileWrapper, { memberid: String(UserID) })).Response.Result.Data;
}

export async function SearchNetworkPeople(searchstring: string): Promise<Person[]> {
  return (await call(server.SearchMembersWrapper, { searchstring, totalcount: '100' })).Response.Result.Data.SearchUserList.map(personFrom);
}
