import { GetMyPostsByUserID } from '../../app/Gm_Networking_MCS/serverActions';
import { answer } from '../answer';
import { postsOf } from '../feed';
import { success } from '../replies';

answer(GetMyPostsByUserID, ({ userid, ...asked }, caller) => ({ Response: success({ PostsList: postsOf(caller, caller.memberId, asked) }) }));
