import { UserWideNetworkSettings } from '../Gm_Profile_CS/records';
import { EmpStatusListItem } from '../Gm_Profile_IS/masters';
import {
  UserAddressItem,
  UserAwardItem,
  UserDetailItem,
  UserEmploymentDetailItem,
  UserHigherEduDetailItem,
  UserSchoolDetailItem,
} from '../Gm_Profile_IS/profile';
import { localTable } from '../runtime/localTable';
import { boolean, dateTime, decimal, type Fields, integer, long, picture, record, text } from '../runtime/record';

const moduleCode = 'ht4';
const ofMember = { ofMember: true };

const table = <const Name extends string, F extends Fields>(name: Name, fields: F) => localTable(moduleCode, record(name, fields));
const memberTable = <const Name extends string, F extends Fields>(name: Name, fields: F) => localTable(moduleCode, record(name, fields), ofMember);

/** The fields of a section's items, under the key that a local table has. */
function rowOf<F extends { ID: Fields[string] }>({ fields }: { fields: F }) {
  const { ID, ...others } = fields;
  return { Id: long, ...others };
}

const lookup = <Name extends string>(nameColumn: Name) =>
  ({ Id: long, [nameColumn]: text, Index: long }) as { Id: typeof long } & Record<Name, typeof text> & { Index: typeof long };

const visibilityChoices = { ...UserWideNetworkSettings.fields, UserID: integer };

// In the order in which they are created.
export const LocalWiderNetworkSettings = table('LocalWiderNetworkSettings', visibilityChoices);
export const LocalProfilePersonalDetails = memberTable('LocalProfilePersonalDetails', {
  ...rowOf(UserDetailItem),
  ProfilePercentage: long,
  NetworkCount: long,
  GroupCount: long,
});
export const LocalLinkedInAuth = table('LocalLinkedInAuth', { Id: long, Authorization_EndPoint: text, ClientID: text, ClientSecret: text });
/** Whether this phone wants push notifications; no row while nobody has decided. */
export const LocalOneSignal = table('LocalOneSignal', { Id: long, UserID: long, isEnable: boolean });
export const LocalEmpStatus = table('LocalEmpStatus', lookup('Status'));
export const LocalProfileCertificate = memberTable('LocalProfileCertificate', UserAwardItem.fields);
export const LocalQualifyList = table('LocalQualifyList', lookup('Qualification'));
export const LocalBatchList = table('LocalBatchList', lookup('BatchName'));
export const LocalCountryList = table('LocalCountryList', { Id: long, CountryName: text, PhoneCode: text, CountryISO: text, Order: integer });
export const LocalProfileAwards = memberTable('LocalProfileAwards', UserAwardItem.fields);
export const LocalProfileEmploymentDetails = memberTable('LocalProfileEmploymentDetails', rowOf(UserEmploymentDetailItem));
export const LocalNews = table('LocalNews', { Id: long, NewsTitle: text, NewsImg: picture, NewsDesc: text });
export const LocalCityList = table('LocalCityList', { Id: long, CityName: text, CountryISO: text });
export const LocalMyNetworkSettings = table('LocalMyNetworkSettings', visibilityChoices);
export const LocalStartYear = table('LocalStartYear', lookup('Year'));
export const LocalClassList = table('LocalClassList', lookup('ClassName'));
export const LocalEndYear = table('LocalEndYear', lookup('Year'));
export const LocalEmployeeSector = table('LocalEmployeeSector', lookup('SectorName'));
export const LocalAboutUs = table('LocalAboutUs', {
  Id: long,
  Title: text,
  Content: text,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  IsActive: boolean,
  Image: picture,
});
export const LocalGenderList = table('LocalGenderList', lookup('Gender'));
export const LocalProfileSchoolDetails = memberTable('LocalProfileSchoolDetails', rowOf(UserSchoolDetailItem));
export const LocalNotificationCount = memberTable('LocalNotificationCount', { Id: long, NotificationCount: long });
export const LocalImgBanner = table('LocalImgBanner', { Id: long, Img: picture, Title: text, Descptn: text });
export const LocalContactUs = table('LocalContactUs', {
  Id: long,
  AddressLine1: text,
  AddressLine2: text,
  Email: text,
  Phone: text,
  City: text,
  Country: text,
  Latitude: decimal,
  Longitude: decimal,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  IsActive: boolean,
});
/** The member who signed in on this phone: one row, of which sign-out leaves only what the sign-in form remembers. */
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
/** The group's schools, behind a first row "Select" for the pickers. */
export const LocalSchools = table('LocalSchools', { Id: long, BadgeURL: picture, SchoolName: text, ShortName: text, Index: long });
export const LocalProfileContactDetails = memberTable('LocalProfileContactDetails', rowOf(UserAddressItem));
export const LocalProfileEmploymentStatus = memberTable('LocalProfileEmploymentStatus', rowOf(EmpStatusListItem));
export const LocalProfileHigherEduDetails = memberTable('LocalProfileHigherEduDetails', rowOf(UserHigherEduDetailItem));
/** A row for each time that somebody has left the onboarding slides. */
export const OnBoardingScreen = table('OnBoardingScreen', { Id: long, IsShown: boolean, CreatedOn: dateTime });
export const LocalUnivList = table('LocalUnivList', lookup('University'));
export const LocalFAQs = table('LocalFAQs', {
  Id: long,
  Question: text,
  Answer: text,
  Index: long,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  IsActive: boolean,
});
export const LocalEmpTypeID = table('LocalEmpTypeID', lookup('EmpType'));
/** Which version of the server's lists the forms choose from on this phone. */
export const LocalMastersVersion = table('LocalMastersVersion', { Id: long, Version: text });
