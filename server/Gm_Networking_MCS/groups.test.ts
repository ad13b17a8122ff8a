import { setImmediate } from 'node:timers/promises';
import { beforeEach, expect, test } from 'vitest';
import { CreateGroup } from '../../app/Gm_Networking_IS/groups';
import type { Parting } from '../../app/Gm_Networking_IS/parting';
import * as actions from '../../app/Gm_Networking_MCS/serverActions';
import { GetUserProfileNetworkGroupCount } from '../../app/Gm_Profile_MCS/serverActions';
import { isSuccessful } from '../../app/runtime/records/reply';
import { acceptInvitation, handOverGroup, membershipOf } from '../community/groups';
import { deleteMember } from '../community/memberDeletion';
import { writePost } from '../community/posts';
import { acceptRequest, askToConnect, block, unblock } from '../community/relations';
import { all, run } from '../database';
import { addMember, address, callAs, phone, Token } from '../testServer';

const Authorization = Token;
const source = 'Mobile';
const jpeg = (text: string) => btoa(`\xff\xd8\xff${text}`);

/** Creates the groups, and is connected to Ben. */
let amara: number;
let ben: number;
let kofi: number;

beforeEach(() => {
  [amara, ben, kofi] = [addMember(), addMember({ FName: 'Ben' }), addMember({ FName: 'Kofi' })];
  askToConnect(amara, ben);
  acceptRequest(ben, amara);
});

function actAs(member: number) {
  callAs(member);
  return { source, userid: String(member), Authorization };
}

const draftOf = (given: object) => ({
  Authorization,
  Request: { ...CreateGroup.make(), Name: 'Runners', IsOpen: true, Createdby: amara, RemoveMemberList: [], ...given },
});

const groupsOf = async (member: number, searchstring = '') =>
  (await actions.GetAllGroups({ ...actAs(member), pageno: '0', searchstring })).Response.Result.Data.AllGroupList;

async function found(given: object = {}): Promise<number> {
  actAs(amara);
  expect(isSuccessful((await actions.CreateGroup(draftOf(given))).Response)).toBe(true);
  return (await groupsOf(amara))[0]!.GroupID;
}

const toldTo = (member: number) =>
  all<{ Content: string }>`SELECT Content FROM Notification WHERE Module = 'Group' AND MemberID = ${member}`.map(({ Content }) => Content);

const request = (GroupID: number, UserID: number) => ({ Authorization, Request: { GroupID, UserID, Source: source } });

/** A member's place in a group. All actions that return it must agree. */
async function seenStanding(member: number, id: number): Promise<string> {
  const inputs = actAs(member);
  const isIt = ({ GroupID }: { GroupID: number }) => GroupID === id;
  const row = (await groupsOf(member)).find(isIt);
  const own = (await actions.GetMyGroupByUsers(inputs)).Response.Result.Data.GroupList;
  const { GroupCount } = (await GetUserProfileNetworkGroupCount({ Source: source, UserID: inputs.userid, Authorization })).Response.Result;
  const people = (await actions.GetGroupMembersList({ ...inputs, userid: member, groupid: String(id), pageno: '0', searchstring: '' })).Response.Result.Data
    .GroupMembersList;
  const members = people.filter(({ IsInvited }) => !IsInvited);
  const belongs = members.some(({ UserID }) => UserID === member);
  const isInvited = (await actions.GetMyGroupRequestByUser(inputs)).Response.Result.Data.GroupRequestsList.some(isIt);
  const hasAsked = (await actions.GetPendingGroupRequest(inputs)).Response.Result.Data.GroupRequestsList.some(isIt);
  expect({ belongs: own.some(isIt), GroupCount, hasAsked }).toEqual({ belongs, GroupCount: own.length, hasAsked: row?.IsPending ?? false });
  const byId = (await actions.GetGroupByID({ ...inputs, groupid: String(id) })).Response.Result.Data.AllGroupList;
  if (!row) return 'blocked';
  expect(byId).toEqual([row]);
  expect(row.IsInvited).toBe(isInvited);
  expect(row).toMatchObject({ TOTALMEMBERS: members.length, IsMember: belongs, isClose: !belongs && !hasAsked });
  return row.IsAdmin ? 'administrator' : belongs ? 'member' : isInvited ? 'invited' : hasAsked ? 'asked' : 'none';
}

