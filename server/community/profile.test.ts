import { beforeEach, expect, test } from 'vitest';
import * as actions from '../../app/Gm_Profile_MCS/serverActions';
import { run } from '../database';
import { addMember, callAs, address as server, Token } from '../testServer';

const Authorization = Token;
const source = 'Mobile';

run`INSERT INTO Choice (List, ID, Name) VALUES ('Batch', 1, '2014'), ('Batch', 2, '2016'), ('Class', 1, 'Grade 12'), ('University', 1, 'University of Ghana'),
  ('Qualification', 1, 'Diploma'), ('StartYear', 1, '2017'), ('StartYear', 2, '2021'), ('EndYear', 1, '2018'), ('EndYear', 2, 'Present'),
  ('EmpStatus', 1, 'Employed'), ('EmpType', 1, 'Full-time'), ('EmpSector', 1, 'Law'), ('Gender', 1, 'Female')`;
run`INSERT INTO Country (ID, Name, CallCode, Iso2) VALUES (1, 'Ghana', '+233', 'GH'), (2, 'Kenya', '+254', 'KE')`;
run`INSERT INTO City (ID, Name, CountryISO) VALUES (1, 'Accra', 'GH'), (2, 'Nairobi', 'KE')`;
run`INSERT INTO School (ID, ShortName, Name) VALUES (1, 'LHA', 'Lakeside High Academy'), (2, 'HVS', 'Hill View School')`;

let id: number;

beforeEach(() => {
  id = addMember();
  callAs(id);
});

const person = () => ({
  ...actions.UpdatePersonalInformation.inputs.make().Request,
  ...{ UserID: id, FName: 'Amara', LName: 'Osei', DOB: '1998-05-14 00:00:00', GenderID: 1, CountryID: 1, CityID: 1, MobCountryID: 2, MobNo: '700900123' },
  ...{ Title: 'Lawyer', AboutMe: 'I sail.' },
});
const school = () => ({ ID: 0, UserID: id, SchoolID: 2, BatchID: 2, ClassID: 1, Section: 'B' });
const course = () => ({ ID: 0, UserID: id, UnivID: 1, QlifyiID: 1, StrtYrID: 1, EndYrID: 1, Specialization: 'Law' });
const job = () => ({ ID: 0, UserID: id, EmpStatusID: 1, EmpTypeID: 1, EmpSectorID: 1, StrtYrID: 2, EndYrID: 2, EmpName: 'Mensah & Co', JobTitle: 'Clerk' });
const address = () => ({ ID: 0, UserID: id, Address1: '4 Ring Road', Address2: '', CountryID: 1, CityID: 1 });
const award = () => ({
  ...actions.AddAward.inputs.make().Request,
  UserID: id,
  Title: 'Debating cup',
  Issue_by: 'City of Accra',
  RecivedDate: '2016-03-01 00:00:00',
});
const pdf = { FileName: 'Cup.PDF', Mimetype: 'text/html', Base64: btoa('%PDF-1.7') };
const picture = btoa('\xff\xd8\xff a photograph');

const readProfile = async () => (await actions.GetUserProfileWrapper({ userid: String(id), Authorization })).Response.Result.Data;
const readFlags = async () => (await actions.GetProfileComplet({ userid: String(id), source, Authorization })).Response.Result.Data.Response[0]!;

