import { Datum14 } from '../Gm_Profile_IS/preLogin';
import { UserDetailItem } from '../Gm_Profile_IS/profile';
import { ask } from '../runtime/calls/call';
import type { Question } from '../runtime/questions/answer';
import type { SearchableQuestion } from '../runtime/questions/list';
import type { Value } from '../runtime/records/record';
import { dateTimeText } from '../runtime/texts/format';
import { occursIn } from '../runtime/texts/search';
import { OnBoardingScreen } from './localTables';
import * as server from './serverActions';

export async function GetpeopleList(searchstring = ''): Promise<Value<typeof UserDetailItem>[]> {
  return (await ask(server.Get_PeopleList, { searchstring })).PeopleList;
}

export function GetSchool(SchoolID: number): Promise<Value<typeof Datum14>> {
  return ask(server.GetSchoolDetails, { SchoolID: String(SchoolID) });
}

/** The newest members, as far as guests may see them. A search by name or school finds the others too. */
export const peopleForGuests: SearchableQuestion<Value<typeof UserDetailItem>> = {
  name: 'people',
  row: UserDetailItem,
  key: 'UserID',
  ask: () => GetpeopleList(),
  find: GetpeopleList,
  fits: ({ FName, LName, SCHOOLNAME, SchoolName2 }, searchText) => occursIn(searchText, `${FName} ${LName}`, SCHOOLNAME, SchoolName2),
  isOnePage: true,
};

export const schoolWith = (SchoolID: number): Question<Value<typeof Datum14>> => ({
  name: `school ${SchoolID}`,
  kind: Datum14,
  ask: () => GetSchool(SchoolID),
});

export async function OnBoardingScreenShown(): Promise<void> {
  await OnBoardingScreen.Create({ Id: 0, IsShown: true, CreatedOn: dateTimeText(new Date()) });
}
