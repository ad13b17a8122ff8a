/*
 * Describes privacy settings, post audiences, and the lists of blocked or reported people.
 * Settings exist once per audience, and a flag selects which of the two is meant; audiences for
 * posts are selected by the act instead. Replies nest as in the other profile files, while
 * requests for changes wrap only the changeable fields in `changes`, leaving out those that say
 * whose settings or which audience is meant.
 */
import { ofCaller } from '../runtime/records/known';
import { as, boolean, changes, dateTime, list, long, lowerFirst, mandatory, oneOf, picture, record, text, type Value } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { UserDetailItem } from './profile';

/** What a member shows to one audience: either the people they are connected to, or everybody else. */
export const SettingsListItem = record('SettingsListItem', {
  ID: long,
  UserID: long,
  Profilepic: boolean,
  Aboutme: boolean,
  Currentcountry: boolean,
  Jobtitle: as('jobtitle', boolean),
  EmailID: boolean,
  Mobilenumber: boolean,
  Profileinfo: boolean,
  Acheivements: boolean,
  /** The full home address. */
  Address: boolean,
  Createdon: as('createdon', dateTime),
  Updatedon: as('updatedon', dateTime),
  Iswidernetwork: as('iswidernetwork', boolean),
});
export const Datum13 = record('Datum13', { SettingsList: list(SettingsListItem) });
export const Result10 = record('Result10', { ...outcome, Data: Datum13, IschangePwd: boolean }, lowerFirst);
export const GetSettingsAccessibilityResponse = record('GetSettingsAccessibilityResponse', { Result: Result10 }, lowerFirst);

/**
 * `Iswidernetwork` selects the audience, so it stays outside `changes`. The JSON names differ from
 * those in the reply: `Profilepic` is sent as `profilepic` but read as `Profilepic` in
 * `SettingsListItem`.
 */
export const PostUpdatesettingsRequest2 = record(
  'PostUpdatesettingsRequest2',
  {
    Userid: ofCaller(long),
    Iswidernetwork: boolean,
    ...changes({
      Profilepic: boolean,
      Aboutme: boolean,
      Currentcountry: boolean,
      Jobtitle: boolean,
      EmailID: boolean,
      Mobilenumber: boolean,
      Profileinfo: boolean,
      Acheivements: boolean,
      Address: boolean,
    }),
  },
  lowerFirst,
);

/**
 * The value checks the field at run time and the type of the same name serves the compiler, so
 * adding an act here extends both.
 */
const PostAct = mandatory(oneOf('see', 'tag'));
export type PostAct = Value<typeof PostAct>;

/**
 * Shared by the full record and the change, so that a network added here appears in both.
 */
const networks = { IsCloseNetwork: boolean, IsSchoolNetwork: boolean, IsWiderNetwork: boolean };
/** Which networks may see a member's posts, or tag the member in theirs. */
export const PostAudience = record('PostAudience', { Act: PostAct, ...networks });
/**
 * `Act` remains mandatory because the flags mean nothing without it. For example, an `Act` of
 * 'tag' with only `IsWiderNetwork` given concerns one flag of the tagging audience.
 */
export const ChangedPostAudience = record('ChangedPostAudience', { Act: PostAct, ...changes(networks) });

/** A member whom the caller has blocked or reported. */
export const ReportedUserListItem = record('ReportedUserListItem', {
  UserID: long,
  FName: text,
  LName: text,
  SchoolName: text,
  IMAGEBINARY: picture,
  CreatedOn: dateTime,
});
export const Datum10 = record('Datum10', { ReportedUserList: list(ReportedUserListItem) });
export const Result7 = record('Result7', { ...outcome, Data: Datum10, IschangePwd: boolean }, lowerFirst);
export const GetMyBlockedUsersByUsersResponse = record('GetMyBlockedUsersByUsersResponse', { Result: Result7 }, lowerFirst);
/**
 * Has the same shape as `Datum10`, but belongs to a separate reply, which ends in `Master3`.
 */
export const Datum11 = record('Datum11', { ReportedUserList: list(ReportedUserListItem) });
export const Result8 = record('Result8', { ...outcome, Data: Datum11, IschangePwd: boolean }, lowerFirst);
export const Master3 = record('Master3', { Result: Result8 }, lowerFirst);

export const Datum12 = record('Datum12', { PeopleList: list(UserDetailItem) });
export const Result9 = record('Result9', { ...outcome, Data: Datum12, IschangePwd: boolean }, lowerFirst);
export const GetPeopleListResponse = record('GetPeopleListResponse', { Result: Result9 }, lowerFirst);
