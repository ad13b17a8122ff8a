import * as actions from '../../app/Gm_Feeds_MCS/serverActions';
import { answer } from '../calls/answer';
import { limit } from '../calls/limits';
import { demand, outcomeOf, success } from '../calls/replies';
import { pageFor } from '../calls/steadyPages';
import { withAuthors } from '../community/feed';
import { groupsOf } from '../community/groups';
import { notify } from '../community/notifications';
import { isSeenBy, nameOf } from '../community/people';
import { demandPost, isReadBy } from '../community/posts';
import { all, one, run, sql } from '../database';

answer(actions.CreatePostLike, ({ postid, isliked }, caller) => {
  const id = Number(postid);
  const Response = outcomeOf(() => {
    const authorId = demandPost(caller.memberId, id);
    const [changed] = isliked
      ? run`INSERT OR IGNORE INTO PostLike (PostID, MemberID) VALUES (${id}, ${caller.memberId}) RETURNING PostID`
      : run`DELETE FROM PostLike WHERE PostID = ${id} AND MemberID = ${caller.memberId} RETURNING PostID`;
    if (changed && authorId !== caller.memberId) tellOfLikes(authorId, id, isliked ? caller.memberId : 0);
  });
  return { Response };
});

/**
 * The author gets a single unread notification for all likes of a post. It names the last member who liked it. If a like was taken back,
 * it is only corrected: a new one would make the author's phone ring.
 */
function tellOfLikes(authorId: number, postId: number, newFan: number): void {
  const isUnread = sql`MemberID = ${authorId} AND NOT IsRead AND Module = 'Like' AND ReferenceID = ${postId}`;
  const latest = one<{ ID: number; Others: number }>`
    SELECT Member.ID, count(*) OVER () - 1 AS Others FROM PostLike JOIN Member ON Member.ID = MemberID
    WHERE PostID = ${postId} AND MemberID <> ${authorId} AND ${isSeenBy(authorId)} ORDER BY Member.ID = ${newFan} DESC, LikedOn DESC, Member.ID DESC LIMIT 1`;
  if (newFan || !latest) run`DELETE FROM Notification WHERE ${isUnread}`;
  if (!latest) return;
  const { ID, Others } = latest;
  const others = Others === 0 ? ' likes' : Others === 1 ? ' and one other like' : ` and ${Others} others like`;
  const sentence = `${nameOf(ID)}${others} your post.`;
  if (newFan) notify(authorId, 'Like', postId, sentence, ID);
  else run`UPDATE Notification SET Content = ${sentence}, ActorID = ${ID} WHERE ${isUnread}`;
}

const maxComments = 500;

/** Pages run from the latest comments to the oldest. Within a page, the oldest comment comes first. */
answer(actions.GetPostComments, ({ Postid, pgno, count }, caller) => {
  const [id, postId] = [caller.memberId, Number(Postid)];
  const size = Math.min(Math.max(count, 1), maxComments);
  const comments = pageFor(
    caller,
    { list: `comments on post ${postId}, ${size} a page`, page: pgno, size, start: { CommentID: Number.MAX_SAFE_INTEGER } },
    ({ CommentID }, skipped) => all<{ CommentID: number; CreatedBy: number; Comment: string; CreatedOn: string; DraftID: string }>`
    SELECT PostComment.ID AS CommentID, PostComment.MemberID AS CreatedBy, PostComment.Content AS Comment, PostComment.CreatedOn, DraftID
    FROM PostComment JOIN Post ON Post.ID = PostID JOIN Member ON Member.ID = PostComment.MemberID
    WHERE PostID = ${postId} AND PostComment.ID < ${CommentID} AND ${isSeenBy(id)} AND ${isReadBy(id)}
    ORDER BY PostComment.ID DESC LIMIT ${size} OFFSET ${skipped}`,
  );
  return { Response: success({ PostCommentsList: withAuthors(id, comments.reverse()) }) };
});

/** Only stops floods of comments: nobody writes this fast. */
const comments = limit(60, 10);

answer(actions.CreatePostComment, ({ Request: { Postid, Comment, DraftID } }, caller) => {
  comments.count(String(caller.memberId));
  const Response = outcomeOf(() => {
    const authorId = demandPost(caller.memberId, Postid);
    demand(mayComment(caller.memberId, Postid), 'Only members of the group can comment in it.');
    demand(Comment.trim(), 'Please write something.');
    run`INSERT INTO PostComment (PostID, MemberID, Content, DraftID) VALUES (${Postid}, ${caller.memberId}, ${Comment}, ${DraftID})`;
    notify(authorId, 'Comment', Postid, sentenceOf(caller.memberId, Comment), caller.memberId);
  });
  return { Response };
});

/** Authors who have left a group can still read their posts in it, but no longer write there. */
const mayComment = (memberId: number, postId: number) =>
  one`SELECT 1 FROM Post WHERE ID = ${postId} AND (Audience <> 'group' OR AudienceID IN (${groupsOf(memberId)}))`;

const quoted = (comment: string) => ` commented on your post: ${comment}`;
const sentenceOf = (memberId: number, comment: string) => nameOf(memberId) + quoted(comment);

answer(actions.DeleteMyComments, ({ commentid }, { memberId }) => {
  const Response = outcomeOf(() => {
    const [deleted] = run<{ PostID: number; Content: string }>`
      DELETE FROM PostComment WHERE ID = ${Number(commentid)} AND MemberID = ${memberId} RETURNING PostID, Content`;
    demand(deleted, 'This comment has already been deleted.');
    withdrawComment(memberId, deleted.PostID, deleted.Content);
  });
  return { Response };
});

/** Only the latest of a member's comments on a post has an unread notification. If it is deleted, the notification shows the comment before it. */
function withdrawComment(memberId: number, postId: number, comment: string): void {
  // Compares only the end of the sentence, because the member may have changed their name since. The `+` keeps SQLite from reading
  // everything that the member has caused.
  const isAbout = (text: string) => sql`
    Module = 'Comment' AND ReferenceID = ${postId} AND +ActorID = ${memberId} AND substr(Content, -length(${quoted(text)})) = ${quoted(text)}`;
  const left = one<{ Content: string }>`SELECT Content FROM PostComment WHERE PostID = ${postId} AND MemberID = ${memberId} ORDER BY ID DESC LIMIT 1`;
  if (left?.Content === comment) return;
  const isToTell = left && !one`SELECT 1 FROM Notification WHERE ${isAbout(left.Content)}`;
  // A new notification would make the author's phone ring.
  if (isToTell) run`UPDATE Notification SET Content = ${sentenceOf(memberId, left.Content)} WHERE NOT IsRead AND ${isAbout(comment)}`;
  run`DELETE FROM Notification WHERE ${isAbout(comment)}`;
}
