import { largestPicture } from '../../app/Gm_Profile_MCS/largestPicture';
import { ChangeProfilePic } from '../../app/Gm_Profile_MCS/serverActions';
import { one, run } from '../database';
import { isPicture } from '../fileTypes';
import { storePicture } from '../pictures';
import { demand } from '../replies';
import { answerWrite } from './answerWrite';

answerWrite(ChangeProfilePic, ({ UserID, Base64 }) => {
  const content = Buffer.from(Base64, 'base64');
  demand(isPicture(content), 'Please choose a picture: .png, .jpg or .jpeg.');
  demand(content.length <= largestPicture, 'Please choose a smaller picture.');
  const id = Number(UserID);
  const { PictureID: former } = one<{ PictureID: number }>`SELECT PictureID FROM Member WHERE ID = ${id}`!;
  run`UPDATE Member SET PictureID = ${storePicture(Base64)}, UpdatedOn = datetime('now') WHERE ID = ${id}`;
  run`DELETE FROM Picture WHERE ID = ${former}`;
});
