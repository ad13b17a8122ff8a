import './Gm_Profile_MCS/access';