test('only the members concerned can start or end a membership, and all lists agree on it', async () => {
  // Kofi isn't connected to Amara, so she can't invite him.
  const group = await found({ GroupMembers: [ben, kofi, 987_654] });
  const { JoinNewGroup: join, AcceptGroupRequest: accept, BlockGroup: blockIt } = actions;
  type Action = (given: ReturnType<typeof request>) => Promise<{ Response: Parameters<typeof isSuccessful>[0] }>;
  const endBy =
    (Act: Parting): Action =>
    (given) =>
      actions.IgnoreGroupRequest({ ...given, Act });
  const [withdraw, decline, leave] = [endBy('withdraw'), endBy('decline'), endBy('leave')];
  const steps: [actor: number, action: Action, concerned: number, isDone: boolean, ofBen: string, ofKofi: string][] = [
    [amara, accept, ben, false, 'invited', 'none'],
    [kofi, accept, kofi, false, 'invited', 'none'],
    [kofi, join, kofi, true, 'invited', 'asked'],
    [kofi, join, kofi, true, 'invited', 'asked'],
    [kofi, accept, kofi, false, 'invited', 'asked'],
    [ben, accept, ben, true, 'member', 'asked'],
    [ben, accept, kofi, false, 'member', 'asked'],
    [ben, decline, kofi, false, 'member', 'asked'],
    [ben, decline, ben, false, 'member', 'asked'],
    [kofi, withdraw, kofi, true, 'member', 'none'],
    [amara, accept, kofi, false, 'member', 'none'],
    [kofi, join, kofi, true, 'member', 'asked'],
    [amara, accept, kofi, true, 'member', 'member'],
    [amara, accept, kofi, true, 'member', 'member'],
    [kofi, withdraw, kofi, false, 'member', 'member'],
    [amara, decline, kofi, false, 'member', 'member'],
    [kofi, leave, ben, false, 'member', 'member'],
    [amara, leave, kofi, true, 'member', 'none'],
    [ben, leave, ben, true, 'none', 'none'],
    [amara, leave, amara, false, 'none', 'none'],
    [amara, blockIt, amara, false, 'none', 'none'],
    [ben, blockIt, ben, true, 'blocked', 'none'],
    [ben, leave, ben, true, 'blocked', 'none'],
    [ben, join, ben, false, 'blocked', 'none'],
  ];
  const heard = new Set<string>();
  for (const [index, [actor, action, concerned, isDone, ofBen, ofKofi]] of steps.entries()) {
    actAs(actor);
    expect({ index, isDone: isSuccessful((await action(request(group, concerned))).Response) }).toEqual({ index, isDone });
    const standings = [await seenStanding(ben, group), await seenStanding(kofi, group), await seenStanding(amara, group)];
    expect({ index, standings }).toEqual({ index, standings: [ofBen, ofKofi, 'administrator'] });
    for (const sentence of [ben, kofi, amara].flatMap(toldTo)) heard.add(sentence);
  }
  expect([...heard]).toEqual([
    'Amara Osei invites you to “Runners”.',
    'Kofi Osei would like to join “Runners”.',
    'Ben Osei has joined “Runners”.',
    'Amara Osei has accepted your request to join “Runners”.',
  ]);
  // Notifications about memberships that have ended are deleted.
  expect([ben, kofi, amara].flatMap(toldTo)).toEqual([]);
  actAs(amara);
  expect(isSuccessful((await actions.UpdateGroupDetails(draftOf({ Groupid: group, GroupMembers: [ben] }))).Response)).toBe(true);
  const blocked = await actions.GetGroupsBlockedUsers({ source, groupid: String(group), Authorization });
  expect(blocked.Response.Result.Data.GroupBlockedUserList).toEqual([{ BLOCKEDUSERIDS: ben }]);
  expect(await seenStanding(ben, group)).toBe('blocked');
});

test("a group's texts are stored as entered, only its administrator can change it, and an edit without a picture keeps the old one", async () => {
  const texts = { Name: ' Tom & Jerry\'s "<b>" ', Aboutgroup: 'Line one\nC:\\new &amp; 100%' };
  actAs(amara);
  const deed = crypto.randomUUID();
  for (const _ of ['', 'because the answer got lost']) await actions.CreateGroup.send(draftOf({ ...texts, Imgbase64: jpeg('one') }), { deed });
  const own = async () => (await actions.GetMyGroupByUsers(actAs(amara))).Response.Result.Data.GroupList;
  const [group, ...others] = await own();
  expect(others).toEqual([]);
  expect(group).toMatchObject({ GroupName: texts.Name, AboutGroup: texts.Aboutgroup, CreatedBy: String(amara), Isopen: true });
  const Groupid = group!.GroupID;
  const isThere = async (picture: string) => (await fetch(address + picture)).ok;

  const edit = async (given: object) => isSuccessful((await actions.UpdateGroupDetails(draftOf({ Groupid, ...given }))).Response);
  expect(await edit({ Name: 'Cats', IsOpen: false })).toBe(true);
  expect(await own()).toMatchObject([{ GroupName: 'Cats', IMG: group!.IMG, Isopen: false }]);
  for (const given of [{ Name: ' ' }, { Imgbase64: btoa('<svg>') }]) expect(await edit(given)).toBe(false);
  actAs(ben);
  expect(await edit({ Createdby: ben, Name: 'Dogs' })).toBe(false);
  expect(isSuccessful((await actions.DeleteCreateGroup(request(Groupid, ben))).Response)).toBe(false);
  actAs(amara);
  expect(await edit({ Name: 'Cats', Imgbase64: jpeg('two') })).toBe(true);
  const [changed] = await own();
  expect([changed!.GroupName, await isThere(group!.IMG), await isThere(changed!.IMG)]).toEqual(['Cats', false, true]);
  expect(isSuccessful((await actions.DeleteCreateGroup(request(Groupid, amara))).Response)).toBe(true);
  expect([await own(), await isThere(changed!.IMG)]).toEqual([[], false]);
});

