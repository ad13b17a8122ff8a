import type { Masters } from '../Gm_Profile_IS/masters';
import type { GetSchoolDataResponse } from '../Gm_Profile_IS/preLogin';
import type { GetMyBlockedUsersByUsersResponse, GetPeopleListResponse, Master3, PostUpdatesettingsRequest2 } from '../Gm_Profile_IS/privacy';
import type { Value } from '../runtime/record';
import { clientKind } from './clientKind';
import { withToken } from './GetToken';
import { LocalLoginDetails } from './localTables';
import * as server from './serverActions';

const Source = clientKind;

const currentMember = async () => String((await LocalLoginDetails.first()).userID);

/** Some members, as guests may see them. */
export function GetpeopleList(): Promise<{ Response: Value<typeof GetPeopleListResponse> }> {
  return withToken((Authorization) => server.Get_PeopleList({ Source, Authorization }));
}

export function GetSchool(SchoolID: number): Promise<{ Response: Value<typeof GetSchoolDataResponse> }> {
  return withToken((Authorization) => server.GetSchoolDetails({ SchoolID: String(SchoolID), Authorization }));
}

export function UpdateSetting(Request: Value<typeof PostUpdatesettingsRequest2>): Promise<{ Response: Value<typeof Masters> }> {
  return withToken((Authorization) => server.UpdateSettings({ Authorization, Request }));
}

export async function GET_Blocked_User_ByUserID(): Promise<{ Response: Value<typeof GetMyBlockedUsersByUsersResponse> }> {
  const UserID = await currentMember();
  return withToken((Authorization) => server.GET_MyBlockedList({ Source, UserID, Authorization }));
}

export async function GET_Reported_User_ByUserID(): Promise<{ Response: Value<typeof Master3> }> {
  const UserID = await currentMember();
  return withToken((Authorization) => server.GET_MyReportedList({ Source, UserID, Authorization }));
}

export async function POST_UnblockUser_ByUserID(BlockedUserID: number): Promise<{ Response: Value<typeof Masters> }> {
  const BlockedBy = await currentMember();
  return withToken((Authorization) => server.POST_UnblockUser({ BlockedUserID: String(BlockedUserID), BlockedBy, Authorization }));
}
