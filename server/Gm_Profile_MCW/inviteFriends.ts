import { GetSitePropertyInviteDesc } from '../../app/Gm_Profile_MCW/serverActions';
import { answer } from '../calls/answer';
import { invitation } from '../community/invitation';

answer(GetSitePropertyInviteDesc, () => ({ Invitedescp: invitation() }));
