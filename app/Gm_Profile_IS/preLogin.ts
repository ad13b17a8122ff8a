/*
 * Describes what the app shows to guests: banners, the list of schools and the page of one school.
 * Banners and schools arrive together in `Datum4`, which `Result2` wraps with the outcome for two
 * different outer records. The numbers of `Datum` and `Result` continue across the files of this
 * folder, so gaps here are filled elsewhere.
 */
import { boolean, dateTime, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { UserDetailItem } from './profile';

/**
 * `ISVIEWMORE` is a number although `ISACTIVE` next to it is a boolean.
 */
export const PreLoginBannerItem = record('PreLoginBannerItem', {
  ID: long,
  IMG: picture,
  Title: text,
  Descp: text,
  Platform: text,
  URL: text,
  ISVIEWMORE: long,
  ISACTIVE: boolean,
  UpdatedOn: dateTime,
});

export const SchoolListItem = record('SchoolListItem', {
  BSU_ID: long,
  BSU_SHORTNAME: text,
  BSU_NAME: text,
  BSU_COUNTRY_ID: long,
  BSU_EMAIL: text,
  BSU_bVESKSCHOOL: boolean,
  BSU_bASIANSCHOOL: boolean,
  BSU_CITY: text,
  SchoolLogo: picture,
});

export const Datum4 = record('Datum4', { PreLoginBanner: list(PreLoginBannerItem), SchoolList: list(SchoolListItem) });
/**
 * `Userid` stands beside `Data` and is text, not a long.
 */
export const Result2 = record('Result2', { ...outcome, Userid: text, Data: Datum4 }, lowerFirst);
/** The reply to requests for guest content, to a registration and to a newsletter subscription. */
export const Profile3 = record('Profile3', { Result: Result2 }, lowerFirst);
export const GetSchoolListResponse2 = record('GetSchoolListResponse2', { Result: Result2 }, lowerFirst);
export const GetSchoolListResponse = record('GetSchoolListResponse', { Message: text }, lowerFirst);

export const TableItem = record('TableItem', { SchoolDescription: text, Telephone: text, Email: text, Website: text, Address: text });
/** The number of members at the school. */
export const Table1Item = record('Table1Item', { Column1: long });
/**
 * The tables are told apart by number alone: the school's description, the count of its members,
 * then members' details.
 */
export const Datum14 = record('Datum14', { Table: list(TableItem), Table1: list(Table1Item), Table2: list(UserDetailItem) });
export const Result11 = record('Result11', { ...outcome, Data: Datum14, IschangePwd: boolean }, lowerFirst);
export const GetSchoolDataResponse = record('GetSchoolDataResponse', { Result: Result11 }, lowerFirst);

export const SubscribeNewsLetter = record('SubscribeNewsLetter', { UserID: long, IsSubscribed: boolean }, lowerFirst);
