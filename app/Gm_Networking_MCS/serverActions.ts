import {
  AcceptGroup,
  AcceptGroupAsCaller,
  CreateGroup as CreateGroupRequest,
  GetGETAllGroupsResponse,
  GetGETGroupMembersResponse,
  GetGroupBlockedUsersResponse,
  GetMyGroupByUser2,
  GetPendingRequestsInGroupResponse,
  JoinGroup,
  SearchMember,
  UpdateGroup,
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
import { Parting } from '../Gm_Networking_IS/parting';
import { GetMyPostsResponse } from '../Gm_Networking_IS/posts';
import { GetGETReasonMasterResponse, ReportUserByUser } from '../Gm_Networking_IS/reports';
import { UserProfile } from '../Gm_Profile_IS/profile';
import { serverAction } from '../runtime/calls/serverAction';
import { accessToken, clientName, ofAnyMember, ofCaller } from '../runtime/records/known';
import { type AnyRecord, type Fields, integer, long, oneOf, text } from '../runtime/records/record';

const action = <I extends Fields, R extends AnyRecord>(name: string, inputs: I, Response: R) => serverAction('Gm_Networking_MCS', name, inputs, { Response });

const Authorization = accessToken;
const forCaller = { source: clientName, userid: ofCaller(text), Authorization };
const block = { BlockedUserID: text, BlockedBy: ofCaller(text), Authorization };
const ownStanding = { Authorization, Request: AcceptGroupAsCaller };
const anyStanding = { Authorization, Request: AcceptGroup };

// Connections. `Reqfrm` has asked, `Reqto` was asked.
export const CreateFriendRequest = action('CreateFriendRequest', { Reqfrm: ofCaller(text), Reqto: text, Authorization }, SearchMembers);
export const AcceptFriendRequest = action('AcceptFriendRequest', { Reqfrm: text, Reqto: ofCaller(text), Authorization }, SearchMembers);
/** Ends the request or the connection between two members. */
export const IgnoreFriendRequest = action(
  'IgnoreFriendRequest',
  { Reqfrm: ofAnyMember(text), Reqto: ofAnyMember(text), Authorization, Act: Parting },
  SearchMembers,
);
export const GetMyFriendRequest = action('GetMyFriendRequest', forCaller, GetGETMyFrndRequestResponse);
export const GetPendingFriendRequest = action('GetPendingFriendRequest', forCaller, GetGETMyPendingFrndRequestResponse);
export const BlockUser = action('BlockUser', block, SearchMembers);
export const UnBlockUser = action('UnBlockUser', block, SearchMembers);

/** Where to search: everywhere, or only among people who share something with the caller. */
const Among = oneOf('', 'network', 'school', 'group', 'batch', 'location');

/** Rows per page. Nearly everybody's close network fits on one page, so the phone can search it without the server. */
export const pageSizes = { closeNetwork: 500, network: 30, groups: 30, groupMembers: 50 };

// Networks and members. Pages are counted from "0".
export const GetCloseNetwork = action('GetCloseNetwork', { ...forCaller, pgno: text }, GetGETMyCloseNtwrkResponse);
export const GetSchoolNetwork = action('GetSchoolNetwork', { ...forCaller, pgno: text }, GetGETMySchoolNtwrkResponse2);
export const GetMyWiderNetwork = action(
  'GetMyWiderNetwork',
  { source: clientName, userid: ofCaller(text), pageno: text, Authorization },
  GetGETMyWiderNtwrkResponse,
);
export const GetNetworkCounts = action('GetNetworkCounts', forCaller, GETNtwrkAnaltcs);
export const GetRecentConnections = action('GetRecentConnections', forCaller, GETNtwrkAnaltcs);
export const GetMemberProfileWrapper = action('GetMemberProfileWrapper', { userid: ofCaller(text), memberid: text, Authorization }, UserProfile);
export const SearchMembersWrapper = action(
  'SearchMembersWrapper',
  { Source: clientName, searchstring: text, UserID: ofCaller(text), Authorization, totalcount: text, pageno: text, Among },
  SearchMembers,
);
export const GetMyPostsByUserID = action(
  'GetMyPostsByUserID',
  { userid: ofCaller(text), Source: clientName, pgno: text, count: integer, Authorization },
  GetMyPostsResponse,
);

// Groups
/** All groups or, with a search text, only those whose names match. */
export const GetAllGroups = action(
  'GetAllGroups',
  { source: clientName, userid: ofCaller(text), pageno: text, searchstring: text, Authorization },
  GetGETAllGroupsResponse,
);
/** The group with that id, as a list of one; empty if there is none. */
export const GetGroupByID = action('GetGroupByID', { source: clientName, groupid: text, userid: ofCaller(text), Authorization }, GetGETAllGroupsResponse);
export const GetMyGroupByUsers = action('GetMyGroupByUsers', forCaller, GetMyGroupByUser2);
export const CreateGroup = action('CreateGroup', { Authorization, Request: CreateGroupRequest }, SearchMembers);
export const UpdateGroupDetails = action('UpdateGroupDetails', { Authorization, Request: UpdateGroup }, SearchMembers);
export const DeleteCreateGroup = action('DeleteCreateGroup', ownStanding, SearchMembers);
/** A group's members or, with a search text, only those whose names match. */
export const GetGroupMembersList = action(
  'GetGroupMembersList',
  { source: clientName, groupid: text, Authorization, userid: ofCaller(long), pageno: text, searchstring: text },
  GetGETGroupMembersResponse,
);
export const GetGroupsBlockedUsers = action('GetGroupsBlockedUsers', { source: clientName, groupid: text, Authorization }, GetGroupBlockedUsersResponse);

// Joining and leaving groups
export const JoinNewGroup = action('JoinNewGroup', ownStanding, JoinGroup);
export const AcceptGroupRequest = action('AcceptGroupRequest', anyStanding, SearchMembers);
/** Ends an invitation, a request to join or a membership. */
export const IgnoreGroupRequest = action('IgnoreGroupRequest', { ...anyStanding, Act: Parting }, SearchMembers);
export const BlockGroup = action('BlockGroup', ownStanding, SearchMembers);
/** Groups that have invited the caller. */
export const GetMyGroupRequestByUser = action('GetMyGroupRequestByUser', forCaller, SearchMember);
/** Groups that the caller has asked to join. */
export const GetPendingGroupRequest = action('GetPendingGroupRequest', forCaller, SearchMember);
export const GetPendingRequestsForMyGroup = action(
  'GetPendingRequestsForMyGroup',
  { source: clientName, groupid: text, userid: ofCaller(text), Authorization },
  GetPendingRequestsInGroupResponse,
);

// Reports
export const ReportReasonList = action('ReportReasonList', { source: clientName, Authorization }, GetGETReasonMasterResponse);
export const ReportUser = action('ReportUser', { Authorization, Request: ReportUserByUser }, SearchMembers);
export const ReportGroup = action('ReportGroup', { Authorization, Request: ReportUserByUser }, SearchMembers);
