import { expect, test } from 'vitest';
import { addMember } from '../../server/testServer';
import { AddAward } from '../Gm_Profile_IS/profileRequests';
import { PasswordHash, signInAs } from '../Gradum/testPhone';
import { AddAwardCertificate, DeleteAwardCertficate, GetProfile, ShareAchievement } from './profile';

test('awards and certificates are kept apart when they are added, shared and deleted', async () => {
  const UserID = addMember({ UserName: 'ines@example.org', PasswordHash });
  await signInAs('ines@example.org');
  const add = (IsAward: boolean, Title: string) =>
    AddAwardCertificate(IsAward, { ...AddAward.make(), UserID, Title, Issue_by: 'City of Accra', RecivedDate: '2016-03-01 00:00:00' }, {});
  await add(true, 'Debating cup');
  await add(false, 'Sailing licence');
  const { UserAwards, UserCertificates } = await GetProfile();
  expect([UserAwards, UserCertificates]).toMatchObject([[{ Title: 'Debating cup' }], [{ Title: 'Sailing licence' }]]);

  const AchievementID = UserCertificates[0]!.Id;
  await ShareAchievement({ UserID, AchievementID, IsAward: false, Description: 'At last!' }, {});
  await DeleteAwardCertficate(false, AchievementID);
  await add(false, 'Diving licence');
  // Another phone that still shows the deleted certificate may delete it again.
  await DeleteAwardCertficate(false, AchievementID);
  expect(await GetProfile()).toMatchObject({ UserAwards: [{ Title: 'Debating cup' }], UserCertificates: [{ Title: 'Diving licence' }] });
});
