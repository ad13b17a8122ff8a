import type { Datum7 } from '../Gm_Profile_IS/masters';
import { ask } from '../runtime/calls/call';
import type { Statement } from '../runtime/database/localDatabase';
import type { LocalTable } from '../runtime/database/localTable';
import type { Value } from '../runtime/records/record';
import * as tables from './localTables';
import { GETMastersWrapper, GetMastersVersion } from './serverActions';

/** The first entry of every picker. Its id of 0 means that nothing has been chosen. */
const select = 'Select';

/** Refreshes all the lists that forms offer, or none of them. They are long, so they are only downloaded after a change. */
export async function SyncMasters(): Promise<Statement[]> {
  const answered = await ask(GetMastersVersion);
  // After an update of the app, downloads the lists again: the new version may store more of their fields.
  const Version = `${import.meta.env.VITE_VERSION} ${answered.Version}`;
  if ((await tables.LocalMastersVersion.first()).Version === Version) return [];
  return [...contentOf(await ask(GETMastersWrapper)), ...tables.LocalMastersVersion.replacement([{ Id: 1, Version }])];
}

function choices<Row>(table: LocalTable<Row>, placeholder: Partial<Row>, rows: Row[]): Statement[] {
  return table.replacement([{ ...table.blank(), ...placeholder }, ...rows]);
}

function contentOf(lists: Value<typeof Datum7>): Statement[] {
  const { ClassList, BatchList, EmpSectorList, EmpStatusList, EmpTypeList, QualificationList, UniversityList } = lists;
  return [
    ...choices(
      tables.LocalClassList,
      { ClassName: select },
      ClassList.map(({ ClassID: Id, ClassName }, position) => ({ Id, ClassName, Index: position + 1 })),
    ),
    ...choices(
      tables.LocalBatchList,
      { BatchName: select },
      BatchList.map(({ BatchID: Id, BatchName }) => ({ Id, BatchName, Index: Id })),
    ),
    ...choices(
      tables.LocalEmployeeSector,
      { SectorName: select },
      EmpSectorList.map(({ EmpSectorID: Id, EmployeeSector: SectorName }) => ({ Id, SectorName, Index: Id })),
    ),
    ...choices(
      tables.LocalEmpStatus,
      { Status: select },
      EmpStatusList.map(({ EmpStatusID: Id, WorkingStatus: Status }) => ({ Id, Status, Index: Id })),
    ),
    ...choices(
      tables.LocalEmpTypeID,
      { EmpType: select },
      EmpTypeList.map(({ EmpTypeID: Id, EmployeeType: EmpType }) => ({ Id, EmpType, Index: Id })),
    ),
    ...choices(
      tables.LocalQualifyList,
      { Qualification: select },
      QualificationList.map(({ QualificationID: Id, QualificationName: Qualification }) => ({ Id, Qualification, Index: Id })),
    ),
    ...choices(
      tables.LocalUnivList,
      { University: select },
      UniversityList.map(({ UniversityID: Id, UniversityName: University }) => ({ Id, University, Index: Id })),
    ),
    ...choices(tables.LocalStartYear, { Year: select }, lists.StartYearList.map(yearRow)),
    ...choices(tables.LocalEndYear, { Year: select }, lists.EndYearList.map(yearRow)),
    ...choices(
      tables.LocalGenderList,
      { Gender: select },
      lists.GenderList.map(({ ID: Id, Gender }) => ({ Id, Gender, Index: Id })),
    ),
    ...choices(
      tables.LocalCountryList,
      { CountryName: select },
      lists.CountryList.map(({ ID: Id, CntryName: CountryName, CallCode: PhoneCode, Iso2: CountryISO }, position) => ({
        Id,
        CountryName,
        PhoneCode,
        CountryISO,
        Order: position + 1,
      })),
    ),
    ...tables.LocalCityList.replacement(lists.CityList.map(({ CityID: Id, CityName, CountryISO }) => ({ Id, CityName, CountryISO }))),
  ];
}

const yearRow = ({ YearID: Id, Year }: { YearID: number; Year: string }) => ({ Id, Year, Index: Id });
