import { GetAppleDetails } from '../../app/Gm_Profile_MCW/serverActions';
import { answerEverybody } from '../answer';

// An id alone proves nobody, so the server keeps no name and address that another could ask for by it.
answerEverybody(GetAppleDetails, ({ Email, FName, LName, SocialID }) => ({
  UserEmail: Email,
  UserFName: FName,
  UserLName: LName,
  UserSocialID: SocialID,
}));
