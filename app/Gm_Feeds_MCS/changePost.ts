import { PostCommentsListItem } from '../Gm_Feeds_IS/comments';
import { PostsListItem } from '../Gm_Feeds_IS/posts';
import { changeRows } from '../runtime/deeds/changeRows';
import { type DeedOptions, decide, useDeeds } from '../runtime/deeds/deeds';
import { renewLists, renewQuestion } from '../runtime/questions/renew';
import { type Comment, DeleteMyComment } from './comments';
import { type Audience, CreatePost, CreatePostLike, DeleteMyPost, latestPostsOf, type Post, ReportPost } from './posts';
import { CreatePostComment } from './serverActions';

/** Every list shows at once what a tap does, and the former state when the server refuses. */
const change = <Answer>(PostID: number, become: (post: Post) => Post | undefined, write: () => Promise<Answer>) =>
  changeRows(PostsListItem, (post) => (post.POSTID === PostID ? become(post) : post), write);

/** Likes the post, or takes the like back. */
export function toggleLike({ POSTID, ...before }: Post): Promise<void> {
  const IsLiked = !before.IsLiked;
  const LikeCount = before.LikeCount + (IsLiked ? 1 : -1);
  return change(
    POSTID,
    (post) => ({ ...post, IsLiked, LikeCount }),
    () => CreatePostLike(POSTID, IsLiked),
  );
}

function changeCommentCount<Answer>(PostID: number, by: 1 | -1, write: () => Promise<Answer>): Promise<Answer> {
  let before: number | undefined;
  function become(post: Post): Post {
    before ??= post.CommentCount;
    return { ...post, CommentCount: before + by };
  }
  return change(PostID, become, write);
}

/** The comments on a post go out in the order in which they were written. */
const outboxOf = (PostID: number) => `comments on post ${PostID}`;

/** Done when the phone has the comment; it goes out by itself. */
export async function comment(Postid: number, Comment: string): Promise<void> {
  const arrived = () => renewLists(PostCommentsListItem);
  const { outcome } = await decide(CreatePostComment, { Request: { Postid, Comment } }, { lane: outboxOf(Postid), isListed: true, arrived });
  void changeCommentCount(Postid, 1, () => outcome);
}

/** What the member has said to a post and the server has not confirmed yet. */
export const useOutgoingComments = (PostID: number) => useDeeds(CreatePostComment).filter(({ given }) => given.Request.Postid === PostID);

export const deleteComment = (PostID: number, { CommentID }: Comment) =>
  changeRows(
    PostCommentsListItem,
    (comment) => (comment.CommentID === CommentID ? undefined : comment),
    () => changeCommentCount(PostID, -1, () => DeleteMyComment(CommentID)),
  );

/** The lists of posts begin anew, with this one at their head. */
export async function publish(post: Parameters<typeof CreatePost>[0], audience: Audience, deed: DeedOptions): Promise<void> {
  await CreatePost(post, audience, deed);
  await renewLists(PostsListItem);
}

/** On its author's profile the next one takes its place. */
async function remove({ POSTID, CreatedBy }: Post, write: () => Promise<void>): Promise<void> {
  await change(POSTID, () => undefined, write);
  void renewQuestion(latestPostsOf(CreatedBy));
}

export const deletePost = (post: Post) => remove(post, () => DeleteMyPost(post.POSTID));
/** Whoever reports a post does not see it again. */
export const reportPost = (post: Post, report: Parameters<typeof ReportPost>[1], deed: DeedOptions) =>
  remove(post, () => ReportPost(post.POSTID, report, deed));
