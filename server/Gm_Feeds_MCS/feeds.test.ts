import { beforeEach, expect, test } from 'vitest';
import { PostCreatePostRequest } from '../../app/Gm_Feeds_IS/posts';
import * as actions from '../../app/Gm_Feeds_MCS/serverActions';
import { isSuccessful } from '../../app/runtime/records/reply';
import { deleteGroup, endMembership, makeAdministrator } from '../community/groups';
import { acceptRequest, askToConnect, block, unblock } from '../community/relations';
import { one, run } from '../database';
import { addSizesToAddresses } from '../files/pictures';
import { addMember, address, callAs, phone, Token } from '../testServer';

const Authorization = Token;
const Source = 'Mobile';
const jpeg = btoa('\xff\xd8\xffsea');

let school = 100;
/** The author, and members whose names say how they are related to her. */
let [amara, friend, schoolmate, companion, stranger] = [0, 0, 0, 0, 0];
let group = 0;

beforeEach(() => {
  school += 1;
  [amara, friend, schoolmate] = [addMember({ SchoolID: school }), addMember({ FName: 'Ben' }), addMember({ FName: 'Kofi', SchoolID: school })];
  [companion, stranger] = [addMember({ FName: 'Lena' }), addMember()];
  connect(amara, friend);
  group = one<{ ID: number }>`INSERT INTO MemberGroup (Name, FounderID) VALUES ('Runners', ${amara}) RETURNING ID`!.ID;
  makeAdministrator(amara, group);
  run`INSERT INTO Standing (GroupID, MemberID, State) VALUES (${group}, ${companion}, 'member'), (${group}, ${stranger}, 'invited')`;
});

function connect(one: number, other: number): void {
  askToConnect(one, other);
  acceptRequest(other, one);
}

function actAs(member: number) {
  callAs(member);
  return { userid: String(member), Source, pgno: '0', count: 10, Authorization };
}

const draft = (given: object = {}) => ({
  Authorization,
  Request: { ...PostCreatePostRequest.make(), Description: 'Eleven seahorses', Createdby: amara, ...given },
});

async function post(given: object = {}, author = amara): Promise<number> {
  const asked = actAs(author);
  expect(isSuccessful((await actions.CreatePost(draft({ Createdby: author, ...given }))).Response)).toBe(true);
  return (await actions.GetAllPost(asked)).Response.Result.Data.PostsList[0]!.POSTID;
}

const like = async (member: number, id: number, isliked = true) => {
  actAs(member);
  return isSuccessful((await actions.CreatePostLike({ postid: String(id), likedby: String(member), Authorization, isliked })).Response);
};

const comment = async (member: number, Postid: number, Comment = 'Do they stand still?') => {
  actAs(member);
  return isSuccessful(
    (await actions.CreatePostComment({ Authorization, Request: { Postid, Comment, DraftID: crypto.randomUUID(), Createdby: member } })).Response,
  );
};

const commentsFor = async (member: number, id: number) =>
  (await actions.GetPostComments({ ...actAs(member), Postid: String(id), userid: member })).Response.Result.Data.PostCommentsList;

/** Whether a member can read a post. All actions that return posts must agree. */
async function reads(member: number, id: number): Promise<boolean> {
  const asked = actAs(member);
  const isIt = ({ POSTID }: { POSTID: number }) => POSTID === id;
  const ways = [
    (await actions.GetAllPost(asked)).Response.Result.Data.PostsList.some(isIt),
    (await actions.GetPostByID({ ...asked, postid: String(id) })).Response.Result.Data.PostsList.some(isIt),
    (await actions.GetMyPostWrapper({ ...asked, userid: String(amara), viewdby: String(member) })).Response.Result.Data.PostsList.some(isIt),
    (await commentsFor(member, id)).length > 0,
    await like(member, id),
  ];
  expect(new Set(ways).size).toBe(1);
  return ways[0]!;
}

const readersOf = async (id: number) => {
  const readers = [];
  for (const [name, member] of Object.entries({ amara, friend, schoolmate, companion, stranger })) if (await reads(member, id)) readers.push(name);
  return readers;
};

test.each([
  ['the close network', () => ({ IsMyNetwork: true }), ['amara', 'friend']],
  ['the school', () => ({ IsMyNetwork: true, IsSchoolNetwork: true }), ['amara', 'schoolmate']],
  ['a group', () => ({ IsGroup: true, Groupid: group }), ['amara', 'companion']],
  ['nobody in particular', () => ({}), ['amara', 'friend']],
])('a post for %s is visible to the right members only, whichever action returns it', async (_, audience, readers) => {
  const id = await post(audience());
  await comment(amara, id, 'Two more than last spring');
  expect(await readersOf(id)).toEqual(readers);
  // The post stays in the feed, even after a million newer posts for other people.
  run`INSERT INTO Post (ID, MemberID, AudienceID) SELECT max(ID) + 1000000, ${stranger}, ${stranger} FROM Post`;
  expect(await readersOf(id)).toEqual(readers);
});

