import { GetMyPostsByUserID } from '../../app/Gm_Networking_MCS/serverActions';
import { answer } from '../calls/answer';
import { success } from '../calls/replies';
import { postsOf } from '../community/feed';

answer(GetMyPostsByUserID, ({ userid, ...asked }, caller) => ({ Response: success({ PostsList: postsOf(caller, caller.memberId, asked) }) }));
