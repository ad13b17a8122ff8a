import { AboutUs, ContactUs, FAQs } from '../Gm_CMS_CS/records';
import { UserWideNetworkSettings } from '../Gm_Profile_CS/records';
import { EmpStatusListItem } from '../Gm_Profile_IS/masters';
import {
  ResponseItem,
  UserAddressItem,
  UserAwardItem,
  UserDetailItem,
  UserEmploymentDetailItem,
  UserHigherEduDetailItem,
  UserSchoolDetailItem,
} from '../Gm_Profile_IS/profile';
import { localTable } from '../runtime/database/localTable';
import type { SyncUnit } from '../runtime/database/syncUnits';
import { boolean, dateTime, type Fields, integer, long, picture, record, text } from '../runtime/records/record';

const moduleCode = 'ht4';

const table = <const Name extends string, F extends Fields>(name: Name, fields: F) => localTable(moduleCode, record(name, fields));
const syncedTable = <const Name extends string, F extends Fields>(name: Name, SyncUnit: SyncUnit, fields: F) =>
  localTable(moduleCode, record(name, fields), { SyncUnit });
const memberTable = <const Name extends string, F extends Fields>(name: Name, SyncUnit: SyncUnit, fields: F) =>
  localTable(moduleCode, record(name, fields), { SyncUnit, ofMember: true });

/** The fields of a profile record. Its key is called `Id` in local tables. */
function rowOf<F extends { ID: Fields[string] }>({ fields }: { fields: F }) {
  const { ID, ...others } = fields;
  return { Id: long, ...others };
}

const lookup = <Name extends string>(nameColumn: Name) =>
  ({ Id: long, [nameColumn]: text, Index: long }) as { Id: typeof long } & Record<Name, typeof text> & { Index: typeof long };

const visibilityChoices = { ...UserWideNetworkSettings.fields, UserID: integer };

export const LocalWiderNetworkSettings = table('LocalWiderNetworkSettings', visibilityChoices);
export const LocalProfilePersonalDetails = memberTable('LocalProfilePersonalDetails', 'Profile', {
  ...rowOf(UserDetailItem),
  ProfilePercentage: long,
  MissingPart: ResponseItem.fields.MissingPart,
  NetworkCount: long,
  GroupCount: long,
});
/** Whether push notifications are on for this phone. There is no row until somebody decides. */
export const LocalOneSignal = table('LocalOneSignal', { Id: long, UserID: long, isEnable: boolean });
export const LocalEmpStatus = syncedTable('LocalEmpStatus', 'Masters', lookup('Status'));
export const LocalProfileCertificate = memberTable('LocalProfileCertificate', 'Profile', UserAwardItem.fields);
export const LocalQualifyList = syncedTable('LocalQualifyList', 'Masters', lookup('Qualification'));
export const LocalBatchList = syncedTable('LocalBatchList', 'Masters', lookup('BatchName'));
export const LocalCountryList = syncedTable('LocalCountryList', 'Masters', { Id: long, CountryName: text, PhoneCode: text, CountryISO: text, Order: integer });
export const LocalProfileAwards = memberTable('LocalProfileAwards', 'Profile', UserAwardItem.fields);
export const LocalProfileEmploymentDetails = memberTable('LocalProfileEmploymentDetails', 'Profile', rowOf(UserEmploymentDetailItem));
export const LocalNews = syncedTable('LocalNews', 'News', { Id: long, NewsTitle: text, NewsImg: picture, NewsDesc: text });
export const LocalCityList = syncedTable('LocalCityList', 'Masters', { Id: long, CityName: text, CountryISO: text });
export const LocalMyNetworkSettings = table('LocalMyNetworkSettings', visibilityChoices);
export const LocalStartYear = syncedTable('LocalStartYear', 'Masters', lookup('Year'));
export const LocalClassList = syncedTable('LocalClassList', 'Masters', lookup('ClassName'));
export const LocalEndYear = syncedTable('LocalEndYear', 'Masters', lookup('Year'));
export const LocalEmployeeSector = syncedTable('LocalEmployeeSector', 'Masters', lookup('SectorName'));
export const LocalAboutUs = syncedTable('LocalAboutUs', 'AboutUS', { ...AboutUs.fields, Image: picture });
export const LocalGenderList = syncedTable('LocalGenderList', 'Masters', lookup('Gender'));
export const LocalProfileSchoolDetails = memberTable('LocalProfileSchoolDetails', 'Profile', rowOf(UserSchoolDetailItem));
export const LocalNotificationCount = memberTable('LocalNotificationCount', 'NotificatitonCount', { Id: long, NotificationCount: long });
export const LocalImgBanner = syncedTable('LocalImgBanner', 'PreLogin', { Id: long, Img: picture, Title: text, Descptn: text });
export const LocalContactUs = syncedTable('LocalContactUs', 'ContactUS', ContactUs.fields);
/** The signed-in member, in a single row. Signing out clears it, except for what the sign-in form remembers. */
export const LocalLoginDetails = table('LocalLoginDetails', {
  Id: long,
  username: text,
  fname: text,
  lname: text,
  userID: long,
  schoolname: text,
  usertitle: text,
  profilepic: picture,
  isRememberMe: boolean,
  isLogout: boolean,
  profileimgID: integer,
  batchID: long,
  SchoolId: long,
  DOB: text,
  cityID: long,
  countryID: long,
  cityname: text,
  countryname: text,
  batchname: text,
});
export const LocalAccessToken = table('LocalAccessToken', { Id: long, Token: text, TokenType: text, ExpiresIn: long, IssuedOn: dateTime });
/** The group's schools, with a first row "Select" for pickers. */
export const LocalSchools = syncedTable('LocalSchools', 'PreLogin', { Id: long, BadgeURL: picture, SchoolName: text, ShortName: text, Index: long });
export const LocalProfileContactDetails = memberTable('LocalProfileContactDetails', 'Profile', rowOf(UserAddressItem));
export const LocalProfileEmploymentStatus = memberTable('LocalProfileEmploymentStatus', 'Profile', rowOf(EmpStatusListItem));
export const LocalProfileHigherEduDetails = memberTable('LocalProfileHigherEduDetails', 'Profile', rowOf(UserHigherEduDetailItem));
/** A row for each time somebody has closed the onboarding slides. */
export const OnBoardingScreen = table('OnBoardingScreen', { Id: long, IsShown: boolean, CreatedOn: dateTime });
export const LocalUnivList = syncedTable('LocalUnivList', 'Masters', lookup('University'));
export const LocalFAQs = syncedTable('LocalFAQs', 'FAQ', FAQs.fields);
export const LocalEmpTypeID = syncedTable('LocalEmpTypeID', 'Masters', lookup('EmpType'));
/** Prompts that the member has answered. `SilentUntil` is the time, in milliseconds, when the prompt may appear again. */
export const AnsweredPrompt = localTable(moduleCode, record('AnsweredPrompt', { Id: long, Prompt: text, SilentUntil: long }), { ofMember: true });
/** The version of the lists that forms offer, as stored on this phone. */
export const LocalMastersVersion = table('LocalMastersVersion', { Id: long, Version: text });
