import { GetSitePropertyInviteDesc } from '../../app/Gm_Profile_MCW/serverActions';
import { answer } from '../answer';
import { invitation } from '../invitation';

answer(GetSitePropertyInviteDesc, () => ({ Invitedescp: invitation() }));
