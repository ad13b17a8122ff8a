import { between } from '../Gm_Networking_MCS/members';
import { type ChangedPostAudience, PostAudience, type PostUpdatesettingsRequest2, ReportedUserListItem, SettingsListItem } from '../Gm_Profile_IS/privacy';
import { ask } from '../runtime/calls/call';
import { changeRows } from '../runtime/deeds/changeRows';
import { perform } from '../runtime/deeds/deeds';
import type { ListQuestion, SearchableQuestion } from '../runtime/questions/list';
import type { ToGive } from '../runtime/records/known';
import type { Value } from '../runtime/records/record';
import { occursIn } from '../runtime/texts/search';
import * as server from './serverActions';

type Visibility = Value<typeof SettingsListItem>;
type Audience = Value<typeof PostAudience>;

/** What the member shows of their profile: one row for their own network, and one for everybody else. */
export async function GetSetting(): Promise<Visibility[]> {
  return (await ask(server.GetSettings)).SettingsList;
}

export const visibility: ListQuestion<Visibility> = { name: 'visibility', row: SettingsListItem, key: 'Iswidernetwork', ask: GetSetting, isOnePage: true };

export function showTo({ Iswidernetwork }: Visibility, choices: Partial<Visibility>): Promise<void> {
  return changeRows(
    SettingsListItem,
    (row) => (row.Iswidernetwork === Iswidernetwork ? { ...row, ...choices } : row),
    () => UpdateSetting({ ...choices, Iswidernetwork }),
  );
}

export async function UpdateSetting(Request: ToGive<typeof PostUpdatesettingsRequest2>): Promise<void> {
  await perform(server.UpdateSettings, { Request });
}

/** Which networks see the member's posts, and which may tag the member. */
export async function GetPostAudience(): Promise<Audience[]> {
  return (await ask(server.GetPostAudiences)).Audiences;
}

export const postAudiences: ListQuestion<Audience> = { name: 'post audiences', row: PostAudience, key: 'Act', ask: GetPostAudience, isOnePage: true };

export function admit({ Act }: Audience, choices: Partial<Audience>): Promise<void> {
  return changeRows(
    PostAudience,
    (row) => (row.Act === Act ? { ...row, ...choices } : row),
    () => UpdatePostAudience({ ...choices, Act }),
  );
}

export async function UpdatePostAudience(Request: ToGive<typeof ChangedPostAudience>): Promise<void> {
  await perform(server.UpdatePostAudience, { Request });
}

export async function GET_Blocked_User_ByUserID(): Promise<Value<typeof ReportedUserListItem>[]> {
  return (await ask(server.GET_MyBlockedList)).ReportedUserList;
}

export async function GET_Reported_User_ByUserID(): Promise<Value<typeof ReportedUserListItem>[]> {
  return (await ask(server.GET_MyReportedList)).ReportedUserList;
}

export async function POST_UnblockUser_ByUserID(BlockedUserID: number): Promise<void> {
  await perform(server.POST_UnblockUser, { BlockedUserID: String(BlockedUserID) }, between(BlockedUserID));
}

export const reportedMembers: SearchableQuestion<Value<typeof ReportedUserListItem>> = {
  name: 'reported members',
  row: ReportedUserListItem,
  key: 'UserID',
  ask: GET_Reported_User_ByUserID,
  isOnePage: true,
  fits: ({ FName, LName }, searchText) => occursIn(searchText, `${FName} ${LName}`),
};
