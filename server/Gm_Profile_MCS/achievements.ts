import type { AddAward as NewAchievement } from '../../app/Gm_Profile_IS/profileRequests';
import { AddAward, AddCertificates, DeleteAward, DeleteCertificate, ShareAchievement } from '../../app/Gm_Profile_MCS/serverActions';
import type { Value } from '../../app/runtime/records/record';
import { answer } from '../calls/answer';
import { completed } from '../calls/completed';
import { demand } from '../calls/replies';
import { writePost } from '../community/posts';
import { one, run, sql } from '../database';
import { documentMimetype } from '../files/fileTypes';
import { storeFile } from '../files/storedFiles';
import { answerWrite, changedBy, demandRoom, isGone } from './answerWrite';

answer(AddAward, ({ Request }, { memberId }) => changedBy(() => save(Request, true), memberId));
answer(AddCertificates, ({ Request }, { memberId }) => changedBy(() => save(Request, false), memberId));

const blank = { Achivement_Type: '', Title: '', RecivedDate: '', Issue_by: '', Is_Expiry_Credntial: false, Valid_From: '', Valid_To: '' };

function save(request: Value<typeof NewAchievement>, IsAward: boolean): void {
  const { ID, UserID, FileName, Base64 } = request;
  const stored = ID ? one<object>`SELECT * FROM Achievement WHERE ID = ${ID} AND UserID = ${UserID} AND IsAward = ${IsAward}` : blank;
  demand(stored, isGone);
  const achievement = completed(stored, request);
  const { Achivement_Type, RecivedDate, Is_Expiry_Credntial, Valid_From, Valid_To } = achievement;
  const [Title, Issue_by] = [achievement.Title.trim(), achievement.Issue_by.trim()];
  demand(Title, 'Please enter a title.');
  demand(!Valid_From || !Valid_To || Valid_From <= Valid_To, "The last day can't come before the first.");
  // Adding the same achievement again updates the existing entry, unless both have a document: these may differ.
  const known = one<{ ID: number }>`
    SELECT ID FROM Achievement WHERE UserID = ${UserID} AND IsAward = ${IsAward} AND Title = ${Title} AND Issue_by = ${Issue_by}
      AND Achivement_Type = ${Achivement_Type} AND RecivedDate = ${RecivedDate} AND Valid_From = ${Valid_From} AND Valid_To = ${Valid_To}
      AND (FileID IS NULL OR ${!Base64})`;
  if (!ID && !known) demandRoom(sql`Achievement WHERE UserID = ${UserID} AND IsAward = ${IsAward}`);
  const entry = ID || known?.ID || one<{ ID: number }>`INSERT INTO Achievement (UserID, IsAward, Title) VALUES (${UserID}, ${IsAward}, '') RETURNING ID`!.ID;
  const [saved] = run<{ FileID: number | null }>`
    UPDATE Achievement SET Achivement_Type = ${Achivement_Type}, Title = ${Title}, RecivedDate = ${RecivedDate}, Issue_by = ${Issue_by},
      Is_Expiry_Credntial = ${Is_Expiry_Credntial}, Valid_From = ${Valid_From}, Valid_To = ${Valid_To}, UpdatedOn = datetime('now')
    WHERE ID = ${entry} AND UserID = ${UserID} AND IsAward = ${IsAward} RETURNING FileID`;
  demand(saved, isGone);

  const isTakenAway = ID && FileName === '';
  if (!Base64 && !isTakenAway) return;
  run`UPDATE Achievement SET FileID = ${storeDocument(request)} WHERE ID = ${entry}`;
  run`DELETE FROM StoredFile WHERE ID = ${saved.FileID}`;
}

function storeDocument({ UserID, FileName = '', Base64 }: Value<typeof NewAchievement>): number | null {
  if (!Base64) return null;
  const Content = Buffer.from(Base64, 'base64');
  const Mimetype = documentMimetype(FileName, Content);
  demand(Mimetype, 'Invalid file format. Please select .pdf,.png,.doc,.docx,.jpg,.jpeg');
  return storeFile(UserID, { Name: FileName, Mimetype, Content }).ID;
}

answer(DeleteAward, ({ AwardID }, { memberId }) => changedBy(() => remove(memberId, AwardID, true), memberId));
answer(DeleteCertificate, ({ CertID }, { memberId }) => changedBy(() => remove(memberId, CertID, false), memberId));

function remove(UserID: number, ID: number, IsAward: boolean): void {
  const [removed] = run<{ FileID: number | null }>`
    DELETE FROM Achievement WHERE ID = ${ID} AND UserID = ${UserID} AND IsAward = ${IsAward} RETURNING FileID`;
  // It may have been deleted before, on another phone or while this one was offline.
  demand(removed || !one`SELECT 1 FROM Achievement WHERE ID = ${ID}`, isGone);
  if (removed) run`DELETE FROM StoredFile WHERE ID = ${removed.FileID}`;
}

/** Shares an achievement with the member's network in a post. Repeating the request doesn't create a second post. */
answerWrite(ShareAchievement, ({ UserID, AchievementID, IsAward, Description }) => {
  const achievement = one<{ Title: string }>`SELECT Title FROM Achievement WHERE ID = ${AchievementID} AND UserID = ${UserID} AND IsAward = ${IsAward}`;
  demand(achievement, isGone);
  const content = Description.trim() || achievement.Title;
  if (one`SELECT 1 FROM Post WHERE AchievementID = ${AchievementID} AND Content = ${content}`) return;
  writePost(UserID, content, { Audience: 'close', AudienceID: UserID }, { AchievementID });
});
