import { boolean, dateTime, long, mandatory, record, text, withDefault } from '../runtime/record';

export const AppFeedback = record('AppFeedback', { Id: long, Comments: text, UserID: long, DateAndTime: dateTime, Feedback: text, UserName: text });

/** What the home screen shows of the member, in one answer. */
export const HomeRefreshMobile = record('HomeRefreshMobile', {
  ProfilePercentage: long,
  NetworkCount: long,
  GroupCount: long,
  UnreadCount: long,
});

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
