import { Datum14 } from '../Gm_Profile_IS/preLogin';
import {
  type ChangedPostAudience,
  type PostAudience,
  type PostUpdatesettingsRequest2,
  ReportedUserListItem,
  type SettingsListItem,
} from '../Gm_Profile_IS/privacy';
import { UserDetailItem } from '../Gm_Profile_IS/profile';
import { ask, call } from '../runtime/calls/call';
import type { Question } from '../runtime/questions/answer';
import type { ListQuestion } from '../runtime/questions/list';
import type { ToGive } from '../runtime/records/known';
import type { Value } from '../runtime/records/record';
import { occursIn } from '../runtime/texts/search';
import * as server from './serverActions';

/** Some members, as guests may see them. */
export async function GetpeopleList(searchstring = ''): Promise<Value<typeof UserDetailItem>[]> {
  return (await ask(server.Get_PeopleList, { searchstring })).PeopleList;
}

export function GetSchool(SchoolID: number): Promise<Value<typeof Datum14>> {
  return ask(server.GetSchoolDetails, { SchoolID: String(SchoolID) });
}

/** What the member shows to the own network, and what to the wider one. */
export async function GetSetting(): Promise<Value<typeof SettingsListItem>[]> {
  return (await ask(server.GetSettings)).SettingsList;
}

export async function UpdateSetting(Request: ToGive<typeof PostUpdatesettingsRequest2>): Promise<void> {
  await call(server.UpdateSettings, { Request });
}

/** Which networks see the member's posts, and which may tag the member. */
export async function GetPostAudience(): Promise<Value<typeof PostAudience>[]> {
  return (await ask(server.GetPostAudiences)).Audiences;
}

export async function UpdatePostAudience(Request: ToGive<typeof ChangedPostAudience>): Promise<void> {
  await call(server.UpdatePostAudience, { Request });
}

export async function GET_Blocked_User_ByUserID(): Promise<Value<typeof ReportedUserListItem>[]> {
  return (await ask(server.GET_MyBlockedList)).ReportedUserList;
}

export async function GET_Reported_User_ByUserID(): Promise<Value<typeof ReportedUserListItem>[]> {
  return (await ask(server.GET_MyReportedList)).ReportedUserList;
}

export async function POST_UnblockUser_ByUserID(BlockedUserID: number): Promise<void> {
  await call(server.POST_UnblockUser, { BlockedUserID: String(BlockedUserID) });
}

/** Some members, for guests, who find all others by their names and schools. */
export const peopleForGuests: ListQuestion<Value<typeof UserDetailItem>> = {
  name: 'people',
  row: UserDetailItem,
  key: 'UserID',
  ask: () => GetpeopleList(),
  find: GetpeopleList,
  fits: ({ FName, LName, SCHOOLNAME, SchoolName2 }, sought) => occursIn(sought, `${FName} ${LName}`, SCHOOLNAME, SchoolName2),
  isOnePage: true,
};

export const schoolWith = (SchoolID: number): Question<Value<typeof Datum14>> => ({
  name: `school ${SchoolID}`,
  kind: Datum14,
  ask: () => GetSchool(SchoolID),
});

export const reportedMembers: ListQuestion<Value<typeof ReportedUserListItem>> = {
  name: 'reported members',
  row: ReportedUserListItem,
  key: 'UserID',
  ask: GET_Reported_User_ByUserID,
  isOnePage: true,
  fits: ({ FName, LName }, sought) => occursIn(sought, `${FName} ${LName}`),
};
