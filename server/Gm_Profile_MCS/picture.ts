import { ChangeProfilePic } from '../../app/Gm_Profile_MCS/serverActions';
import { one, run } from '../database';
import { storePhotograph } from '../pictures';
import { answerWrite } from './answerWrite';

answerWrite(ChangeProfilePic, ({ UserID, Base64 }) => {
  const id = Number(UserID);
  const { PictureID: former } = one<{ PictureID: number }>`SELECT PictureID FROM Member WHERE ID = ${id}`!;
  run`UPDATE Member SET PictureID = ${storePhotograph(Base64)}, UpdatedOn = datetime('now') WHERE ID = ${id}`;
  run`DELETE FROM Picture WHERE ID = ${former}`;
});
