import { PostCommentsListItem } from '../Gm_Feeds_IS/comments';
import { PostsListItem } from '../Gm_Feeds_IS/posts';
import { changeRows } from '../runtime/questions/changeRows';
import { renewLists, renewQuestion } from '../runtime/questions/renew';
import { type Comment, CreatePostComment, DeleteMyComment } from './comments';
import { type Audience, CreatePost, CreatePostLike, DeleteMyPost, latestPostsOf, type Post, ReportPost } from './posts';

/** Every list shows at once what a tap does, and the former state when the server refuses. */
const change = (PostID: number, become: (post: Post) => Post | undefined, write: () => Promise<void>) =>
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

function changeCommentCount(PostID: number, by: 1 | -1, write: () => Promise<void>): Promise<void> {
  let before: number | undefined;
  function become(post: Post): Post {
    before ??= post.CommentCount;
    return { ...post, CommentCount: before + by };
  }
  return change(PostID, become, write);
}

/** Done when the comment stands in its list. */
export async function comment(PostID: number, text: string): Promise<void> {
  await changeCommentCount(PostID, 1, () => CreatePostComment(PostID, text));
  await renewLists(PostCommentsListItem);
}

export const deleteComment = (PostID: number, { CommentID }: Comment) =>
  changeRows(
    PostCommentsListItem,
    (comment) => (comment.CommentID === CommentID ? undefined : comment),
    () => changeCommentCount(PostID, -1, () => DeleteMyComment(CommentID)),
  );

/** The lists of posts begin anew, with this one at their head. */
export async function publish(post: Parameters<typeof CreatePost>[0], audience: Audience): Promise<void> {
  await CreatePost(post, audience);
  await renewLists(PostsListItem);
}

/** On its author's profile the next one takes its place. */
async function remove({ POSTID, CreatedBy }: Post, write: () => Promise<void>): Promise<void> {
  await change(POSTID, () => undefined, write);
  void renewQuestion(latestPostsOf(CreatedBy));
}

export const deletePost = (post: Post) => remove(post, () => DeleteMyPost(post.POSTID));
/** Whoever reports a post does not see it again. */
export const reportPost = (post: Post, report: Parameters<typeof ReportPost>[1]) => remove(post, () => ReportPost(post.POSTID, report));