test('members are removed from a group together with its other changes, or not at all', async () => {
  const Groupid = await found({ GroupMembers: [ben] });
  const edit = async (given: object) => {
    const isDone = isSuccessful((await actions.UpdateGroupDetails(draftOf({ Groupid, ...given }))).Response);
    return [isDone, membershipOf(ben, Groupid), membershipOf(amara, Groupid)];
  };
  expect(await edit({ Name: ' ', RemoveMemberList: [ben] })).toEqual([false, 'invited', 'administrator']);
  // Kofi isn't in the group, and the administrator can't leave it.
  expect(await edit({ Name: 'Walkers', RemoveMemberList: [kofi, amara, ben] })).toEqual([true, 'none', 'administrator']);
});

test("members who have blocked each other don't see each other in groups", async () => {
  const group = await found({ GroupMembers: [ben] });
  actAs(ben);
  await actions.AcceptGroupRequest(request(group, ben));
  actAs(kofi);
  await actions.JoinNewGroup(request(group, kofi));
  block(ben, kofi);
  const waiting = async (id: number) =>
    (await actions.GetPendingRequestsForMyGroup({ ...actAs(amara), groupid: String(id) })).Response.Result.Data.GroupRequestsList.map(({ UserID }) => UserID);
  expect(await waiting(group)).toEqual([kofi]);
  await actions.AcceptGroupRequest(request(group, kofi));
  const countFor = async (member: number) => [await seenStanding(member, group), (await groupsOf(member))[0]!.TOTALMEMBERS];
  expect([await countFor(amara), await countFor(ben), await countFor(kofi)]).toEqual([
    ['administrator', 3],
    ['member', 2],
    ['member', 2],
  ]);

  // If one has blocked the other, the administrator can't answer the request.
  const other = await found();
  const [lena, omar] = [addMember(), addMember()];
  actAs(lena);
  await actions.JoinNewGroup(request(other, lena));
  block(lena, amara);
  actAs(amara);
  expect(isSuccessful((await actions.AcceptGroupRequest(request(other, lena))).Response)).toBe(false);
  block(amara, omar);
  expect(await waiting(other)).toEqual([]);
  expect((await groupsOf(omar)).find(({ GroupID }) => GroupID === other)).toMatchObject({ isClose: false, TOTALMEMBERS: 0 });
  expect(isSuccessful((await actions.JoinNewGroup(request(other, omar))).Response)).toBe(false);
});

test('a block between the administrator and a member keeps the member out of the group, even if they were invited', async () => {
  const group = await found({ GroupMembers: [ben] });
  const accept = async () => {
    actAs(ben);
    return isSuccessful((await actions.AcceptGroupRequest(request(group, ben))).Response);
  };
  block(ben, amara);
  expect(await accept()).toBe(false);
  unblock(ben, amara);
  expect(await accept()).toBe(true);
  block(amara, ben);
  expect(await accept()).toBe(false);
  unblock(amara, ben);
  expect([await seenStanding(ben, group), await seenStanding(amara, group)]).toEqual(['none', 'administrator']);
});

test("when a group gets a new administrator, members whom the administrator can't see leave it", async () => {
  const group = await found({ GroupMembers: [ben] });
  actAs(ben);
  await actions.AcceptGroupRequest(request(group, ben));
  run`INSERT INTO Standing (GroupID, MemberID, State) VALUES (${group}, ${kofi}, 'member')`;
  run`UPDATE Standing SET ChangedOn = '2020-01-01' WHERE GroupID = ${group} AND MemberID = ${ben}`;
  const lena = addMember();
  run`INSERT INTO Standing (GroupID, MemberID, State) VALUES (${group}, ${lena}, 'member')`;
  block(lena, amara);
  block(kofi, ben);
  const standings = () => [ben, kofi, lena].map((member) => membershipOf(member, group));
  expect(standings()).toEqual(['member', 'member', 'none']);
  handOverGroup(group);
  expect(standings()).toEqual(['administrator', 'none', 'none']);
});