test('saved sections appear in the profile with names instead of ids, and the app suggests the next missing one', async () => {
  const percentages = [(await readFlags()).PROFILEPERCT];
  const missing = [(await readFlags()).MissingPart];
  for (const save of [
    () => actions.ChangeProfilePic({ Authorization, Request: { ImgID: 0, UserID: String(id), Base64: picture } }),
    () => actions.UpdatePersonalInformation({ Token, Request: person() }),
    () => actions.UpdateSchoolInformation({ Token, Request: school() }),
    () => actions.UpdateEmploymentStatus({ Authorization, Request: { UserID: id, EmpStatusID: 1, TotalYears: 3 } }),
    () => actions.UpdateHighSchoolInformation({ Token, Request: course() }),
    () => actions.UpdateEmploymentDetails({ Authorization, Request: job() }),
  ]) {
    expect((await save()).Response.Result).toMatchObject({ SuccessFlag: 'True', ErrorMsg: '' });
    percentages.push((await readFlags()).PROFILEPERCT);
    missing.push((await readFlags()).MissingPart);
  }
  expect(percentages).toEqual([...new Set(percentages)].sort((a, b) => a - b));
  expect(missing).toEqual(['picture', 'title', 'school', 'status', 'studies', 'address', '']);
  await actions.UpdateContactInformation({ Token, Request: address() });
  await actions.AddAward({ Authorization, Request: { ...award(), ...pdf } });
  expect(await readFlags()).toMatchObject({ PROFILEPERCT: 100, ISTOCOMP: false, MissingPart: '' });

  expect(await readProfile()).toMatchObject({
    UserPersonalDetails: [
      {
        ...{ FName: 'Amara', DOB: '1998-05-14 00:00:00', Gender: 'Female', CountryName: 'Ghana', CITYNAME: 'Accra', ISDCode: '+254', AboutMe: 'I sail.' },
        ...{ SCHOOLNAME: 'Hill View School', BatchName: '2016', IMAGEBINARY: expect.stringMatching(/^\/pictures\/.{32}$/) },
      },
    ],
    UserSchoolDetails: [{ SchoolName: 'Hill View School', BatchName: '2016', ClassName: 'Grade 12', Section: 'B' }],
    UserHigherEduDetails: [{ UniversityName: 'University of Ghana', QualificationName: 'Diploma', StartYear: '2017', EndYear: '2018' }],
    UserEmploymentDetails: [{ EmpName: 'Mensah & Co', EmployeeType: 'Full-time', EmployeeSector: 'Law', StartYear: '2021', EndYear: 'Present' }],
    UserEmploymentStatus: [{ WorkingStatus: 'Employed', TotalYears: 3 }],
    UserAddress: [{ Address1: '4 Ring Road', City: 'Accra', CountryName: 'Ghana' }],
    UserAwards: [{ Title: 'Debating cup', FileName: 'Cup.PDF', Mimetype: 'application/pdf', Column1: expect.stringMatching(/^\/files\/.{20}/) }],
    UserCertificates: [],
  });
});

test('a new picture has a new address, and the old address stops working', async () => {
  const change = async (Base64: string) => {
    await actions.ChangeProfilePic({ Authorization, Request: { ImgID: 0, UserID: String(id), Base64 } });
    return server + (await readProfile()).UserPersonalDetails[0]!.IMAGEBINARY;
  };
  const first = await change(btoa('\x89PNG'));
  const second = await change(picture);
  expect((await fetch(first)).status).toBe(404);
  const answer = await fetch(second, { headers: { Origin: 'https://localhost' } });
  expect(Buffer.from(await answer.arrayBuffer()).toString('base64')).toBe(picture);
  expect(Object.fromEntries(answer.headers)).toMatchObject({
    'content-type': 'image/jpeg',
    'cache-control': 'private, max-age=31536000, immutable',
    'access-control-allow-origin': 'https://localhost',
  });
});

test('an entry can be changed by its id, and is stored once if it is sent twice', async () => {
  await actions.UpdateEmploymentDetails({ Authorization, Request: job() });
  await actions.UpdateEmploymentDetails({ Authorization, Request: job() });
  const [first, ...others] = (await readProfile()).UserEmploymentDetails;
  expect(others).toEqual([]);
  await actions.UpdateEmploymentDetails({ Authorization, Request: { ...job(), ID: first!.ID, JobTitle: 'Partner' } });
  expect((await readProfile()).UserEmploymentDetails).toMatchObject([{ ID: first!.ID, JobTitle: 'Partner' }]);
});

test('entering an achievement again updates it and its document instead of adding another one', async () => {
  const { FileName } = pdf;
  const save = async (given: object) => {
    const { Response } = await actions.AddCertificates({ Authorization, Request: { ...award(), ...given } });
    const { UserCertificates } = await readProfile();
    expect(UserCertificates).toHaveLength(1);
    return { ...UserCertificates[0]!, outcome: Response.Result.SuccessFlag };
  };
  const documents = () => run`SELECT 1 FROM StoredFile WHERE OwnerID = ${id}`.length;
  expect(await save({})).toMatchObject({ FileName: '' });
  const entered = await save(pdf);
  expect(entered).toMatchObject({ FileName });
  expect(await save({})).toMatchObject({ FileName });
  const ID = entered.Id;
  expect(await save({ ID, Title: 'Debating shield', FileName })).toMatchObject({ Id: ID, Title: 'Debating shield', Column1: entered.Column1 });
  expect((await save({ ID, ...pdf })).Column1).not.toBe(entered.Column1);
  expect(documents()).toBe(1);
  expect(await save({ ID })).toMatchObject({ FileName });
  expect(await save({ ID, FileName: '' })).toMatchObject({ FileName: '', Column1: '' });
  expect(documents()).toBe(0);
  const ofNobody = await actions.AddAward({ Authorization, Request: { ...award(), ID } });
  expect(ofNobody.Response.Result.SuccessFlag).toBe('False');
});

