import * as content from '../Gm_CMS_CS/records';
import { HomeRefreshMobile } from '../Gm_Profile_CS/records';
import * as access from '../Gm_Profile_IS/access';
import * as masters from '../Gm_Profile_IS/masters';
import * as preLogin from '../Gm_Profile_IS/preLogin';
import * as privacy from '../Gm_Profile_IS/privacy';
import * as profile from '../Gm_Profile_IS/profile';
import * as requests from '../Gm_Profile_IS/profileRequests';
import * as localTables from '../Gm_Profile_MCS/localTables';
import { AppRequest } from '../Gm_Profile_MCS/requests';
import { LocalSocialData } from '../Gm_Social_LIB/socialData';
import { held, rowsOf } from '../runtime/records/held';
import { Device, PhoneError, Target } from '../runtime/records/phoneRecords';
import { list, text } from '../runtime/records/record';
import * as own from './records';

/** The types in which this module holds structures. */
export const types = {
  ...held({
    ...access,
    ...masters,
    ...preLogin,
    ...privacy,
    ...profile,
    ...requests,
    ...content,
    ...rowsOf({ ...localTables, LocalSocialData }),
    ...own,
    AppRequest,
    HomeRefreshMobile,
    Device,
    Target,
  }),
  ErrorList: list(PhoneError),
  TextList: list(text),
};
