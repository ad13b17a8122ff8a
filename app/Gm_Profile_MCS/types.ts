import * as content from '../Gm_CMS_CS/records';
import * as news from '../Gm_CMS_IS/news';
import * as core from '../Gm_Profile_CS/records';
import * as access from '../Gm_Profile_IS/access';
import * as masters from '../Gm_Profile_IS/masters';
import * as preLogin from '../Gm_Profile_IS/preLogin';
import * as privacy from '../Gm_Profile_IS/privacy';
import * as profile from '../Gm_Profile_IS/profile';
import * as requests from '../Gm_Profile_IS/profileRequests';
import { LocalSocialData } from '../Gm_Social_LIB/socialData';
import { held, rowsOf } from '../runtime/records/held';
import * as phone from '../runtime/records/phoneRecords';
import { list, record, text } from '../runtime/records/record';
import * as localTables from './localTables';
import { AppRequest } from './requests';

const { fields } = localTables.LocalMyNetworkSettings.row;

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
    ...core,
    ...news,
    ...rowsOf({ ...localTables, LocalSocialData }),
    ...phone,
    AppRequest,
    UserNetworkSettings: record('UserNetworkSettings', fields),
    UserWideNetworkSettings: record('UserWideNetworkSettings', fields),
    // Two back ends number their results from 1: here one sequence holds them all.
    Result3: access.Result3,
    Result6: news.Result3,
    Result7: profile.Result6,
    Result9: privacy.Result7,
    Result10: privacy.Result9,
    Result11: privacy.Result10,
    Result12: preLogin.Result11,
  }),
  AboutUsAboutUsImageRecord: content.AboutUsAboutUsImage,
  AboutUsAboutUsImageRecordList: list(content.AboutUsAboutUsImage),
  ErrorList: list(phone.PhoneError),
  TextList: list(text),
};
