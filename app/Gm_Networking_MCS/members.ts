import { ask, call } from '../Gm_Profile_MCS/call';
import { GetUserProfileNetworkGroupCount } from '../Gm_Profile_MCS/serverActions';
import { type MemberProfile, type Person, personFrom } from './people';
import * as server from './serverActions';

/** Asks a member to connect. */
export async function AddCloseNetwork(UserID: number): Promise<void> {
  await call(server.CreateFriendRequest, { Reqto: String(UserID) });
}

export async function AcceptFriendRequest(UserID: number): Promise<void> {
  await call(server.AcceptFriendRequest, { Reqfrm: String(UserID) });
}

/** Withdraws or declines a request, or ends the connection. */
export async function IgnoreFriendRequest(UserID: number): Promise<void> {
  await call(server.IgnoreFriendRequest, { Reqto: String(UserID) });
}

export async function BlockUser(UserID: number): Promise<void> {
  await call(server.BlockUser, { BlockedUserID: String(UserID) });
}

/** Members who asked to connect. */
export async function GetMyfriendRequestList(): Promise<Person[]> {
  const { FrndReqsList } = await ask(server.GetMyFriendRequest);
  return FrndReqsList.map((item) => personFrom({ ...item, IsPending: true, IsAsked: true }));
}

/** Members whom the signed-in one asked to connect. */
export async function GetPendingFriendRequest(): Promise<Person[]> {
  const { PendingFrndReqsList } = await ask(server.GetPendingFriendRequest);
  return PendingFrndReqsList.map((item) => personFrom({ ...item, IsPending: true }));
}

export async function GetCloseNetwork(): Promise<Person[]> {
  return (await ask(server.GetCloseNetwork)).CloseNtwrkList.map((item) => personFrom({ ...item, IsClose: 1 }));
}

export async function GetSchoolNetwork(page: number): Promise<Person[]> {
  return (await ask(server.GetSchoolNetwork, { pgno: String(page) })).SchoolNtwrkList.map(personFrom);
}

export async function GetWiderNetwork(page: number): Promise<Person[]> {
  return (await ask(server.GetMyWiderNetwork, { pageno: String(page) })).WiderNtwrkList.map(personFrom);
}

/** What another member shows of the own profile; nothing of somebody whom the signed-in member may not see. */
export async function GetMemberProfile(UserID: number): Promise<MemberProfile | undefined> {
  const [Details, { NetworkCount, GroupCount }] = await Promise.all([
    ask(server.GetMemberProfileWrapper, { memberid: String(UserID) }),
    ask(GetUserProfileNetworkGroupCount, { UserID: String(UserID) }),
  ]);
  const [member] = Details.UserPersonalDetails;
  if (!member) return undefined;
  const { BadgeURL, IsAsked } = Details;
  const person = personFrom({ ...member, UserID, SchoolName: member.SCHOOLNAME, BadgeURL, IsClose: Number(member.IsClose), IsAsked });
  return { ...person, NetworkCount, GroupCount, Details };
}

/** Where a search looks: everywhere, or among those who share something with the signed-in member. */
export type Among = '' | 'network' | 'school' | 'group' | 'batch' | 'location';

export async function SearchNetworkPeople(searchstring: string, Among: Among = ''): Promise<Person[]> {
  return (await ask(server.SearchMembersWrapper, { searchstring, totalcount: '100', Among })).SearchUserList.map(personFrom);
}
