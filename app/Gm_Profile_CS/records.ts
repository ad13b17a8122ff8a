import { dateTime, long, record, text } from '../runtime/record';

export const AppFeedback = record('AppFeedback', { Id: long, Comments: text, UserID: long, DateAndTime: dateTime, Feedback: text, UserName: text });

/** What the home screen shows of the member, in one answer. */
export const HomeRefreshMobile = record('HomeRefreshMobile', {
  ProfilePercentage: long,
  NetworkCount: long,
  GroupCount: long,
  UnreadCount: long,
});