test('a post is hidden after a block, after a report, and after leaving or deleting its group', async () => {
  const [forFriends, forGroup] = [await post(), await post({ IsGroup: true, Groupid: group, Attchmntbase64: jpeg })];
  for (const id of [forFriends, forGroup]) await comment(amara, id);
  const { ContentURL } = (await actions.GetAllPost(actAs(amara))).Response.Result.Data.PostsList[0]!;
  expect((await fetch(address + ContentURL)).ok).toBe(true);

  run`INSERT INTO Choice (List, ID, Name) VALUES ('ReportReason', 77, 'Spam') ON CONFLICT DO NOTHING`;
  const report = async (member: number, Postid: number) => {
    actAs(member);
    return isSuccessful((await actions.ReportPost({ Authorization, Request: { Postid, ReasonDesc: '', ReasonID: 77, Reportedby: member } })).Response);
  };
  expect(await report(friend, forFriends)).toBe(true);
  expect([await reads(friend, forFriends), await reads(amara, forFriends)]).toEqual([false, true]);

  expect(await reads(companion, forGroup)).toBe(true);
  block(amara, companion);
  expect(await reads(companion, forGroup)).toBe(false);
  expect(await report(companion, forGroup), 'a report that arrives after the block').toBe(true);
  unblock(amara, companion);
  endMembership(companion, group, companion, 'leave');
  expect(await reads(companion, forGroup)).toBe(false);
  deleteGroup(group);
  expect([await reads(amara, forGroup), (await fetch(address + ContentURL)).ok]).toEqual([false, false]);
});

test("the address of a post's picture contains its size, even if the picture was stored before addresses did", async () => {
  const wide = btoa('GIF89a\x20\x03\x90\x01');
  await post({ Attchmntbase64: wide });
  const before = await post({ Attchmntbase64: wide });
  run`UPDATE Picture SET Key = 'former' WHERE ID = (SELECT PictureID FROM Post WHERE ID = ${before})`;
  addSizesToAddresses();
  const addresses = (await actions.GetAllPost(actAs(amara))).Response.Result.Data.PostsList.map(({ ContentURL }) => ContentURL);
  expect(addresses).toEqual(['/pictures/former-800x400', expect.stringMatching(/^\/pictures\/\w{32}-800x400$/)]);
  expect((await fetch(address + addresses[0])).ok).toBe(true);
});

test.each([
  ['the close network', () => ({}), () => [friend, schoolmate, companion]],
  ['the school network', () => ({ IsSchoolNetwork: true }), () => [schoolmate]],
  ['a group', () => ({ IsGroup: true, Groupid: group }), () => [companion]],
])('only connections who can see a post for %s can be tagged in it', async (_, audience, readers) => {
  for (const member of [schoolmate, companion]) connect(amara, member);
  const { userid } = actAs(amara);
  const asked = { userid, IsGroup: false, Groupid: 0, IsSchoolNetwork: false, pgno: '0', searchstring: '', Authorization, ...audience() };
  const { CloseNtwrkList } = (await actions.GetPeopleToTag(asked)).Response.Result.Data;
  expect(CloseNtwrkList.map(({ UserID }) => UserID)).toEqual(readers());
});

test("members who have blocked each other don't see each other's likes and comments on other members' posts", async () => {
  const id = await post({ IsSchoolNetwork: true });
  const other = addMember({ SchoolID: school });
  for (const member of [schoolmate, other]) expect([await like(member, id), await comment(member, id)]).toEqual([true, true]);
  const seen = async (member: number) => {
    const [{ LikeCount, CommentCount } = { LikeCount: 0, CommentCount: 0 }] = (await actions.GetAllPost(actAs(member))).Response.Result.Data.PostsList;
    return [LikeCount, CommentCount, (await commentsFor(member, id)).length];
  };
  block(schoolmate, other);
  expect([await seen(amara), await seen(schoolmate), await seen(other)]).toEqual([
    [2, 2, 2],
    [1, 1, 1],
    [1, 1, 1],
  ]);
});

test('the number of comments in a short time is limited, and the feed counts at most 1,000 of them', async () => {
  const id = await post();
  for (let count = 0; count < 60; count += 1) await comment(friend, id);
  await expect(comment(friend, id)).rejects.toMatchObject({ failure: 'too many' });
  const count = async () => (await actions.GetAllPost(actAs(amara))).Response.Result.Data.PostsList[0]!.CommentCount;
  expect(await count()).toBe(60);
  run`
    WITH RECURSIVE Flood (Number) AS (SELECT 1 UNION ALL SELECT Number + 1 FROM Flood LIMIT 5000)
    INSERT INTO PostComment (PostID, MemberID, Content) SELECT ${id}, ${friend}, Number FROM Flood`;
  expect(await count()).toBe(1000);
});

