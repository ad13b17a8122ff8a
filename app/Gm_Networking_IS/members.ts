import { boolean, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { replyOf, resultOf } from '../runtime/records/replyRecords';

const person = {
  UserID: long,
  FName: text,
  LName: text,
  Title: text,
  SchoolName: text,
  BatchName: text,
  CntryName: text,
  IMAGEBINARY: picture,
  /** The address of the school's badge, or the empty text. */
  BadgeURL: picture,
  /** Whether the caller may write to the member. */
  CanChat: boolean,
};

/** For a pending request: true if the other member sent it. */
const IsAsked = boolean;

// How the caller and the member are connected. Some lists use booleans for this, others use numbers, with 1 for yes.
export const SchoolNtwrkListItem = record('SchoolNtwrkListItem', {
  ...person,
  IsCloseFrnd: long,
  IsPending: long,
  IsAsked,
  /** In a group's member list: the member was invited and hasn't accepted yet. */
  IsInvited: boolean,
});
export const SchoolNtwrkListItem2 = record('SchoolNtwrkListItem2', { ...person, IsCloseFrnd: long, IsPending: boolean, IsAsked });
export const SchoolNtwrkListItem3 = record('SchoolNtwrkListItem3', SchoolNtwrkListItem.fields);
export const SearchUserListItem = record('SearchUserListItem', { ...person, IsClose: long, IsPending: boolean, IsAsked });

/** A member who is connected to the caller, or has a request pending. */
export const FrndReqsListItem = record('FrndReqsListItem', {
  UserID: long,
  FName: text,
  LName: text,
  BatchName: text,
  CntryName: text,
  SchoolName: text,
  IMAGEBINARY: picture,
  DOB: text,
  Title: text,
  BadgeURL: text,
  CanChat: boolean,
});

/** The reply to a member search, and to every change. */
export const Datum = record('Datum', { SearchUserList: list(SearchUserListItem) });
export const Result = record('Result', { ...outcome, Data: Datum, IschangePwd: boolean, Imageid: long }, lowerFirst);
export const SearchMembers = replyOf('SearchMembers', Result);

export const Datum2 = record('Datum2', { SchoolNtwrkList: list(SchoolNtwrkListItem) });
export const Result2 = resultOf('Result2', Datum2);
export const GetGETMySchoolNtwrkResponse = replyOf('GetGETMySchoolNtwrkResponse', Result2);

export const Datum16 = record('Datum16', { SchoolNtwrkList: list(SchoolNtwrkListItem2) });
export const Result17 = resultOf('Result17', Datum16);
export const GetGETMySchoolNtwrkResponse2 = replyOf('GetGETMySchoolNtwrkResponse2', Result17);

export const Datum10 = record('Datum10', { WiderNtwrkList: list(SchoolNtwrkListItem) });
export const Result10 = resultOf('Result10', Datum10);
export const GetGETMyWiderNtwrkResponse = replyOf('GetGETMyWiderNtwrkResponse', Result10);

export const Datum5 = record('Datum5', { CloseNtwrkList: list(FrndReqsListItem) });
export const Result5 = resultOf('Result5', Datum5);
export const GetGETMyCloseNtwrkResponse = replyOf('GetGETMyCloseNtwrkResponse', Result5);

/** Requests that the caller has received. */
export const Datum3 = record('Datum3', { FrndReqsList: list(FrndReqsListItem) });
export const Result3 = resultOf('Result3', Datum3);
export const GetGETMyFrndRequestResponse = replyOf('GetGETMyFrndRequestResponse', Result3);

/** Requests that the caller has sent. */
export const Datum4 = record('Datum4', { PendingFrndReqsList: list(FrndReqsListItem) });
export const Result4 = resultOf('Result4', Datum4);
export const GetGETMyPendingFrndRequestResponse = replyOf('GetGETMyPendingFrndRequestResponse', Result4);

export const Datum6 = record('Datum6', { RecentConnectionsList: list(FrndReqsListItem) });
export const Result6 = record(
  'Result6',
  { ...outcome, Closentwrk: long, Widernetwrk: long, Schoolnetwrk: long, Data: Datum6, IschangePwd: boolean },
  lowerFirst,
);
export const GETNtwrkAnaltcs = replyOf('GETNtwrkAnaltcs', Result6);
