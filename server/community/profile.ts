import type { EmpStatusListItem } from '../../app/Gm_Profile_IS/masters';
import type {
  Datum8,
  UserAddressItem,
  UserAwardItem,
  UserEmploymentDetailItem,
  UserHigherEduDetailItem,
  UserSchoolDetailItem,
} from '../../app/Gm_Profile_IS/profile';
import type { Given, Value } from '../../app/runtime/records/record';
import { all } from '../database';
import { fileAddress } from '../files/storedFiles';
import { detailsFor, shownTo } from './people';

/** A member's profile as far as the viewer may see it, with the newest entries first; empty if the viewer can't see the member. */
export function profileFor(viewerId: number, memberId: number): Given<Value<typeof Datum8>> {
  const details = detailsFor(viewerId, memberId);
  if (!details) return {};
  const { Profileinfo, Currentcountry, Jobtitle, Acheivements, Address } = shownTo(viewerId, memberId);
  return {
    UserPersonalDetails: [details],
    ...(Profileinfo && {
      UserSchoolDetails: schoolsOf(memberId),
      UserHigherEduDetails: higherEducationOf(memberId),
      UserEmploymentDetails: jobsOf(memberId).map((job) => (Jobtitle ? job : { ...job, JobTitle: '-' })),
      UserEmploymentStatus: employmentStatusOf(memberId),
    }),
    ...(Address && Currentcountry && { UserAddress: addressOf(memberId) }),
    ...(Acheivements && { UserAwards: achievementsOf(memberId, true), UserCertificates: achievementsOf(memberId, false) }),
  };
}

const schoolsOf = (id: number) => all<Given<Value<typeof UserSchoolDetailItem>>>`
  SELECT SchoolEntry.*, Section AS SectionName, School.Name AS SchoolName, Batch.Name AS BatchName, Class.Name AS ClassName
  FROM SchoolEntry
  LEFT JOIN School ON School.ID = SchoolID
  LEFT JOIN Choice AS Batch ON Batch.List = 'Batch' AND Batch.ID = BatchID
  LEFT JOIN Choice AS Class ON Class.List = 'Class' AND Class.ID = ClassID
  WHERE UserID = ${id} ORDER BY Batch.Name DESC`;

const higherEducationOf = (id: number) => all<Given<Value<typeof UserHigherEduDetailItem>>>`
  SELECT HigherEducation.*, University.Name AS UniversityName, Qualification.Name AS QualificationName, Start.Name AS StartYear, End.Name AS EndYear
  FROM HigherEducation
  LEFT JOIN Choice AS University ON University.List = 'University' AND University.ID = UnivID
  LEFT JOIN Choice AS Qualification ON Qualification.List = 'Qualification' AND Qualification.ID = QlifyiID
  LEFT JOIN Choice AS Start ON Start.List = 'StartYear' AND Start.ID = StrtYrID
  LEFT JOIN Choice AS End ON End.List = 'EndYear' AND End.ID = EndYrID
  WHERE UserID = ${id} ORDER BY End.Name DESC NULLS FIRST, Start.Name DESC`;

const jobsOf = (id: number) => all<Given<Value<typeof UserEmploymentDetailItem>>>`
  SELECT Job.*, Type.Name AS EmployeeType, Status.Name AS WorkingStatus, Sector.Name AS EmployeeSector, Start.Name AS StartYear, End.Name AS EndYear
  FROM Job
  LEFT JOIN Choice AS Type ON Type.List = 'EmpType' AND Type.ID = EmpTypeID
  LEFT JOIN Choice AS Status ON Status.List = 'EmpStatus' AND Status.ID = EmpStatusID
  LEFT JOIN Choice AS Sector ON Sector.List = 'EmpSector' AND Sector.ID = EmpSectorID
  LEFT JOIN Choice AS Start ON Start.List = 'StartYear' AND Start.ID = StrtYrID
  LEFT JOIN Choice AS End ON End.List = 'EndYear' AND End.ID = EndYrID
  WHERE UserID = ${id} ORDER BY End.Name DESC NULLS FIRST, Start.Name DESC`;

const employmentStatusOf = (id: number) => all<Given<Value<typeof EmpStatusListItem>>>`
  SELECT EmploymentStatus.*, 1 AS IsActive, Choice.Name AS WorkingStatus
  FROM EmploymentStatus LEFT JOIN Choice ON List = 'EmpStatus' AND Choice.ID = EmpStatusID
  WHERE UserID = ${id}`;

const addressOf = (id: number) => all<Given<Value<typeof UserAddressItem>>>`
  SELECT Address.*, Country.Name AS CountryName, City.Name AS City
  FROM Address LEFT JOIN Country ON Country.ID = CountryID LEFT JOIN City ON City.ID = CityID
  WHERE UserID = ${id}`;

const achievementsOf = (id: number, isAward: boolean) =>
  all<Given<Value<typeof UserAwardItem>> & { Key: string | null }>`
  SELECT Achievement.ID AS Id, Achievement.*, 1 AS IsActive, Mimetype, StoredFile.Name AS FileName, Key
  FROM Achievement LEFT JOIN StoredFile ON StoredFile.ID = FileID
  WHERE UserID = ${id} AND IsAward = ${isAward} ORDER BY RecivedDate DESC, Achievement.ID DESC`.map(({ Key, ...achievement }) => ({
    ...achievement,
    Column1: Key ? fileAddress(Key) : '',
  }));