test('two documents with the same title are two certificates', async () => {
  for (const FileName of ['page1.pdf', 'page2.pdf']) await actions.AddCertificates({ Authorization, Request: { ...award(), ...pdf, FileName } });
  expect((await readProfile()).UserCertificates.map(({ FileName }) => FileName).sort()).toEqual(['page1.pdf', 'page2.pdf']);
});

test("two phones can change different fields of an entry without undoing each other's changes", async () => {
  await actions.UpdateEmploymentDetails({ Authorization, Request: job() });
  const { ID } = (await readProfile()).UserEmploymentDetails[0]!;
  const unchanged = actions.UpdateEmploymentDetails.inputs.make().Request;
  for (const changed of [{ JobTitle: 'Partner' }, { EmpName: 'Mensah' }]) {
    await actions.UpdateEmploymentDetails({ Authorization, Request: { ...unchanged, ID, UserID: id, ...changed } });
  }
  expect((await readProfile()).UserEmploymentDetails).toMatchObject([{ ID, JobTitle: 'Partner', EmpName: 'Mensah', EmployeeType: 'Full-time' }]);
});

test.each([
  ['an invisible name', () => actions.UpdatePersonalInformation({ Token, Request: { ...person(), FName: '\u200b\u2800\u3164' } }), 'first name'],
  ['a city in another country', () => actions.UpdatePersonalInformation({ Token, Request: { ...person(), CityID: 2 } }), 'city in that country'],
  ['an unknown school', () => actions.UpdateSchoolInformation({ Token, Request: { ...school(), SchoolID: 9 } }), 'school from the list'],
  ['an end before the start', () => actions.UpdateEmploymentDetails({ Authorization, Request: { ...job(), EndYrID: 1 } }), 'before the start'],
  ['a web page with the name of a document', () => actions.AddAward({ Authorization, Request: { ...award(), ...pdf, Base64: btoa('<html>') } }), '.pdf,.png'],
  ['a document with the name of a web page', () => actions.AddAward({ Authorization, Request: { ...award(), ...pdf, FileName: 'a.pdf.html' } }), '.pdf,.png'],
  [
    "a file that isn't a photograph",
    () => actions.ChangeProfilePic({ Authorization, Request: { ImgID: 0, UserID: String(id), Base64: btoa('<svg/>') } }),
    'choose a picture',
  ],
])('%s is refused with a reason, and changes nothing', async (_, save, sentence) => {
  const before = await readProfile();
  expect((await save()).Response.Result).toMatchObject({ SuccessFlag: 'False', ErrorMsg: expect.stringContaining(sentence) });
  expect(await readProfile()).toEqual(before);
});

test('a section has room for a hundred entries, which can still be changed when it is full', async () => {
  const save = async (given: object) => (await actions.UpdateEmploymentDetails({ Authorization, Request: { ...job(), ...given } })).Response.Result.SuccessFlag;
  for (let number = 1; number <= 100; number += 1) run`INSERT INTO Job (UserID, EmpName) VALUES (${id}, ${`Employer ${number}`})`;
  expect(await save({})).toBe('False');
  expect(await save({ ID: (await readProfile()).UserEmploymentDetails[0]!.ID })).toBe('True');
});

test('members can delete and share only their own achievements, and only as the award or certificate that they are', async () => {
  await actions.AddCertificates({ Authorization, Request: { ...award(), ...pdf } });
  const { Id, Column1 } = (await readProfile()).UserCertificates[0]!;
  const share = (IsAward: boolean) => actions.ShareAchievement({ Authorization, Request: { UserID: id, AchievementID: Id, IsAward, Description: 'Look!' } });
  const owner = id;
  const stranger = addMember();
  callAs(stranger);
  id = stranger;
  const refused = [await actions.DeleteCertificate({ source, CertID: Id, Authorization }), await share(false)];
  callAs(owner);
  id = owner;
  refused.push(await actions.DeleteAward({ source, AwardID: Id, Authorization }), await share(true));
  expect(refused.map(({ Response }) => Response.Result.SuccessFlag)).toEqual(['False', 'False', 'False', 'False']);
  expect((await readProfile()).UserCertificates).toHaveLength(1);

  for (const _ of ['once', 'again']) expect((await share(false)).Response.Result.SuccessFlag).toBe('True');
  expect(run`SELECT MemberID, Content, AchievementID FROM Post`).toEqual([{ MemberID: owner, Content: 'Look!', AchievementID: Id }]);
  expect((await actions.DeleteCertificate({ source, CertID: Id, Authorization })).Response.Result.SuccessFlag).toBe('True');
  expect((await readProfile()).UserCertificates).toEqual([]);
  expect(run`SELECT 1 FROM StoredFile WHERE Key = ${/\/files\/([\w-]+)/.exec(Column1)![1]!}`).toEqual([]);
});
