import * as actions from '../../app/Gm_Profile_MCS/serverActions';
import { demand } from '../calls/replies';
import { demandNames, isCountry, isDateOfBirth, isEmail, isMobileNumber } from '../community/personalData';
import { showLastSchool } from '../community/schoolEntries';
import { one, run, type Sql, sql } from '../database';
import { answerChange, demandRoom, isGone } from './answerWrite';
import { isChoice, isOpenOrChoice } from './choices';

const fromList = (what: string) => `Please choose ${what} from the list.`;

const member = ({ UserID }: { UserID: number }) => one<{ ID: number }>`SELECT * FROM Member WHERE ID = ${UserID}`!;

answerChange(actions.UpdatePersonalInformation, member, (details) => {
  const { ID, DOB, GenderID, CountryID, CityID, MobCountryID, MobNo, SecEmail, IsComSecEmail, Title, AboutMe } = details;
  const [FName, LName] = [details.FName.trim(), details.LName.trim()];
  demandNames(FName, LName);
  demand(isDateOfBirth(DOB), 'Please enter your date of birth.');
  demand(isOpenOrChoice('Gender', GenderID), fromList('a gender'));
  if (CountryID || CityID) demandPlace(CountryID, CityID);
  demand(!MobNo || (isMobileNumber(MobNo) && isCountry(MobCountryID)), 'Please enter your mobile number with its country code.');
  demand(!SecEmail || isEmail(SecEmail), 'Please enter a valid e-mail address.');
  demand(SecEmail || !IsComSecEmail, 'Please enter the e-mail address that others should write to.');
  run`
    UPDATE Member SET FName = ${FName}, LName = ${LName}, DOB = ${DOB}, GenderID = ${GenderID}, CountryID = ${CountryID}, CityID = ${CityID},
      MobCountryID = ${MobCountryID}, MobNo = ${MobNo}, SecEmail = ${SecEmail}, IsComSecEmail = ${IsComSecEmail}, Title = ${Title.trim()},
      AboutMe = ${AboutMe.trim()}, UpdatedOn = datetime('now')
    WHERE ID = ${ID}`;
});

/** The member's only row in a table. It is created if it doesn't exist. */
const onlyEntryIn =
  (table: Sql) =>
  ({ UserID }: { UserID: number }) =>
    one<{ ID: number }>`INSERT INTO ${table} (UserID) VALUES (${UserID}) ON CONFLICT (UserID) DO UPDATE SET UpdatedOn = datetime('now') RETURNING *`!;

answerChange(actions.UpdateContactInformation, onlyEntryIn(sql`Address`), ({ ID, Address1, Address2, CountryID, CityID }) => {
  demand(Address1.trim(), 'Please enter your address.');
  demandPlace(CountryID, CityID);
  run`UPDATE Address SET Address1 = ${Address1.trim()}, Address2 = ${Address2.trim()}, CountryID = ${CountryID}, CityID = ${CityID} WHERE ID = ${ID}`;
});

answerChange(actions.UpdateEmploymentStatus, onlyEntryIn(sql`EmploymentStatus`), ({ ID, EmpStatusID, TotalYears }) => {
  demand(isChoice('EmpStatus', EmpStatusID), fromList('your employment status'));
  demand(TotalYears >= 0 && TotalYears <= 80, 'Please enter your years of experience.');
  run`UPDATE EmploymentStatus SET EmpStatusID = ${EmpStatusID}, TotalYears = ${TotalYears} WHERE ID = ${ID}`;
});

/** One of the member's rows in a table, or a new one. If a change makes it equal to another row, it replaces that row. */
const entryIn =
  (table: Sql) =>
  ({ ID, UserID }: { ID: number; UserID: number }) => {
    if (!ID) demandRoom(sql`${table} WHERE UserID = ${UserID}`);
    const entry = ID
      ? one<{ ID: number }>`UPDATE ${table} SET UpdatedOn = datetime('now') WHERE ID = ${ID} AND UserID = ${UserID} RETURNING *`
      : one<{ ID: number }>`INSERT INTO ${table} (UserID) VALUES (${UserID}) RETURNING *`;
    demand(entry, isGone);
    return entry;
  };

answerChange(actions.UpdateSchoolInformation, entryIn(sql`SchoolEntry`), ({ ID, UserID, SchoolID, BatchID, ClassID, Section }) => {
  demand(one`SELECT 1 FROM School WHERE ID = ${SchoolID}`, fromList('a school'));
  demand(isChoice('Batch', BatchID), fromList('the year you left school'));
  demand(isOpenOrChoice('Class', ClassID), fromList('a class'));
  run`
    UPDATE OR REPLACE SchoolEntry SET SchoolID = ${SchoolID}, BatchID = ${BatchID}, ClassID = ${ClassID}, Section = ${Section.trim()} WHERE ID = ${ID}`;
  showLastSchool(UserID);
});

answerChange(actions.UpdateHighSchoolInformation, entryIn(sql`HigherEducation`), ({ ID, UnivID, QlifyiID, StrtYrID, EndYrID, Specialization }) => {
  demand(isChoice('University', UnivID), fromList('a university'));
  demand(isChoice('Qualification', QlifyiID), fromList('a qualification'));
  demandYears(StrtYrID, EndYrID);
  run`
    UPDATE OR REPLACE HigherEducation SET UnivID = ${UnivID}, QlifyiID = ${QlifyiID}, StrtYrID = ${StrtYrID}, EndYrID = ${EndYrID},
      Specialization = ${Specialization.trim()}
    WHERE ID = ${ID}`;
});

answerChange(actions.UpdateEmploymentDetails, entryIn(sql`Job`), (job) => {
  const { ID, EmpStatusID, EmpTypeID, EmpSectorID, StrtYrID, EndYrID, EmpName, JobTitle } = job;
  demand(EmpName.trim(), 'Please enter your employer.');
  demand(JobTitle.trim(), 'Please enter your job title.');
  demand(isOpenOrChoice('EmpStatus', EmpStatusID), fromList('an employment status'));
  demand(isOpenOrChoice('EmpType', EmpTypeID), fromList('an employment type'));
  demand(isOpenOrChoice('EmpSector', EmpSectorID), fromList('a sector'));
  demandYears(StrtYrID, EndYrID);
  run`
    UPDATE OR REPLACE Job SET EmpStatusID = ${EmpStatusID}, EmpTypeID = ${EmpTypeID}, EmpSectorID = ${EmpSectorID}, StrtYrID = ${StrtYrID},
      EndYrID = ${EndYrID}, EmpName = ${EmpName.trim()}, JobTitle = ${JobTitle.trim()}
    WHERE ID = ${ID}`;
});

function demandPlace(CountryID: number, CityID: number): void {
  demand(isCountry(CountryID), fromList('a country'));
  const isThere = one`SELECT 1 FROM City JOIN Country ON Country.Iso2 = City.CountryISO WHERE City.ID = ${CityID} AND Country.ID = ${CountryID}`;
  demand(!CityID || isThere, fromList('a city in that country'));
}

/** An entry without an end year is still going on. */
function demandYears(StrtYrID: number, EndYrID: number): void {
  demand(isChoice('StartYear', StrtYrID), fromList('a start year'));
  demand(isOpenOrChoice('EndYear', EndYrID), fromList('an end year'));
  const isBackward = one`
    SELECT 1 FROM Choice AS Start JOIN Choice AS End ON End.List = 'EndYear' AND End.ID = ${EndYrID}
    WHERE Start.List = 'StartYear' AND Start.ID = ${StrtYrID} AND Start.Name > End.Name`;
  demand(!isBackward, "The end year can't come before the start year.");
}
