import { PostCommentsListItem } from '../Gm_Feeds_IS/comments';
import { PostsListItem } from '../Gm_Feeds_IS/posts';
import { finalAnswer } from '../runtime/calls/onItsWay';
import { changeRows } from '../runtime/deeds/changeRows';
import { type DeedOptions, decide, reloadAfter, useDeeds } from '../runtime/deeds/deeds';
import { renewLists, renewQuestion } from '../runtime/questions/renew';
import { addSent, type Comment, DeleteMyComment } from './comments';
import { type Audience, CreatePost, CreatePostLike, DeleteMyPost, latestPostsOf, type Post, ReportPost } from './posts';
import { CreatePostComment } from './serverActions';

/** Shows a change in every list at once, and undoes it if the server refuses. */
const change = <Answer>(PostID: number, become: (post: Post) => Post | undefined, write: () => Promise<Answer>) =>
  changeRows(PostsListItem, (post) => (post.POSTID === PostID ? become(post) : post), write);

/** Likes the post, or removes the like. */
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

/** Comments on one post are sent in the order in which they were written. */
const outboxOf = (PostID: number) => `comments on post ${PostID}`;

/** Resolves once the comment is stored on the phone. It is then sent in the background. */
export async function comment(Postid: number, Comment: string): Promise<void> {
  const Request = { Postid, Comment, DraftID: crypto.randomUUID() };
  const { answer } = await decide(CreatePostComment, { Request }, { lane: outboxOf(Postid), isListed: true });
  // The comment itself says if it hasn't been sent yet.
  void finalAnswer(changeCommentCount(Postid, 1, answer));
}

reloadAfter(CreatePostComment, async ({ Request: { Postid, Comment, DraftID } }) => {
  await addSent(Postid, { Comment, DraftID });
  // If this waited for the list, an answer that hangs would hold up the next comment.
  void renewLists(PostCommentsListItem);
});

/** The member's comments that the server hasn't confirmed yet. */
export const useOutgoingComments = (PostID: number) => useDeeds(CreatePostComment).filter(({ given }) => given.Request.Postid === PostID);

export const deleteComment = (PostID: number, { CommentID }: Comment) =>
  changeRows(
    PostCommentsListItem,
    (comment) => (comment.CommentID === CommentID ? undefined : comment),
    () => changeCommentCount(PostID, -1, () => DeleteMyComment(CommentID)),
  );

/** Reloads the lists of posts, with the new post at the top. */
export async function publish(post: Parameters<typeof CreatePost>[0], audience: Audience, deed: DeedOptions): Promise<void> {
  await CreatePost(post, audience, deed);
  // If this waited for the lists, the form would keep the sent post as a draft until then.
  void renewLists(PostsListItem);
}

/** On the author's profile, the next post takes the place of the removed one. */
async function remove({ POSTID, CreatedBy }: Post, write: () => Promise<void>): Promise<void> {
  await change(POSTID, () => undefined, write);
  void renewQuestion(latestPostsOf(CreatedBy));
}

export const deletePost = (post: Post) => remove(post, () => DeleteMyPost(post.POSTID));
/** Members no longer see a post that they have reported. */
export const reportPost = (post: Post, report: Parameters<typeof ReportPost>[1], deed: DeedOptions) =>
  remove(post, () => ReportPost(post.POSTID, report, deed));
