import './Gm_Profile_MCS/access';
import './Gm_Profile_MCS/content';
import './Gm_Profile_MCS/counts';
import './Gm_Profile_MCS/masters';
import './Gm_Profile_MCS/people';
import './Gm_Profile_MCS/privacy';
import './Gm_Profile_MCS/profile';
import './Gm_Profile_MCS/sections';
