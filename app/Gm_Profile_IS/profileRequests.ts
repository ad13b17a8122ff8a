/*
 * Describes the bodies of requests that edit the caller's profile. Most have the same build: `ID`
 * and `UserID` say which entry of which member is meant, and the fields inside `changes` are the
 * ones that may be left out. All names are sent with a small first letter. Keep identifying fields
 * outside `changes`, or an entry could be sent without saying which one it is.
 */
import { ofCaller } from '../runtime/records/known';
import { binary, boolean, changes, dateTime, long, lowerFirst, mandatory, record, text } from '../runtime/records/record';
import { attachment, longText, personalName } from '../runtime/records/sizes';

// In these requests, an `ID` of 0 adds an entry. Any other `ID` changes the given fields of that entry.

export const PostUpdateUserPerDetailsRequest = record(
  'PostUpdateUserPerDetailsRequest',
  {
    UserID: ofCaller(long),
    ...changes({
      FName: personalName,
      LName: personalName,
      DOB: dateTime,
      GenderID: long,
      CountryID: long,
      CityID: long,
      /** The country whose dialling code comes before the number. */
      MobCountryID: long,
      MobNo: text,
      SecEmail: text,
      IsComSecEmail: boolean,
      Title: text,
      AboutMe: longText,
    }),
  },
  lowerFirst,
);

export const PostUpdateUserAddressRequest = record(
  'PostUpdateUserAddressRequest',
  { ID: long, UserID: ofCaller(long), ...changes({ Address1: text, Address2: text, CountryID: long, CityID: long }) },
  lowerFirst,
);

export const PostUpdateUserSchoolDetsRequest = record(
  'PostUpdateUserSchoolDetsRequest',
  { ID: long, UserID: ofCaller(long), ...changes({ SchoolID: long, BatchID: long, ClassID: long, Section: text }) },
  lowerFirst,
);

/**
 * `StrtYrID` and `EndYrID` are ids from the lists of years, not the years themselves.
 */
export const PostUpdateUserHigheduDetsRequest = record(
  'PostUpdateUserHigheduDetsRequest',
  { ID: long, UserID: ofCaller(long), ...changes({ UnivID: long, QlifyiID: long, StrtYrID: long, EndYrID: long, Specialization: text }) },
  lowerFirst,
);

export const PostUpdateUserEmpInfoRequest = record(
  'PostUpdateUserEmpInfoRequest',
  {
    ID: long,
    UserID: ofCaller(long),
    ...changes({ EmpStatusID: long, EmpTypeID: long, EmpSectorID: long, StrtYrID: long, EndYrID: long, EmpName: text, JobTitle: text }),
  },
  lowerFirst,
);

/**
 * Has no `ID`, so the rule about 0 doesn't apply: the member alone determines which status is
 * changed.
 */
export const PostUpdateUserEmpStatusRequest = record(
  'PostUpdateUserEmpStatusRequest',
  { UserID: ofCaller(long), ...changes({ EmpStatusID: long, TotalYears: long }) },
  lowerFirst,
);

/** An award or a certificate; a new one has no `ID`. `Base64` is its document, and an empty `FileName` removes it. */
export const AddAward = record(
  'AddAward',
  {
    ID: long,
    UserID: ofCaller(long),
    ...changes({
      Achivement_Type: text,
      Title: text,
      RecivedDate: dateTime,
      Issue_by: text,
      Is_Expiry_Credntial: boolean,
      Valid_From: dateTime,
      Valid_To: dateTime,
      FileName: text,
    }),
    Mimetype: text,
    Base64: attachment,
  },
  lowerFirst,
);

/**
 * `AchievementID` comes with `IsAward` because awards and certificates are separate lists in the
 * profile. Nothing here is a change to the entry.
 */
export const PostShareAchievementRequest = record(
  'PostShareAchievementRequest',
  { UserID: ofCaller(long), AchievementID: long, IsAward: boolean, Description: longText },
  lowerFirst,
);

/**
 * Unlike the edits above, this one has no optional parts, so the picture's id, the member and the
 * content must be given together. `UserID` is text here, though still tied to the caller.
 */
export const PostChangeProfilePicRequest = record(
  'PostChangeProfilePicRequest',
  { ImgID: mandatory(long), UserID: mandatory(ofCaller(text)), Base64: mandatory(binary) },
  lowerFirst,
);
