import { type PostCreatePostRequest, type PostReportPostRequest, PostsListItem } from '../Gm_Feeds_IS/posts';
import { fullName, Person, personFrom } from '../Gm_Networking_MCS/people';
import { ask } from '../runtime/calls/call';
import { type DeedOptions, perform } from '../runtime/deeds/deeds';
import type { ListQuestion, SearchableQuestion } from '../runtime/questions/list';
import type { Value } from '../runtime/records/record';
import { isNameOf } from '../runtime/texts/search';
import * as server from './serverActions';

/** A post, as all lists on the phone store it. */
export type Post = Value<typeof PostsListItem>;

const count = 10;

export async function GetAllPost(page: number): Promise<Post[]> {
  return (await ask(server.GetAllPost, { pgno: String(page), count })).PostsList;
}

/** The post with that id, or an empty list if it is gone. */
export async function GetPost(postId: number): Promise<Post[]> {
  return (await ask(server.GetPostByID, { postid: String(postId) })).PostsList;
}

export async function GetGroupPost(GroupID: number, page: number): Promise<Post[]> {
  const { GroupPostsList } = await ask(server.GetGroupPost, { groupid: String(GroupID), pgno: String(page), count });
  return GroupPostsList.map((post) => ({ ...PostsListItem.make(), ...post }));
}

/** A member's two newest posts. */
export async function GetMyPost(UserID: number): Promise<Post[]> {
  return (await ask(server.GetMyPostWrapper, { userid: String(UserID), pgno: '0', count: 2 })).PostsList;
}

/** A post's audience: one of the author's networks, or a group. */
export type Audience = { IsSchoolNetwork: boolean } | { Groupid: number };

const addressed = (audience: Audience) => ({ Groupid: 0, IsSchoolNetwork: false, ...audience, IsGroup: 'Groupid' in audience });

async function GetPeopleToTag(audience: Audience, page: number, searchstring = ''): Promise<Person[]> {
  const { CloseNtwrkList } = await ask(server.GetPeopleToTag, { ...addressed(audience), pgno: String(page), searchstring });
  return CloseNtwrkList.map((item) => personFrom({ ...item, IsClose: 1 }));
}

/** Close connections who can be tagged in a post for this audience. */
export const peopleToTag = (audience: Audience): SearchableQuestion<Person> => ({
  name: `people to tag ${JSON.stringify(audience)}`,
  row: Person,
  key: 'UserID',
  ask: (page) => GetPeopleToTag(audience, page),
  pageSize: server.taggablePerPage,
  fits: (person, searchText) => isNameOf(searchText, fullName(person)),
  find: (searchText, page) => GetPeopleToTag(audience, page, searchText),
});

type Written = Pick<Value<typeof PostCreatePostRequest>, 'Description' | 'Attchmntbase64' | 'Filename' | 'TaggedMembers'>;

export async function CreatePost(post: Written, audience: Audience, deed: DeedOptions): Promise<void> {
  const request = addressed(audience);
  await perform(server.CreatePost, { Request: { ...post, ...request, IsMyNetwork: !request.IsGroup, Postid: 0 } }, { ...deed, subject: 'Your post' });
}

/** Changes to the same post are sent in the order in which they were made. */
const about = (postId: number): DeedOptions => ({ lane: `post ${postId}` });

export async function DeleteMyPost(postId: number): Promise<void> {
  await perform(server.DeleteMyPost, { postid: String(postId) }, about(postId));
}

export async function ReportPost(
  Postid: number,
  report: Pick<Value<typeof PostReportPostRequest>, 'ReasonID' | 'ReasonDesc'>,
  deed: DeedOptions,
): Promise<void> {
  await perform(server.ReportPost, { Request: { ...report, Postid } }, deed);
}

/** Likes a post, or removes the like. */
export async function CreatePostLike(postId: number, isliked: boolean): Promise<void> {
  await perform(server.CreatePostLike, { postid: String(postId), isliked }, about(postId));
}

const postList = { row: PostsListItem, key: 'POSTID' } as const;

/** Posts from the member's networks and groups, newest first. */
export const feed: ListQuestion<Post> = { ...postList, name: 'feed', ask: GetAllPost, pageSize: count };
export const postsIn = (GroupID: number): ListQuestion<Post> => ({
  ...postList,
  name: `posts in group ${GroupID}`,
  ask: (page) => GetGroupPost(GroupID, page),
  pageSize: count,
});
export const latestPostsOf = (UserID: number): ListQuestion<Post> => ({
  ...postList,
  name: `posts of member ${UserID}`,
  ask: () => GetMyPost(UserID),
  isOnePage: true,
});
/** This post as a list of one. */
export const post = (POSTID: number): ListQuestion<Post> => ({ ...postList, name: `post ${POSTID}`, ask: () => GetPost(POSTID), isOnePage: true });
