import type { Parting } from '../Gm_Networking_IS/parting';
import { GetUserProfileNetworkGroupCount } from '../Gm_Profile_MCS/serverActions';
import { ask } from '../runtime/calls/call';
import { type DeedOptions, perform } from '../runtime/deeds/deeds';
import type { ListQuestion, SearchableQuestion } from '../runtime/questions/list';
import type { Value } from '../runtime/records/record';
import { isNameOf } from '../runtime/texts/search';
import { fullName, MemberProfile, Person, personFrom } from './people';
import * as server from './serverActions';

/** Changes that concern the same member are sent in the order in which they were made. */
export const between = (UserID: number): DeedOptions => ({ lane: `member ${UserID}` });

/** Asks a member to connect. */
export async function AddCloseNetwork(UserID: number): Promise<void> {
  await perform(server.CreateFriendRequest, { Reqto: String(UserID) }, between(UserID));
}

export async function AcceptFriendRequest(UserID: number): Promise<void> {
  await perform(server.AcceptFriendRequest, { Reqfrm: String(UserID) }, between(UserID));
}

/** Withdraws or declines a request, or ends the connection. */
export async function IgnoreFriendRequest(UserID: number, Act: Parting): Promise<void> {
  const pair = Act === 'decline' ? { Reqfrm: String(UserID) } : { Reqto: String(UserID) };
  await perform(server.IgnoreFriendRequest, { ...pair, Act }, between(UserID));
}

export async function BlockUser(UserID: number): Promise<void> {
  await perform(server.BlockUser, { BlockedUserID: String(UserID) }, between(UserID));
}

/** Members who have asked the signed-in one to connect. */
export async function GetMyfriendRequestList(): Promise<Person[]> {
  const { FrndReqsList } = await ask(server.GetMyFriendRequest);
  return FrndReqsList.map((item) => personFrom({ ...item, IsPending: true, IsAsked: true }));
}

/** Members whom the signed-in one has asked to connect. */
export async function GetPendingFriendRequest(): Promise<Person[]> {
  const { PendingFrndReqsList } = await ask(server.GetPendingFriendRequest);
  return PendingFrndReqsList.map((item) => personFrom({ ...item, IsPending: true }));
}

export async function GetCloseNetwork(page: number): Promise<Person[]> {
  return (await ask(server.GetCloseNetwork, { pgno: String(page) })).CloseNtwrkList.map((item) => personFrom({ ...item, IsClose: 1 }));
}

export async function GetSchoolNetwork(page: number): Promise<Person[]> {
  return (await ask(server.GetSchoolNetwork, { pgno: String(page) })).SchoolNtwrkList.map(personFrom);
}

export async function GetWiderNetwork(page: number): Promise<Person[]> {
  return (await ask(server.GetMyWiderNetwork, { pageno: String(page) })).WiderNtwrkList.map(personFrom);
}

/** What another member shows of their profile; `undefined` if the signed-in member may not see them. */
export async function GetMemberProfile(UserID: number): Promise<MemberProfile | undefined> {
  const [Details, { NetworkCount, GroupCount }] = await Promise.all([
    ask(server.GetMemberProfileWrapper, { memberid: String(UserID) }),
    ask(GetUserProfileNetworkGroupCount, { UserID: String(UserID) }),
  ]);
  const [member] = Details.UserPersonalDetails;
  if (!member) return undefined;
  const { BadgeURL, IsAsked, CanChat } = Details;
  const person = personFrom({ ...member, UserID, SchoolName: member.SCHOOLNAME, BadgeURL, IsClose: Number(member.IsClose), IsAsked, CanChat });
  return { ...person, NetworkCount, GroupCount, Details };
}

export type Among = Value<typeof server.SearchMembersWrapper.inputs.fields.Among>;

export async function SearchNetworkPeople(searchstring: string, page: number, Among: Among = ''): Promise<Person[]> {
  return (await ask(server.SearchMembersWrapper, { searchstring, totalcount: '100', pageno: String(page), Among })).SearchUserList.map(personFrom);
}

const people = {
  row: Person,
  key: 'UserID',
  fits: (person: Person, searchText: string) => isNameOf(searchText, fullName(person)),
} as const;

const findAmong = (among: Among) => (searchText: string, page: number) => SearchNetworkPeople(searchText, page, among);

export const closeNetwork: SearchableQuestion<Person> = {
  ...people,
  name: 'close network',
  ask: GetCloseNetwork,
  pageSize: server.pageSizes.closeNetwork,
  find: findAmong('network'),
};
export const schoolNetwork: SearchableQuestion<Person> = {
  ...people,
  name: 'school network',
  ask: GetSchoolNetwork,
  pageSize: server.pageSizes.network,
  find: findAmong('school'),
};
export const widerNetwork: SearchableQuestion<Person> = {
  ...people,
  name: 'wider network',
  ask: GetWiderNetwork,
  pageSize: server.pageSizes.network,
  find: findAmong(''),
};

/** Requests from members who want to connect. */
export const receivedRequests: ListQuestion<Person> = {
  name: 'received requests',
  row: Person,
  key: 'UserID',
  ask: GetMyfriendRequestList,
  isOnePage: true,
  isLive: true,
};
/** Requests that the signed-in member has sent. */
export const sentRequests: ListQuestion<Person> = { ...receivedRequests, name: 'sent requests', ask: GetPendingFriendRequest };

/** Members whose names match the search text. */
export const peopleAmong = (among: Among): SearchableQuestion<Person> => ({
  ...people,
  name: `search ${among}`,
  ask: async () => [],
  find: findAmong(among),
});

/** This member as a list of one. That way, the profile is stored on the phone and shows changes to the connection at once. */
export const profileOf = (UserID: number): ListQuestion<MemberProfile> => ({
  name: `member ${UserID}`,
  row: MemberProfile,
  key: 'UserID',
  ask: async () => [await GetMemberProfile(UserID)].filter((found) => found !== undefined),
  isOnePage: true,
  isLive: true,
});
