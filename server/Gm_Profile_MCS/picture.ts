import { AddFirstPicture, ChangeProfilePic } from '../../app/Gm_Profile_MCS/serverActions';
import { answerEverybody } from '../calls/answer';
import { demand } from '../calls/replies';
import { one, run } from '../database';
import { storePhotograph } from '../files/pictures';
import { answerWrite } from './answerWrite';
import { justRegistered } from './registration';

answerWrite(ChangeProfilePic, ({ UserID, Base64 }) => {
  const id = Number(UserID);
  const { PictureID: former } = one<{ PictureID: number }>`SELECT PictureID FROM Member WHERE ID = ${id}`!;
  run`UPDATE Member SET PictureID = ${storePhotograph(Base64)}, UpdatedOn = datetime('now') WHERE ID = ${id}`;
  run`DELETE FROM Picture WHERE ID = ${former}`;
});

answerEverybody(AddFirstPicture, ({ UserID, Picture }, caller) => {
  const hasNone = one`SELECT 1 FROM Member WHERE ID = ${UserID} AND PictureID = 0`;
  demand(hasNone && justRegistered(caller, Number(UserID)), 'Log in to choose your picture.');
  run`UPDATE Member SET PictureID = ${storePhotograph(Picture)} WHERE ID = ${UserID}`;
  return {};
});
