import { PostAccessToken } from '../../app/Gm_Profile_MCS/serverActions';
import { issueAccessToken, tokenLifetimeSeconds } from '../calls/accessToken';
import { answerEverybody } from '../calls/answer';

answerEverybody(PostAccessToken, () => ({
  Response: { Access_token: issueAccessToken(), Token_type: 'Bearer', Expires_in: tokenLifetimeSeconds },
}));
