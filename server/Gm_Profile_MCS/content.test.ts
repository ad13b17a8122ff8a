import { expect, test } from 'vitest';
import * as actions from '../../app/Gm_Profile_MCS/serverActions';
import { run } from '../database';
import { addMember, Token } from '../testServer';

test('guests get the schools with their member counts, and only published banners', async () => {
  run`INSERT INTO Picture (ID, Key, Content) VALUES (1, 'scene', ''), (2, 'badge', '')`;
  run`INSERT INTO School (ID, ShortName, Name, PictureID, Telephone) VALUES (1, 'LHA', 'Lakeside High Academy', 2, '+233 30 000'), (2, 'HVS', 'Hill View', 0, '')`;
  run`INSERT INTO Banner (Title, PictureID, IsActive) VALUES ('Welcome', 1, 1), ('Old', 1, 0)`;
  for (let count = 0; count < 21; count += 1) addMember({ SchoolID: 1 });
  const { Data } = (await actions.GETPreLoginContentWrapper({ Authorization: Token, Source: 'Mobile' })).Response.Result;
  expect(Data.SchoolList).toMatchObject([
    { BSU_NAME: 'Hill View', SchoolLogo: '' },
    { BSU_ID: 1, BSU_SHORTNAME: 'LHA', SchoolLogo: '/pictures/badge' },
  ]);
  expect(Data.PreLoginBanner).toMatchObject([{ Title: 'Welcome', IMG: '/pictures/scene', ISACTIVE: true }]);
  const school = async (SchoolID: string) => (await actions.GetSchoolDetails({ SchoolID, Authorization: Token })).Response.Result.Data;
  const { Table, Table1, Table2 } = await school('1');
  expect([Table[0]?.Telephone, Table1[0]?.Column1, Table2.length]).toEqual(['+233 30 000', 21, 20]);
  for (const unknown of ['3', 'Hill', '99999999999999999999']) expect((await school(unknown)).Table).toEqual([]);
});

test('information pages return only the entries that have changed since the given time', async () => {
  run`INSERT INTO Question (Question, Answer, Position, UpdatedOn, IsActive) VALUES ('B?', 'b', 2, '2024-01-01 00:00:00', 1),
    ('A?', 'a', 1, '2024-06-01 00:00:00', 1), ('C?', 'c', 3, '2024-06-01 00:00:00', 0)`;
  run`INSERT INTO AboutUs (Title, Content, PictureID) VALUES ('Who we are', 'Friends.', 1)`;
  const questions = async (LastUpdatedOn: string) =>
    (await actions.GETFAQs_Sync({ LastUpdatedOn })).FAQs.map(({ Id, Question, Index }) => [Id, Question, Index]);
  expect(await questions('')).toEqual([
    [2, 'A?', 1],
    [1, 'B?', 2],
  ]);
  expect(await questions('2024-03-01 00:00:00')).toEqual([[2, 'A?', 1]]);
  expect((await actions.GETAboutUS_Sync({ LastUpdatedOn: '' })).AboutUses).toMatchObject([
    { AboutUs: { Id: 1, Title: 'Who we are', Content: 'Friends.' }, AboutUsImage: { Id: 1, Image: '/pictures/scene' } },
  ]);
});
