import { GetPostsCommentsResponse, PostCommentsListItem } from '../Gm_Feeds_IS/comments';
import { GetMyNotificationsResponse, Notification, NotificationsListItem } from '../Gm_Feeds_IS/notifications';
import { CreatePost, GetGroupPostsResponse, GroupPostsListItem, PostsListItem } from '../Gm_Feeds_IS/posts';
import { GetMyGroupByUser2, GroupListItem2 } from '../Gm_Networking_IS/groups';
import { GetGETReasonMasterResponse, ReasonMasterListItem } from '../Gm_Networking_IS/reports';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { held } from '../runtime/records/held';
import * as own from './records';

/** The types in which this module holds structures. */
export const types = held({
  ...own,
  PostsListItem,
  GroupPostsListItem,
  PostCommentsListItem,
  NotificationsListItem,
  Notification,
  CreatePost,
  GetGroupPostsResponse,
  GetPostsCommentsResponse,
  GetMyNotificationsResponse,
  GroupListItem2,
  GetMyGroupByUser2,
  ReasonMasterListItem,
  GetGETReasonMasterResponse,
  LocalLoginDetails: LocalLoginDetails.row,
});
