import { ofCaller } from '../runtime/records/known';
import { dateTime, list, long, lowerFirst, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { atMost } from '../runtime/records/sizes';
import { author } from './author';

export const PostCommentsListItem = record('PostCommentsListItem', {
  CommentID: long,
  ...author,
  Comment: text,
  CreatedOn: dateTime,
  /** The id that the phone gave the comment before sending it. */
  DraftID: text,
});
export const Datum2 = record('Datum2', { PostCommentsList: list(PostCommentsListItem) });
export const Result2 = record('Result2', { ...outcome, Data: Datum2 }, lowerFirst);
export const GetPostsCommentsResponse = record('GetPostsCommentsResponse', { Result: Result2 }, lowerFirst);

export const PostCreatePostCommentRequest = record(
  'PostCreatePostCommentRequest',
  { Postid: long, Comment: atMost(500, text), DraftID: text, Createdby: ofCaller(long) },
  lowerFirst,
);
