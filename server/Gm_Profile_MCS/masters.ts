import { createHash } from 'node:crypto';
import type { CityListItem, CountryListItem, Datum7 } from '../../app/Gm_Profile_IS/masters';
import { GETMastersWrapper, GetMastersVersion } from '../../app/Gm_Profile_MCS/serverActions';
import type { Given, Value } from '../../app/runtime/records/record';
import { answerEverybody } from '../calls/answer';
import { success } from '../calls/replies';
import { all, writesOfOthers } from '../database';
import { addYears } from '../demo/lookupLists';

let known = { writes: Number.NaN, year: new Date().getFullYear(), answer: {}, Version: '' };

/** Cached, because these lists hardly change. They are read again in a new year, and after a write by another process, such as an operator's command. */
function currentLists(): typeof known {
  const [writes, year] = [writesOfOthers(), new Date().getFullYear()];
  if (known.year !== year) addYears();
  if (known.writes !== writes || known.year !== year) {
    const lists = readLists();
    const Version = createHash('sha256').update(JSON.stringify(lists)).digest('base64url');
    known = { writes, year, answer: { Masters: success(lists) }, Version };
  }
  return known;
}

answerEverybody(GETMastersWrapper, () => currentLists().answer);

answerEverybody(GetMastersVersion, () => ({ Version: currentLists().Version }));

const readLists = (): Given<Value<typeof Datum7>> => ({
  ClassList: choices('Class', (ClassID, ClassName) => ({ ClassID, ClassName })),
  BatchList: choices('Batch', (BatchID, BatchName) => ({ BatchID, BatchName })),
  EmpSectorList: choices('EmpSector', (EmpSectorID, EmployeeSector) => ({ EmpSectorID, EmployeeSector })),
  EmpStatusList: choices('EmpStatus', (EmpStatusID, WorkingStatus) => ({ EmpStatusID, WorkingStatus })),
  EmpTypeList: choices('EmpType', (EmpTypeID, EmployeeType) => ({ EmpTypeID, EmployeeType })),
  QualificationList: choices('Qualification', (QualificationID, QualificationName) => ({ QualificationID, QualificationName })),
  UniversityList: choices('University', (UniversityID, UniversityName) => ({ UniversityID, UniversityName })),
  StartYearList: choices('StartYear', (YearID, Year) => ({ YearID, Year })),
  EndYearList: choices('EndYear', (YearID, Year) => ({ YearID, Year })),
  GenderList: choices('Gender', (ID, Gender) => ({ ID, Gender })),
  CountryList: all<Given<Value<typeof CountryListItem>>>`SELECT *, Name AS CntryName, CallCode || ' ' || Name AS CodenCntry FROM Country ORDER BY ID`,
  CityList: all<Given<Value<typeof CityListItem>>>`SELECT ID AS CityID, Name AS CityName, CountryISO FROM City`,
});

interface Choice {
  ID: number;
  Name: string;
  IsActive: boolean;
  CreatedOn: string;
  UpdatedOn: string;
}

function choices<Item>(List: string, item: (ID: number, Name: string) => Item) {
  const found = all<Choice>`SELECT ID, Name, IsActive, CreatedOn, UpdatedOn FROM Choice WHERE List = ${List} AND IsActive ORDER BY ID`;
  return found.map(({ ID, Name, ...stamps }) => ({ ...item(ID, Name), ...stamps }));
}