/** Fills a group, begins to delete it as Amara, and returns once the first posts are gone. */
async function beginToDelete(group: number) {
  run`
    WITH RECURSIVE Number AS (SELECT 1 AS N UNION ALL SELECT N + 1 FROM Number WHERE N < 5000)
    INSERT INTO Post (MemberID, Audience, AudienceID) SELECT ${ben}, 'group', ${group} FROM Number`;
  actAs(amara);
  const answer = actions.DeleteCreateGroup(request(group, amara));
  while (postsIn(group) === 5000) await setImmediate();
  return { isDone: answer.then(({ Response }) => isSuccessful(Response)) };
}

const postsIn = (group: number) => all`SELECT ID FROM Post WHERE Audience = 'group' AND AudienceID = ${group}`.length;

test('nothing is left of a large group, even if others join it and write in it while it is being deleted', async () => {
  const group = await found({ GroupMembers: [ben, kofi] });
  const { isDone } = await beginToDelete(group);
  acceptInvitation(ben, group);
  writePost(kofi, 'Hello!', { Audience: 'group', AudienceID: group }, {});
  expect(await isDone).toBe(true);
  expect([postsIn(group), membershipOf(ben, group), [amara, ben, kofi].flatMap(toldTo)]).toEqual([0, 'none', []]);
});

test('if the administrator leaves Gradum while their group is being deleted, the rest of it stays for the others', async () => {
  const group = await found({ GroupMembers: [ben] });
  run`UPDATE Standing SET State = 'member' WHERE GroupID = ${group} AND MemberID = ${ben}`;
  const { isDone } = await beginToDelete(group);
  await deleteMember(amara);
  const left = postsIn(group);
  expect(await isDone).toBe(false);
  expect([postsIn(group), membershipOf(ben, group)]).toEqual([left, 'administrator']);
});

test("the list of groups shows each group once, the member's own first", async () => {
  const groups = [];
  for (let count = 0; count < 32; count += 1) groups.unshift(await found());
  const joined = groups.at(-1)!;
  actAs(kofi);
  await actions.JoinNewGroup(request(joined, kofi));
  actAs(amara);
  await actions.AcceptGroupRequest(request(joined, kofi));
  const inputs = actAs(kofi);
  const page = async (pageno: string) =>
    (await actions.GetAllGroups({ ...inputs, pageno, searchstring: '' })).Response.Result.Data.AllGroupList.map(({ GroupID }) => GroupID);
  const first = await page('0');
  const { session } = phone;
  const latecomer = await found();
  phone.session = session;
  const read = [...first, ...(await page('1'))];
  expect(read.slice(0, 32)).toEqual([joined, ...groups.slice(0, -1)]);
  expect(new Set(read).size).toBe(read.length);
  expect((await page('0'))[1]).toBe(latecomer);

  const group = await found({ Name: 'Les Éclairs' });
  expect((await groupsOf(kofi, 'eclair')).map(({ GroupID }) => GroupID)).toEqual([group]);
});

test('the list of a large group shows everybody once, even if someone leaves meanwhile, and finds members by name', async () => {
  const group = await found({ GroupMembers: [ben] });
  const members = Array.from({ length: 120 }, (_, place) => addMember({ FName: `Zoe${place}` }));
  for (const member of members) run`INSERT INTO Standing (GroupID, MemberID, State) VALUES (${group}, ${member}, 'member')`;
  const [friend] = members;
  askToConnect(amara, friend!);
  acceptRequest(friend!, amara);
  const read = async (reader: number, search: { pageno?: string; searchstring?: string }) => {
    const inputs = { source, Authorization, userid: reader, groupid: String(group), pageno: '0', searchstring: '', ...search };
    return (await actions.GetGroupMembersList(inputs)).Response.Result.Data.GroupMembersList.map(({ UserID }) => UserID);
  };
  actAs(amara);
  const first = await read(amara, {});
  run`UPDATE Standing SET State = 'none' WHERE GroupID = ${group} AND MemberID = ${first[2]!}`;
  expect([...first, ...(await read(amara, { pageno: '1' })), ...(await read(amara, { pageno: '2' }))]).toEqual([
    amara,
    friend,
    ...members.slice(1).toReversed(),
    ben,
  ]);
  expect(await read(amara, { searchstring: 'zoe7 ' })).toEqual([members[7], ...members.slice(70, 80)]);
  actAs(kofi);
  expect(await read(kofi, { pageno: '2' })).not.toContain(ben);
});

test("only the administrator can see who has asked to join, and who can't be invited", async () => {
  const groupid = String(await found());
  const inputs = { ...actAs(kofi), groupid };
  await expect(actions.GetPendingRequestsForMyGroup(inputs)).rejects.toMatchObject({ failure: 'refused' });
  await expect(actions.GetGroupsBlockedUsers(inputs)).rejects.toMatchObject({ failure: 'refused' });
});
