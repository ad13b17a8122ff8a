/*
 * Describes the lists that forms choose from, such as batches, sectors, years and countries, and
 * the replies that carry them. Items go into a `Datum`, that into a `Result` next to the common
 * outcome fields, and that into an outer record with the single field `Result`. The profile's
 * records import `EmpStatusListItem` from here and use it while loading, so importing the profile
 * here would create a cycle in which one side isn't initialised yet.
 */
import { boolean, dateTime, list, long, lowerFirst, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';

/**
 * Spread into the items that have all three fields. Classes and cities have none of them and
 * genders lack `UpdatedOn`, so those don't use it.
 */
const stamped = { IsActive: boolean, CreatedOn: dateTime, UpdatedOn: dateTime };

export const ClassListItem = record('ClassListItem', { ClassID: long, ClassName: text });
export const BatchListItem = record('BatchListItem', { BatchID: long, BatchName: text, ...stamped });
export const EmpSectorListItem = record('EmpSectorListItem', { EmpSectorID: long, EmployeeSector: text, ...stamped });
export const EmpTypeListItem = record('EmpTypeListItem', { EmpTypeID: long, EmployeeType: text, ...stamped });
export const QualificationListItem = record('QualificationListItem', { QualificationID: long, QualificationName: text, ...stamped });
export const UniversityListItem = record('UniversityListItem', { UniversityID: long, UniversityName: text, ...stamped });
/**
 * Serves for both start and end years. Entries elsewhere refer to `YearID`; the year itself is
 * text.
 */
export const StartYearListItem = record('StartYearListItem', { YearID: long, Year: text, ...stamped });
export const GenderListItem = record('GenderListItem', { ID: long, Gender: text, IsActive: boolean, CreatedOn: dateTime });
export const CityListItem = record('CityListItem', { CityID: long, CityName: text, CountryISO: text });

/** An employment status: one that forms offer or, in a profile, the member's own. */
export const EmpStatusListItem = record('EmpStatusListItem', {
  ID: long,
  EmpStatusID: long,
  IsActive: boolean,
  WorkingStatus: text,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  TotalYears: long,
  UserID: long,
});

/**
 * The fields of a country whose JSON names begin with a small letter; the others keep their
 * capital. `Timezones` is read from `timezones`, but `CallCode` from `CallCode`. A new field with
 * a small initial must be added here too.
 */
const lowerCaseNames = ['Timezones', 'Region', 'Subregion', 'Latlng'];

export const CountryListItem = record(
  'CountryListItem',
  {
    ID: long,
    CntryName: text,
    CallCode: text,
    Iso2: text,
    Iso3: text,
    Timezones: text,
    Region: text,
    Subregion: text,
    Latlng: text,
    CodenCntry: text,
  },
  (field) => (lowerCaseNames.includes(field) ? lowerFirst(field) : field),
);

export const Datum5 = record('Datum5', { CountryList: list(CountryListItem) });

/**
 * Has no renaming function, unlike the two records around it: `result` and `data` are small in the
 * JSON, but `ClassList` keeps its capital.
 */
export const Datum7 = record('Datum7', {
  ClassList: list(ClassListItem),
  BatchList: list(BatchListItem),
  EmpSectorList: list(EmpSectorListItem),
  EmpStatusList: list(EmpStatusListItem),
  EmpTypeList: list(EmpTypeListItem),
  QualificationList: list(QualificationListItem),
  UniversityList: list(UniversityListItem),
  StartYearList: list(StartYearListItem),
  EndYearList: list(StartYearListItem),
  GenderList: list(GenderListItem),
  CountryList: list(CountryListItem),
  CityList: list(CityListItem),
});

export const Result4 = record('Result4', { ...outcome, Data: Datum7, IschangePwd: boolean }, lowerFirst);
export const Master2 = record('Master2', { Result: Result4 }, lowerFirst);

/** The reply to most writes. The counts are filled in only by the actions that ask for them. */
export const Result = record('Result', { ...outcome, Data: Datum5, IschangePwd: boolean, UnreadCount: long, NetworkCount: long, GroupCount: long }, lowerFirst);
export const Masters = record('Masters', { Result }, lowerFirst);
