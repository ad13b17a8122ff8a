import { binary, boolean, dateTime, list, long, lowerFirst, oneOf, picture, record, text, type Value } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { EmpStatusListItem } from './masters';

/** A member's personal details. "-" stands for a value that the member hides or hasn't given. */
export const UserDetailItem = record('UserDetailItem', {
  ID: long,
  UserID: long,
  FName: text,
  LName: text,
  VESKStudentID: text,
  DOB: dateTime,
  MobNo: text,
  CountryID: long,
  IsComSecEmail: boolean,
  ImgID: long,
  LSchoolID: long,
  LBatchID: long,
  IsSubscribed: boolean,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  CityID: text,
  SecEmail: text,
  Title: text,
  AboutMe: text,
  LClassID: text,
  CountryName: text,
  ISDCode: text,
  SCHOOLNAME: text,
  IMAGEBINARY: picture,
  GenderID: long,
  Gender: text,
  IMG: binary,
  CITYNAME: text,
  BatchName: text,
  CntryName: text,
  SchoolName2: text,
  PrimaryEmail: text,
  IsPending: boolean,
  IsClose: boolean,
});

export const UserSchoolDetailItem = record('UserSchoolDetailItem', {
  ID: long,
  UserID: long,
  SchoolID: long,
  BatchID: long,
  ClassID: long,
  Section: text,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  BatchName: text,
  ClassName: text,
  SectionName: text,
  SchoolName: text,
});

export const UserHigherEduDetailItem = record('UserHigherEduDetailItem', {
  ID: long,
  UserID: long,
  UnivID: long,
  QlifyiID: long,
  StrtYrID: long,
  EndYrID: long,
  Specialization: text,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  UniversityName: text,
  QualificationName: text,
  StartYear: text,
  EndYear: text,
});

export const UserEmploymentDetailItem = record('UserEmploymentDetailItem', {
  ID: long,
  UserID: long,
  EmpStatusID: long,
  EmpTypeID: long,
  EmpSectorID: long,
  StrtYrID: long,
  EndYrID: long,
  EmpName: text,
  JobTitle: text,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  EmployeeType: text,
  WorkingStatus: text,
  EmployeeSector: text,
  StartYear: text,
  EndYear: text,
});

export const UserAddressItem = record('UserAddressItem', {
  ID: long,
  UserID: long,
  Address1: text,
  Address2: text,
  CountryID: long,
  CityID: long,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  CountryName: text,
  City: text,
});

/** An award or a certificate, depending on the list it is in. */
export const UserAwardItem = record('UserAwardItem', {
  Id: long,
  Achivement_Type: text,
  Title: text,
  RecivedDate: dateTime,
  Issue_by: text,
  Mimetype: text,
  FileName: text,
  UserID: long,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  IsActive: boolean,
  /** The address of the attached document. */
  Column1: text,
  Issue_By2: text,
  Is_Expiry_Credntial: boolean,
  Valid_From: dateTime,
  Valid_To: dateTime,
});

/** Part of the profile's format, but the server never sends any. */
export const UserHigheduAcheivemntItem = record('UserHigheduAcheivemntItem', { ID: long, UserID: long, Title: text });

export const Datum8 = record(
  'Datum8',
  {
    UserPersonalDetails: list(UserDetailItem),
    UserSchoolDetails: list(UserSchoolDetailItem),
    UserHigherEduDetails: list(UserHigherEduDetailItem),
    UserHigheduAcheivemnts: list(UserHigheduAcheivemntItem),
    UserEmploymentDetails: list(UserEmploymentDetailItem),
    UserAddress: list(UserAddressItem),
    UserEmploymentStatus: list(EmpStatusListItem),
    UserAwards: list(UserAwardItem),
    UserCertificates: list(UserAwardItem),
    /** The address of the school's badge; empty if there is none. */
    BadgeURL: picture,
    /** For a pending request: true if this member sent it. */
    IsAsked: boolean,
    /** Whether the caller may write to this member. */
    CanChat: boolean,
  },
  lowerFirst,
);
export const Result5 = record('Result5', { ...outcome, Data: Datum8, IschangePwd: boolean }, lowerFirst);
export const UserProfile = record('UserProfile', { Result: Result5 }, lowerFirst);

/** The parts of a profile that count towards its completeness; an empty text for none of them. */
const ProfilePart = oneOf('', 'picture', 'title', 'about', 'school', 'status', 'studies', 'country', 'mobile', 'gender', 'address', 'job', 'achievement');
export type ProfilePart = Value<typeof ProfilePart>;

export const ResponseItem = record('ResponseItem', {
  PROFILEPERCT: long,
  ISTOCOMP: boolean,
  ISTOSUBSCRIBE: boolean,
  ISUSERBLOCKED: boolean,
  /** The part that the member should add next; empty if the profile is complete. */
  MissingPart: ProfilePart,
});
/** The whole profile after a change. */
export const ChangedProfile = record('ChangedProfile', { Sections: Datum8, Completeness: ResponseItem });
export const Datum9 = record('Datum9', { Response: list(ResponseItem) });
export const Result6 = record('Result6', { ...outcome, Data: Datum9, IschangePwd: boolean }, lowerFirst);
export const GetProfileCompletnessResponse = record('GetProfileCompletnessResponse', { Result: Result6 }, lowerFirst);
