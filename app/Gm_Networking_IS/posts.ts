import { dateTime, list, long, lowerFirst, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { replyOf } from '../runtime/records/replyRecords';

export const PostsListItem = record('PostsListItem', { POSTID: long, CreatedBy: long, Content: text, CreatedOn: dateTime });
export const Datum15 = record('Datum15', { PostsList: list(PostsListItem) });
export const Result16 = record('Result16', { ...outcome, Data: Datum15 }, lowerFirst);
export const GetMyPostsResponse = replyOf('GetMyPostsResponse', Result16);
