import * as actions from '../../app/Gm_Feeds_MCS/serverActions';
import { answer } from '../calls/answer';
import { limit } from '../calls/limits';
import { demand, outcomeOf, success } from '../calls/replies';
import { pageFor } from '../calls/steadyPages';
import { withAuthors } from '../community/feed';
import { notify } from '../community/notifications';
import { isSeenBy, nameOf } from '../community/people';
import { demandPost, isReadBy } from '../community/posts';
import { all, one, run } from '../database';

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

/** The author gets a single unread notification for all likes of a post. It names the last member who liked it. */
function tellOfLikes(authorId: number, postId: number, newFan: number): void {
  const [told] = run`DELETE FROM Notification WHERE MemberID = ${authorId} AND NOT IsRead AND Module = 'Like' AND ReferenceID = ${postId} RETURNING ID`;
  const latest = one<{ ID: number; Others: number }>`
    SELECT Member.ID, count(*) OVER () - 1 AS Others FROM PostLike JOIN Member ON Member.ID = MemberID
    WHERE PostID = ${postId} AND MemberID <> ${authorId} AND ${isSeenBy(authorId)} ORDER BY Member.ID = ${newFan} DESC, LikedOn DESC, Member.ID DESC LIMIT 1`;
  if (!latest || !(told || newFan)) return;
  const { ID, Others } = latest;
  const others = Others === 0 ? ' likes' : Others === 1 ? ' and one other like' : ` and ${Others} others like`;
  notify(authorId, 'Like', postId, `${nameOf(ID)}${others} your post.`, ID);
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
    demand(Comment.trim(), 'Please write something.');
    run`INSERT INTO PostComment (PostID, MemberID, Content, DraftID) VALUES (${Postid}, ${caller.memberId}, ${Comment}, ${DraftID})`;
    notify(authorId, 'Comment', Postid, sentenceOf(caller.memberId, Comment), caller.memberId);
  });
  return { Response };
});

const sentenceOf = (memberId: number, comment: string) => `${nameOf(memberId)} commented on your post: ${comment}`;

answer(actions.DeleteMyComments, ({ commentid }, { memberId }) => {
  const Response = outcomeOf(() => {
    const [deleted] = run<{ PostID: number; Content: string }>`
      DELETE FROM PostComment WHERE ID = ${Number(commentid)} AND MemberID = ${memberId} RETURNING PostID, Content`;
    demand(deleted, 'This comment has already been deleted.');
    withdrawComment(memberId, deleted.PostID, deleted.Content);
  });
  return { Response };
});

/** Only the latest of a member's comments on a post has an unread notification. If it is deleted, the comment before it gets one again. */
function withdrawComment(memberId: number, postId: number, comment: string): void {
  const [told] = run<{ MemberID: number; IsRead: number }>`
    DELETE FROM Notification WHERE Module = 'Comment' AND ReferenceID = ${postId} AND ActorID = ${memberId} AND Content = ${sentenceOf(memberId, comment)}
    RETURNING MemberID, IsRead`;
  const left = one<{ Content: string }>`SELECT Content FROM PostComment WHERE PostID = ${postId} AND MemberID = ${memberId} ORDER BY ID DESC LIMIT 1`;
  if (!told || told.IsRead || !left) return;
  const sentence = sentenceOf(memberId, left.Content);
  const isKnown = one`SELECT 1 FROM Notification WHERE Module = 'Comment' AND ReferenceID = ${postId} AND Content = ${sentence}`;
  if (!isKnown) notify(told.MemberID, 'Comment', postId, sentence, memberId);
}
