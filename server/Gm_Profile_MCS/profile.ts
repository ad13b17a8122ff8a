import { GetUserProfileWrapper } from '../../app/Gm_Profile_MCS/serverActions';
import { answer } from '../calls/answer';
import { success } from '../calls/replies';
import { profileFor } from '../community/profile';

answer(GetUserProfileWrapper, (_, caller) => ({ Response: success(profileFor(caller.memberId, caller.memberId)) }));
