import { GetPostsCommentsResponse, PostCreatePostCommentRequest } from '../Gm_Feeds_IS/comments';
import { GetMyNotificationsResponse, Notification } from '../Gm_Feeds_IS/notifications';
import { CreatePost as Answer, CreatePost2, GetGroupPostsResponse, PostCreatePostRequest, PostReportPostRequest } from '../Gm_Feeds_IS/posts';
import { GetGETMyCloseNtwrkResponse } from '../Gm_Networking_IS/members';
import { serverAction } from '../runtime/calls/serverAction';
import { accessToken, clientName, ofCaller } from '../runtime/records/known';
import { type AnyRecord, boolean, type Fields, integer, long, text } from '../runtime/records/record';

const action = <I extends Fields, R extends AnyRecord>(name: string, inputs: I, Response: R) => serverAction('Gm_Feeds_MCS', name, inputs, { Response });

const Authorization = accessToken;
/** Pages are counted from "0". */
const page = { Source: clientName, pgno: text, count: integer, Authorization };

// Posts
export const GetAllPost = action('GetAllPost', { userid: ofCaller(text), ...page }, CreatePost2);
/** The post with that id, as a list of one; empty if the caller may not read it. */
export const GetPostByID = action('GetPostByID', { userid: ofCaller(text), Source: clientName, postid: text, Authorization }, CreatePost2);
export const GetGroupPost = action('GetGroupPost', { userid: ofCaller(text), groupid: text, ...page }, GetGroupPostsResponse);
/** The posts of the member `userid` that `viewdby` may see. */
export const GetMyPostWrapper = action('GetMyPostWrapper', { userid: text, ...page, viewdby: ofCaller(text) }, Answer);
export const CreatePost = action('CreatePost', { Authorization, Request: PostCreatePostRequest }, Answer);
export const taggablePerPage = 200;
/**
 * Close connections who may read what the caller posts for that audience, and who let the caller tag them. With a search text, only
 * those whose names match. Pages are counted from "0".
 */
export const GetPeopleToTag = action(
  'GetPeopleToTag',
  { userid: ofCaller(text), IsGroup: boolean, Groupid: long, IsSchoolNetwork: boolean, pgno: text, searchstring: text, Authorization },
  GetGETMyCloseNtwrkResponse,
);
export const DeleteMyPost = action('DeleteMyPost', { userid: ofCaller(text), Source: clientName, postid: text, Authorization }, Answer);
export const ReportPost = action('ReportPost', { Authorization, Request: PostReportPostRequest }, Answer);

// Likes and comments
export const CreatePostLike = action('CreatePostLike', { postid: text, likedby: ofCaller(text), Authorization, isliked: boolean }, Answer);
export const GetPostComments = action('GetPostComments', { Postid: text, ...page, userid: ofCaller(long) }, GetPostsCommentsResponse);
export const CreatePostComment = action('CreatePostComment', { Authorization, Request: PostCreatePostCommentRequest }, Answer);
export const DeleteMyComments = action('DeleteMyComments', { userid: ofCaller(text), Source: clientName, commentid: text, Authorization }, Answer);

// Notifications
export const GetNotification = action('GetNotification', { userid: ofCaller(text), ...page }, GetMyNotificationsResponse);
export const ReadUnreadNotification = action('ReadUnreadNotification', { Authorization, Request: Notification }, Answer);
export const DeleteNotifications = action('DeleteNotifications', { Authorization, Request: Notification }, Answer);
export const GetUnreadCounts = action('GetUnreadCounts', { userid: ofCaller(text), Source: clientName, Authorization }, Answer);
