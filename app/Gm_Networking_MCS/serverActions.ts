import {
  AcceptGroup,
  CreateGroup as CreateGroupRequest,
  GetGETAllGroupsResponse,
  GetGETGroupMembersResponse,
  GetGroupBlockedUsersResponse,
  GetMyGroupByUser2,
  GetPendingRequestsInGroupResponse,
  JoinGroup,
  SearchMember,
} from '../Gm_Networking_IS/groups';
import {
  GETNtwrkAnaltcs,
  GetGETMyCloseNtwrkResponse,
  GetGETMyFrndRequestResponse,
  GetGETMyPendingFrndRequestResponse,
  GetGETMySchoolNtwrkResponse2,
  GetGETMyWiderNtwrkResponse,
  SearchMembers,
} from '../Gm_Networking_IS/members';
import { GetMyPostsResponse } from '../Gm_Networking_IS/posts';
import { GetGETReasonMasterResponse, ReportUserByUser } from '../Gm_Networking_IS/reports';
import { UserProfile } from '../Gm_Profile_IS/profile';
import { serverAction } from '../runtime/calls/serverAction';
import { type AnyRecord, type Fields, integer, long, text } from '../runtime/records/record';

const action = <I extends Fields, R extends AnyRecord>(name: string, inputs: I, Response: R) => serverAction('Gm_Networking_MCS', name, inputs, { Response });

/** The access token. */
const Authorization = text;
const ofCaller = { source: text, userid: text, Authorization };
/** Who asked for the connection, and who was asked. */
const connection = { Reqfrm: text, Reqto: text, Authorization };
const block = { BlockedUserID: text, BlockedBy: text, Authorization };
const groupRequest = { Authorization, Request: AcceptGroup };

// Connections
export const CreateFriendRequest = action('CreateFriendRequest', connection, SearchMembers);
export const AcceptFriendRequest = action('AcceptFriendRequest', connection, SearchMembers);
/** Ends what is between the two, whichever of them is named first. */
export const IgnoreFriendRequest = action('IgnoreFriendRequest', connection, SearchMembers);
export const GetMyFriendRequest = action('GetMyFriendRequest', ofCaller, GetGETMyFrndRequestResponse);
export const GetPendingFriendRequest = action('GetPendingFriendRequest', ofCaller, GetGETMyPendingFrndRequestResponse);
export const BlockUser = action('BlockUser', block, SearchMembers);
export const UnBlockUser = action('UnBlockUser', block, SearchMembers);

// Networks and members. Pages count from "0".
export const GetCloseNetwork = action('GetCloseNetwork', ofCaller, GetGETMyCloseNtwrkResponse);
export const GetSchoolNetwork = action('GetSchoolNetwork', { ...ofCaller, pgno: text }, GetGETMySchoolNtwrkResponse2);
export const GetMyWiderNetwork = action('GetMyWiderNetwork', { source: text, userid: text, pageno: text, Authorization }, GetGETMyWiderNtwrkResponse);
export const GetNetworkCounts = action('GetNetworkCounts', ofCaller, GETNtwrkAnaltcs);
export const GetRecentConnections = action('GetRecentConnections', ofCaller, GETNtwrkAnaltcs);
export const GetMemberProfileWrapper = action('GetMemberProfileWrapper', { userid: text, memberid: text, Authorization }, UserProfile);
export const SearchMembersWrapper = action(
  'SearchMembersWrapper',
  /** `Among` narrows the search; the empty text looks everywhere. */
  { Source: text, searchstring: text, UserID: text, Authorization, totalcount: text, Among: text },
  SearchMembers,
);
export const GetMyPostsByUserID = action('GetMyPostsByUserID', { userid: text, Source: text, pgno: text, count: integer, Authorization }, GetMyPostsResponse);

// Groups
export const GetAllGroups = action('GetAllGroups', { source: text, userid: text, pageno: text, Authorization }, GetGETAllGroupsResponse);
/** The one group of that id, as a list without rows where there is none. */
export const GetGroupByID = action('GetGroupByID', { source: text, groupid: text, userid: text, Authorization }, GetGETAllGroupsResponse);
export const GetMyGroupByUsers = action('GetMyGroupByUsers', ofCaller, GetMyGroupByUser2);
export const CreateGroup = action('CreateGroup', { Authorization, Request: CreateGroupRequest }, SearchMembers);
export const UpdateGroupDetails = action('UpdateGroupDetails', { Authorization, Request: CreateGroupRequest }, SearchMembers);
export const DeleteCreateGroup = action('DeleteCreateGroup', groupRequest, SearchMembers);
export const GetGroupMembersList = action('GetGroupMembersList', { source: text, groupid: text, Authorization, userid: long }, GetGETGroupMembersResponse);
export const GetGroupsBlockedUsers = action('GetGroupsBlockedUsers', { source: text, groupid: text, Authorization }, GetGroupBlockedUsersResponse);

// Ways into a group and out of it
export const JoinNewGroup = action('JoinNewGroup', groupRequest, JoinGroup);
export const AcceptGroupRequest = action('AcceptGroupRequest', groupRequest, SearchMembers);
/** Ends whatever is between the group and the member: an invitation, a request to join, or the membership. */
export const IgnoreGroupRequest = action('IgnoreGroupRequest', groupRequest, SearchMembers);
export const BlockGroup = action('BlockGroup', groupRequest, SearchMembers);
/** Groups that invited the caller. */
export const GetMyGroupRequestByUser = action('GetMyGroupRequestByUser', ofCaller, SearchMember);
/** Groups that the caller asked to join. */
export const GetPendingGroupRequest = action('GetPendingGroupRequest', ofCaller, SearchMember);
export const GetPendingRequestsForMyGroup = action(
  'GetPendingRequestsForMyGroup',
  { source: text, groupid: text, userid: text, Authorization },
  GetPendingRequestsInGroupResponse,
);

// Reports
export const ReportReasonList = action('ReportReasonList', { source: text, Authorization }, GetGETReasonMasterResponse);
export const ReportUser = action('ReportUser', { Authorization, Request: ReportUserByUser }, SearchMembers);
export const ReportGroup = action('ReportGroup', { Authorization, Request: ReportUserByUser }, SearchMembers);