test("new posts don't make the feed repeat or skip others, and retrying after a lost answer adds no second post", async () => {
  const written: number[] = [];
  for (let count = 0; count < 13; count += 1) written.unshift(await post());
  const asked = actAs(friend);
  const page = async (pgno: string) => (await actions.GetAllPost({ ...asked, pgno })).Response.Result.Data.PostsList.map(({ POSTID }) => POSTID);
  const first = await page('0');
  const { session } = phone;
  actAs(amara);
  const id = crypto.randomUUID();
  for (const _ of ['', 'again']) await actions.CreatePost.send(draft({ Description: 'Late' }), { deed: id });
  phone.session = session;
  expect([...first, ...(await page('1'))]).toEqual(written);
  expect((await page('0')).slice(1)).toEqual(written.slice(0, 9));
});

test('a late comment on a deleted post never ends up on a newer one', async () => {
  const id = await post();
  await actions.DeleteMyPost({ ...actAs(amara), postid: String(id) });
  await post();
  expect(await comment(friend, id)).toBe(false);
});

test('only the author can delete a post or a comment, and only members of a group can write in it', async () => {
  const id = await post();
  await comment(friend, id);
  const [{ CommentID } = { CommentID: 0 }] = await commentsFor(amara, id);
  const deletePost = async (member: number) => isSuccessful((await actions.DeleteMyPost({ ...actAs(member), postid: String(id) })).Response);
  const deleteComment = async (member: number) => isSuccessful((await actions.DeleteMyComments({ ...actAs(member), commentid: String(CommentID) })).Response);
  expect([await deleteComment(amara), await deleteComment(friend), await deletePost(friend), await deletePost(amara)]).toEqual([false, true, false, true]);
  const inGroup = async () => isSuccessful((await actions.CreatePost(draft({ Createdby: stranger, IsGroup: true, Groupid: group }))).Response);
  actAs(stranger);
  expect(await inGroup()).toBe(false);

  const own = await post({ IsGroup: true, Groupid: group }, companion);
  expect(await comment(companion, own)).toBe(true);
  endMembership(amara, group, companion, 'leave');
  expect(await comment(companion, own), 'after leaving the group').toBe(false);
  expect(await comment(amara, own)).toBe(true);
});

test("members get one notification for each subject, but none about their own actions or about members they can't see", async () => {
  const told = async (member: number) =>
    (await actions.GetNotification(actAs(member))).Response.Result.Data.NotificationsList.map(({ NotificationMsg }) => NotificationMsg);
  expect([await told(amara), await told(friend)]).toEqual([['Ben Osei has accepted your request.'], []]);
  const id = await post({ IsSchoolNetwork: true, TaggedMembers: [friend, schoolmate] });
  const fans = Array.from({ length: 9 }, () => addMember({ SchoolID: school }));
  for (const fan of [amara, ...fans, schoolmate]) await like(fan, id);
  await comment(amara, id);
  await comment(schoolmate, id, 'Number four waved.');
  expect(await told(amara)).toEqual([
    'Kofi Osei commented on your post: Number four waved.',
    'Kofi Osei and 9 others like your post.',
    'Ben Osei has accepted your request.',
  ]);
  // The friend is from another school and can't read the post. The schoolmate isn't a connection and can't be tagged.
  expect([await told(friend), await told(schoolmate)]).toEqual([[], []]);
  await post({ TaggedMembers: [friend, schoolmate] });
  expect([await told(friend), await told(schoolmate)]).toEqual([['Amara Osei tagged you in a post.'], []]);

  await like(schoolmate, id, false);
  block(amara, schoolmate);
  expect(await told(amara)).toEqual(['Amara Osei and 8 others like your post.', 'Ben Osei has accepted your request.']);
  askToConnect(stranger, amara);
  expect((await told(amara))[0]).toBe('Amara Osei would like to connect.');
  const { Unreadcount } = (await actions.GetUnreadCounts({ userid: String(amara), Source, Authorization })).Response.Result;
  expect(Unreadcount).toBe(3);
  run`UPDATE Member SET IsBlocked = 1 WHERE ID = ${stranger}`;
  expect(await told(amara)).toHaveLength(2);
  expect((await actions.GetUnreadCounts({ userid: String(amara), Source, Authorization })).Response.Result.Unreadcount).toBe(2);
});

test.each([
  ['first', 'second'],
  ['second', 'first'],
])("after the %s comment is deleted, the author's notification shows the %s one", async (deleted, left) => {
  const id = await post();
  for (const text of ['first', 'second']) await comment(friend, id, text);
  const { CommentID } = (await commentsFor(friend, id)).find(({ Comment }) => Comment === deleted)!;
  // A member may change their name in the meantime.
  run`UPDATE Member SET FName = 'Benjamin' WHERE ID = ${friend}`;
  await actions.DeleteMyComments({ ...actAs(friend), commentid: String(CommentID) });
  const told = (await actions.GetNotification(actAs(amara))).Response.Result.Data.NotificationsList.filter(({ Type }) => Type === 'Comment');
  expect(told.map(({ NotificationMsg }) => NotificationMsg)).toEqual([expect.stringMatching(`^Ben.* Osei commented on your post: ${left}$`)]);
});
