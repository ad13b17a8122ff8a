import { ChangeProfilePic } from '../../app/Gm_Profile_MCS/serverActions';
import { one, run } from '../database';
import { isPicture, largestPicture } from '../fileTypes';
import { demand } from '../replies';
import { answerWrite } from './answerWrite';

answerWrite(ChangeProfilePic, ({ UserID, Base64 }) => {
  const content = Buffer.from(Base64, 'base64');
  demand(isPicture(content), 'Please choose a picture: .png, .jpg or .jpeg.');
  demand(content.length <= largestPicture, 'Please choose a smaller picture.');
  const id = Number(UserID);
  const { PictureID: former } = one<{ PictureID: number }>`SELECT PictureID FROM Member WHERE ID = ${id}`!;
  const { ID } = one<{ ID: number }>`INSERT INTO Picture (Content) VALUES (${Base64}) RETURNING ID`!;
  run`UPDATE Member SET PictureID = ${ID}, UpdatedOn = datetime('now') WHERE ID = ${id}`;
  run`DELETE FROM Picture WHERE ID = ${former} AND NOT EXISTS (SELECT 1 FROM Member WHERE PictureID = Picture.ID)`;
});
