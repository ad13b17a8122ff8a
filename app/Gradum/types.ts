import { Notification } from '../Gm_Feeds_IS/notifications';
import { CreatePost, Result } from '../Gm_Feeds_IS/posts';
import * as masters from '../Gm_Profile_IS/masters';
import { SubscribeNewsLetter } from '../Gm_Profile_IS/preLogin';
import { ReportedUserListItem } from '../Gm_Profile_IS/privacy';
import * as profile from '../Gm_Profile_IS/profile';
import { LocalLoginDetails, LocalNews, LocalNotificationCount, LocalSchools, OnBoardingScreen } from '../Gm_Profile_MCS/localTables';
import { EducationDetails } from '../Gm_Profile_MCW/records';
import { held, rowsOf } from '../runtime/records/held';
import { Device, PhoneError, Target } from '../runtime/records/phoneRecords';
import { list, long } from '../runtime/records/record';
import * as push from './Common/pushPayload';

/** The types in which this module holds structures. */
export const types = {
  ...held({
    ...profile,
    ...push,
    ...rowsOf({ LocalLoginDetails, LocalNews, LocalNotificationCount, LocalSchools, OnBoardingScreen }),
    Masters: masters.Masters,
    EmpStatusListItem: masters.EmpStatusListItem,
    Datum5: masters.Datum5,
    CountryListItem: masters.CountryListItem,
    SubscribeNewsLetter,
    ReportedUserListItem,
    EducationDetails,
    Device,
    CreatePost,
    Notification,
    Result,
    // Each of the two has a namesake.
    Result2: masters.Result,
    Target2: Target,
  }),
  ErrorList: list(PhoneError),
  LongIntegerList: list(long),
};
