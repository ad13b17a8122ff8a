import { PostSubscribeNewsLetterWrapper } from '../../app/Gm_Profile_MCS/serverActions';
import { answerEverybody } from '../calls/answer';
import { success } from '../calls/replies';
import { run } from '../database';
import { justRegistered } from './registration';

answerEverybody(PostSubscribeNewsLetterWrapper, ({ Request: { UserID, IsSubscribed } }, caller) => {
  if (!justRegistered(caller, UserID)) caller.mustBe(UserID);
  run`
    UPDATE Member SET IsSubscribed = ${IsSubscribed}, HasEndedNewsletter = NOT ${IsSubscribed} AND (IsSubscribed OR HasEndedNewsletter) WHERE ID = ${UserID}`;
  return { Response: success(undefined, { Userid: String(UserID) }) };
});
