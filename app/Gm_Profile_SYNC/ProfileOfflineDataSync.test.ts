import { expect, test } from 'vitest';
import { answerEverybody } from '../../server/calls/answer';
import { refusal, success } from '../../server/calls/replies';
import { run } from '../../server/database';
import { addMember } from '../../server/testServer';
import { LogoutLocal } from '../Gm_Profile_MCS/account';
import * as tables from '../Gm_Profile_MCS/localTables';
import * as server from '../Gm_Profile_MCS/serverActions';
import { OfflineDataSync } from '../Gradum/sync';
import { PasswordHash, signInAs } from '../Gradum/testPhone';
import type { SyncUnit } from '../runtime/database/syncUnits';

run`INSERT INTO Picture (ID, Key, Content) VALUES (1, 'scene', ''), (2, 'badge', '')`;
run`INSERT INTO School (ID, ShortName, Name, PictureID) VALUES (7, 'HV', 'Harbour View', 2)`;
run`INSERT INTO Country (ID, Name, CallCode, Iso2) VALUES (44, 'United Kingdom', '+44', 'GB')`;
run`INSERT INTO City (ID, Name, CountryISO) VALUES (5, 'Leeds', 'GB')`;
run`INSERT INTO Choice (List, ID, Name) VALUES ('Batch', 16, '2016'), ('Batch', 15, '2015'), ('Class', 7, 'Science'), ('Class', 3, 'Arts')`;
run`INSERT INTO Banner (ID, Title, PictureID) VALUES (2, 'Welcome', 1)`;
run`INSERT INTO NewsArticle (ID, Title, Descrp, PictureID) VALUES (9, 'New wing', 'It has labs.', 1)`;
run`INSERT INTO Question (ID, Question, Answer) VALUES (1, 'Who may join?', 'Every graduate.')`;
run`INSERT INTO AboutUs (ID, Title, Content, PictureID) VALUES (1, 'Our schools', 'There are nine.', 1)`;
run`INSERT INTO ContactUs (ID, City) VALUES (1, 'Dubai')`;

const memberId = addMember({ UserName: 'mira@example.org', FName: 'Mira', SchoolID: 7, BatchID: 16, PasswordHash });
run`UPDATE Member SET PictureID = 1 WHERE ID = ${memberId}`;
run`INSERT INTO SchoolEntry (UserID, SchoolID, BatchID) VALUES (${memberId}, 7, 16)`;
run`INSERT INTO Notification (MemberID, Content) VALUES (${memberId}, 'Welcome'), (${memberId}, 'News')`;

const select = { Id: 0, Index: 0 };
const units: [unit: SyncUnit, table: { read(): Promise<object[]> }, rows: object[]][] = [
  ['News', tables.LocalNews, [{ Id: 9, NewsTitle: 'New wing', NewsImg: '/pictures/scene', NewsDesc: 'It has labs.' }]],
  ['NotificatitonCount', tables.LocalNotificationCount, [{ Id: 1, NotificationCount: 2 }]],
  ['FAQ', tables.LocalFAQs, [{ Id: 1, Question: 'Who may join?', Answer: 'Every graduate.' }]],
  ['AboutUS', tables.LocalAboutUs, [{ Id: 1, Title: 'Our schools', Image: '/pictures/scene' }]],
  ['ContactUS', tables.LocalContactUs, [{ Id: 1, City: 'Dubai' }]],
  ['PreLogin', tables.LocalImgBanner, [{ Id: 2, Title: 'Welcome', Img: '/pictures/scene' }]],
  [
    'PreLogin',
    tables.LocalSchools,
    [
      { ...select, SchoolName: 'Select' },
      { Id: 7, SchoolName: 'Harbour View', ShortName: 'HV', BadgeURL: '/pictures/badge' },
    ],
  ],
  [
    'Masters',
    tables.LocalBatchList,
    [
      { ...select, BatchName: 'Select' },
      { Id: 15, BatchName: '2015' },
      { Id: 16, BatchName: '2016' },
    ],
  ],
  ['Masters', tables.LocalClassList, [{ ...select, ClassName: 'Select' }, { Id: 3 }, { Id: 7 }]],
  [
    'Masters',
    tables.LocalCountryList,
    [
      { Id: 0, CountryName: 'Select' },
      { Id: 44, PhoneCode: '+44', CountryISO: 'GB' },
    ],
  ],
  ['Masters', tables.LocalCityList, [{ Id: 5, CityName: 'Leeds', CountryISO: 'GB' }]],
  ['Profile', tables.LocalProfilePersonalDetails, [{ UserID: memberId, FName: 'Mira', SCHOOLNAME: 'Harbour View', NetworkCount: 0 }]],
  ['Profile', tables.LocalProfileSchoolDetails, [{ UserID: memberId, SchoolName: 'Harbour View', BatchName: '2016' }]],
  ['Profile', tables.LocalLoginDetails, [{ userID: memberId, profilepic: '/pictures/scene' }]],
];

test('each unit fills its tables, and a second run leaves them the same', async () => {
  await signInAs('mira@example.org');
  const names = new Set(units.map(([unit]) => unit));
  for (const round of ['first', 'second']) {
    for (const unit of names) await OfflineDataSync(unit);
    for (const [unit, table, rows] of units) {
      const stored = await table.read();
      expect(stored, `${unit}, ${round} run`).toMatchObject(rows);
    }
  }
});

test("an answer that arrives after the member has signed out isn't stored", async () => {
  await signInAs('mira@example.org');
  answerEverybody(server.GetUserProfileNetworkGroupCount, async () => {
    await LogoutLocal();
    return { Response: success() };
  });
  // Signing out cancels the calls, which isn't an error.
  await OfflineDataSync('Profile').catch(() => {});
  expect(await tables.LocalProfilePersonalDetails.read()).toEqual([]);
  expect(await tables.LocalLoginDetails.read()).toEqual([]);
});

test('a refused answer leaves the tables as they were', async () => {
  await signInAs('mira@example.org');
  await OfflineDataSync('News');
  await OfflineDataSync('PreLogin');
  await OfflineDataSync('Masters');
  answerEverybody(server.GetNewsArticle_IS, () => ({ Response: refusal('Not now') }));
  answerEverybody(server.GETPreLoginContentWrapper, () => ({ Response: refusal('Not now') }));
  answerEverybody(server.GETMastersWrapper, () => ({ Masters: refusal('Not now') }));
  // Lists that haven't changed aren't downloaded again.
  await OfflineDataSync('Masters');
  answerEverybody(server.GetMastersVersion, () => ({ Version: 'another' }));
  for (const unit of ['News', 'PreLogin', 'Masters'] as const) await expect(OfflineDataSync(unit), unit).rejects.toThrow('Not now');
  for (const [unit, table, rows] of units) {
    if (['News', 'PreLogin', 'Masters'].includes(unit)) expect(await table.read(), unit).toMatchObject(rows);
  }
});
