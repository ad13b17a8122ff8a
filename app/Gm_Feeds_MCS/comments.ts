import { PostCommentsListItem } from '../Gm_Feeds_IS/comments';
import { PostsListItem } from '../Gm_Feeds_IS/posts';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { ask } from '../runtime/calls/call';
import { correctRows } from '../runtime/deeds/changeRows';
import { perform } from '../runtime/deeds/deeds';
import { thisTurn } from '../runtime/questions/kept';
import { changeList, type ListQuestion } from '../runtime/questions/list';
import type { Value } from '../runtime/records/record';
import { serverTimeText } from '../runtime/texts/format';
import * as server from './serverActions';

export type Comment = Value<typeof PostCommentsListItem>;

/** Only this many of the newest comments are loaded. Nobody reads more. */
const count = 500;

/** Oldest first. Also updates the number below the post, because others may have commented since it was loaded. */
export async function GetComments(postId: number): Promise<Comment[]> {
  const isLatest = thisTurn(commentsOn(postId).name);
  const comments = (await ask(server.GetPostComments, { Postid: String(postId), pgno: '0', count })).PostCommentsList;
  const CommentCount = comments.length;
  // An older answer may come last. It lacks what the member has written since.
  if (CommentCount < count && isLatest())
    await correctRows(PostsListItem, (post) => (post.POSTID === postId && post.CommentCount !== CommentCount ? { ...post, CommentCount } : post));
  return comments;
}

export async function DeleteMyComment(commentId: number): Promise<void> {
  await perform(server.DeleteMyComments, { commentid: String(commentId) });
}

export const commentsOn = (PostID: number): ListQuestion<Comment> => ({
  name: `comments on post ${PostID}`,
  row: PostCommentsListItem,
  key: 'CommentID',
  ask: () => GetComments(PostID),
  isOnePage: true,
  isLive: true,
});

/**
 * Call this after the server has confirmed a comment. Adds it to the others without loading them, so that it stays there if the connection
 * is lost. Its id isn't known before they are loaded again; until then, it is negative.
 */
export async function addSent(PostID: number, sent: Pick<Comment, 'Comment' | 'DraftID'>): Promise<void> {
  const { userID: CreatedBy, fname: FName, lname: LName, profilepic: IMAGEBINARY } = await LocalLoginDetails.first();
  const now = new Date();
  const known = { CommentID: -now.getTime(), CreatedOn: serverTimeText(now), CreatedBy, FName, LName, IMAGEBINARY };
  const isListed = (comments: Comment[]) => comments.some(({ DraftID }) => DraftID === sent.DraftID);
  await changeList(commentsOn(PostID), (comments) => (isListed(comments) ? comments : [...comments, { ...PostCommentsListItem.make(), ...known, ...sent }]));
}
