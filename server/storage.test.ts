import { expect, test } from 'vitest';
import { AddAward as Award, PostShareAchievementRequest } from '../app/Gm_Profile_IS/profileRequests';
import { AddAward, GetUploadURL, MultipartUpload, ShareAchievement } from '../app/Gm_Profile_MCS/serverActions';
import { deleteExpired } from './calls/expiry';
import { one, run } from './database';
import { addMember, callAs, Token } from './testServer';

test('a document is refused with a reason if there is no room for it, whichever way it is sent', async () => {
  const UserID = addMember();
  callAs(UserID);
  const Base64 = btoa('%PDF-1.7');
  const add = async (Title: string) => {
    const Request = { ...Award.make(), UserID, Title, FileName: 'award.pdf', Base64 };
    return (await AddAward({ Authorization: Token, Request })).Response.Result.ErrorMsg;
  };
  run`
    WITH RECURSIVE File (Number) AS (SELECT 1 UNION ALL SELECT Number + 1 FROM File WHERE Number < 499)
    INSERT INTO StoredFile (Key, OwnerID, Name, Mimetype, Content) SELECT Number, ${UserID}, '', '', x'00' FROM File`;
  run`INSERT INTO UnusedFile (FileID) SELECT ID FROM StoredFile WHERE OwnerID = ${UserID}`;
  expect(await add('First')).toBe('');
  expect(await add('Second')).toContain('no room');
  const { UploadURL } = await GetUploadURL();
  await expect(MultipartUpload({ UploadURL, FileName: 'award.pdf', File: Base64 })).rejects.toThrow('no room');
  expect(one`SELECT count(*) AS Awards FROM Achievement WHERE UserID = ${UserID}`).toEqual({ Awards: 1 });

  // After a day, unused files no longer count, and are deleted one by one. The awards keep their documents.
  run`UPDATE UnusedFile SET UploadedOn = datetime('now', '-25 hours')`;
  expect(await add('Second')).toBe('');
  const documents = () => one<{ Count: number }>`SELECT count(*) AS Count FROM StoredFile WHERE OwnerID = ${UserID}`!.Count;
  deleteExpired();
  expect(documents()).toBe(500);
  for (let change = 0; change < 500; change += 1) deleteExpired();
  expect(documents()).toBe(2);
});

test('a post beyond the daily limit is refused with a reason', async () => {
  const UserID = addMember();
  callAs(UserID);
  const { ID: AchievementID } = one<{ ID: number }>`INSERT INTO Achievement (UserID, IsAward, Title) VALUES (${UserID}, 1, 'Prize') RETURNING ID`!;
  const share = async (Description: string) => {
    const Request = { ...PostShareAchievementRequest.make(), UserID, AchievementID, IsAward: true, Description };
    return (await ShareAchievement({ Authorization: Token, Request })).Response.Result.ErrorMsg;
  };
  for (let post = 1; post < 50; post += 1) run`INSERT INTO Post (MemberID) VALUES (${UserID})`;
  expect(await share('The last one')).toBe('');
  expect(await share('One too many')).toContain('tomorrow');
  // The first attempt worked, but its answer was lost.
  expect(await share('The last one')).toBe('');
  run`UPDATE Post SET CreatedOn = datetime('now', '-25 hours') WHERE MemberID = ${UserID}`;
  expect(await share('The next day')).toBe('');
});
