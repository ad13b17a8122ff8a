/*
 * Declares flat records for feedback, the home screen's counts, visibility settings, sign-in
 * entries and school data. Each stands alone: none contains another record or passes a function
 * that renames its fields.
 */
import { ofCaller } from '../runtime/records/known';
import { binary, boolean, dateTime, integer, long, mandatory, record, text, withDefault } from '../runtime/records/record';
import { paragraph } from '../runtime/records/sizes';

export const AppFeedback = record('AppFeedback', {
  Id: long,
  Comments: paragraph,
  UserID: ofCaller(long),
  DateAndTime: dateTime,
  Feedback: text,
  UserName: text,
});

/** What the home screen shows about the member, in one answer. */
export const HomeRefreshMobile = record('HomeRefreshMobile', {
  ProfilePercentage: long,
  NetworkCount: long,
  GroupCount: long,
  UnreadCount: long,
});

/**
 * The default is true, so a flag that has no value counts as permission. Hiding something takes an
 * explicit false.
 */
const shown = withDefault(boolean, true);

/** What a member lets one audience see and do. */
export const UserWideNetworkSettings = record('UserWideNetworkSettings', {
  Id: mandatory(long),
  IsShowProfilePic: shown,
  IsShowAboutMe: shown,
  IsShowCurrency: shown,
  IsShowJobTitle: shown,
  IsShowEmailID: shown,
  IsShowMobileNumber: shown,
  IsShowProfileInfo: shown,
  IsShowAchievements: shown,
  IsDisplayPost: mandatory(shown),
  IsAllowTag: mandatory(shown),
  UserID: mandatory(long),
});

// Nothing on the phone uses the records below.

export const SocialLoginEntries = record('SocialLoginEntries', {
  Id: mandatory(long),
  FirstName: text,
  LastName: text,
  SocialType: text,
  SocialProfileId: text,
  ProfilePicture: text,
  Email: text,
});
/**
 * Each field is text here, even the ids and flags. `SchoolListItem` in the guest content has the
 * same field names but uses numbers, booleans and a picture, so the two can't be exchanged.
 */
export const SchoollistResponse = record('SchoollistResponse', {
  BSU_ID: text,
  BSU_SHORTNAME: text,
  BSU_NAME: text,
  BSU_COUNTRY_ID: text,
  BSU_EMAIL: text,
  BSU_bVESKSCHOOL: text,
  BSU_bASIANSCHOOL: text,
  BSU_CITY: text,
  SchoolLogo: text,
});
/**
 * Shares its name with a table in the phone's `localTables`, so check the import path before using
 * it.
 */
export const LocalCountryList = record('LocalCountryList', { Id: mandatory(long), CountryName: text, CountryCode: text, CountryISO: text });
export const Profile_Block = record('Profile_Block', {
  Name: text,
  Title: text,
  Institute_Name: text,
  Connection_List: text,
  Connection_Count: integer,
  Group_List: text,
  Group_Count: integer,
  Completed_Percentage: integer,
  Profile_Image: text,
  School_Logo: text,
  imageid: long,
});
export const YearofPassing = record('YearofPassing', {
  Id: mandatory(integer),
  Label: mandatory(text),
  Order: mandatory(integer),
  Is_Active: mandatory(boolean),
});
export const Response_Msg = record('Response_Msg', { Flag: boolean, Message: text });
/**
 * `UserID` is text here, while the settings and feedback above hold it as a long.
 */
export const Change_Profile_Pic = record('Change_Profile_Pic', { IMG_ID: long, UserID: text, IMG: binary });
