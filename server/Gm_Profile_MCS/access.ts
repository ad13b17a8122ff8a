import { PostAccessToken } from '../../app/Gm_Profile_MCS/serverActions';
import { issueAccessToken, tokenLifetimeSeconds } from '../accessToken';
import { answerEverybody } from '../answer';

answerEverybody(PostAccessToken, () => ({
  Response: { Access_token: issueAccessToken(), Token_type: 'Bearer', Expires_in: tokenLifetimeSeconds },
}));
