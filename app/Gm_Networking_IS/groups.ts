import { clientName, ofAnyMember, ofCaller } from '../runtime/records/known';
import { as, binary, boolean, changes, dateTime, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { replyOf, resultOf } from '../runtime/records/replyRecords';
import { atMost, paragraph } from '../runtime/records/sizes';
import { SchoolNtwrkListItem, SchoolNtwrkListItem3 } from './members';

/** Any group, with the caller's membership or request. */
export const AllGroupListItem = record('AllGroupListItem', {
  GroupID: long,
  GroupName: text,
  TOTALMEMBERS: long,
  AboutGroup: text,
  IMG: picture,
  Isopen: boolean,
  IsMember: boolean,
  IsPending: boolean,
  /** The caller was invited and hasn't accepted yet. */
  IsInvited: boolean,
  IsAdmin: boolean,
  IsSchool: boolean,
  /** The id of the member who created it. */
  CreatedBy: text,
  CanUserAdd: boolean,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  /** The caller may ask to join. */
  isClose: boolean,
  /** The caller has blocked the group. */
  IsBlocked1: boolean,
});

/** One of the caller's own groups. */
export const GroupListItem = record('GroupListItem', {
  GroupID: long,
  GroupName: text,
  TOTALMEMBERS: long,
  AboutGroup: text,
  IMG: picture,
  CreatedBy: text,
  Isopen: boolean,
  IsAdmin: boolean,
});
export const GroupListItem2 = record('GroupListItem2', GroupListItem.fields);

/** A group that has invited the caller, or that the caller has asked to join. */
export const GroupRequestsListItem = record('GroupRequestsListItem', {
  GroupID: long,
  GroupName: text,
  TOTALMEMBERS: long,
  IMG: picture,
  AboutGroup: text,
  CreatedOn: dateTime,
});

export const GroupBlockedUserListItem = record('GroupBlockedUserListItem', { BLOCKEDUSERIDS: long });

export const Datum13 = record('Datum13', { AllGroupList: list(AllGroupListItem) });
export const Result14 = resultOf('Result14', Datum13);
export const GetGETAllGroupsResponse = replyOf('GetGETAllGroupsResponse', Result14);

export const Datum7 = record('Datum7', { GroupItemList: as('PendingFrndReqsList', list(GroupListItem)) });
export const Result7 = resultOf('Result7', Datum7);
export const GetMyGroupByUser = record('GetMyGroupByUser', { Result: Result7 });

export const Datum8 = record('Datum8', { GroupList: list(GroupListItem2) });
export const Result8 = resultOf('Result8', Datum8);
export const GetMyGroupByUser2 = replyOf('GetMyGroupByUser2', Result8);

export const Datum11 = record('Datum11', { GroupRequestsList: list(GroupRequestsListItem) });
export const Result11 = resultOf('Result11', Datum11);
export const SearchMember = replyOf('SearchMember', Result11);

export const Datum9 = record('Datum9', { GroupMembersList: list(SchoolNtwrkListItem) });
export const Result9 = resultOf('Result9', Datum9);
export const GetGETGroupMembersResponse = replyOf('GetGETGroupMembersResponse', Result9);

export const Datum17 = record('Datum17', { GroupMembersList: list(SchoolNtwrkListItem3) });
export const Result18 = resultOf('Result18', Datum17);

/** Members who have asked to join a group. */
export const Datum14 = record('Datum14', { GroupRequestsList: list(SchoolNtwrkListItem) });
export const Result15 = resultOf('Result15', Datum14);
export const GetPendingRequestsInGroupResponse = replyOf('GetPendingRequestsInGroupResponse', Result15);

export const Datum18 = record('Datum18', { GroupBlockedUserList: list(GroupBlockedUserListItem) });
export const Result19 = resultOf('Result19', Datum18);
export const GetGroupBlockedUsersResponse = replyOf('GetGroupBlockedUsersResponse', Result19);

export const Result12 = resultOf('Result12', text);
export const JoinGroup = replyOf('JoinGroup', Result12);

/** The group and the member that an action is about. The member need not be the caller. */
export const AcceptGroup = record('AcceptGroup', { GroupID: long, UserID: ofAnyMember(long), Source: clientName }, lowerFirst);
/** The same, for actions that can only be about the caller. */
export const AcceptGroupAsCaller = record('AcceptGroup', { ...AcceptGroup.fields, UserID: ofCaller(long) }, lowerFirst);

/** A new group. */
export const CreateGroup = record(
  'CreateGroup',
  {
    Name: atMost(80, text),
    Aboutgroup: paragraph,
    Imgbase64: binary,
    Schoolid: long,
    Batchid: long,
    IsOpen: boolean,
    IsUserAllowedToAdd: boolean,
    Createdby: ofCaller(long),
    GroupMembers: atMost(10_000, list(long)),
    Source: clientName,
    Groupid: long,
  },
  lowerFirst,
);

/** Changes to the group with the id `Groupid`. Without a new picture, the group keeps the old one. */
export const UpdateGroup = record(
  'UpdateGroup',
  {
    ...CreateGroup.fields,
    ...changes({ Name: CreateGroup.fields.Name, Aboutgroup: CreateGroup.fields.Aboutgroup, IsOpen: boolean }),
    RemoveMemberList: CreateGroup.fields.GroupMembers,
  },
  lowerFirst,
);
