import * as groups from '../Gm_Networking_IS/groups';
import * as members from '../Gm_Networking_IS/members';
import * as posts from '../Gm_Networking_IS/posts';
import * as reports from '../Gm_Networking_IS/reports';
import * as localTables from '../Gm_Networking_MCS/localTables';
import * as masters from '../Gm_Profile_IS/masters';
import * as profile from '../Gm_Profile_IS/profile';
import { PostChangeProfilePicRequest } from '../Gm_Profile_IS/profileRequests';
import { LocalCountryList, LocalImgBanner, LocalLoginDetails, LocalSchools } from '../Gm_Profile_MCS/localTables';
import { held, rowsOf } from '../runtime/records/held';
import { PhoneError, Target } from '../runtime/records/phoneRecords';
import { list, long } from '../runtime/records/record';
import * as own from './records';

// These names belong to the galleries, chats and mentors; the counts come from the phone's own table.
const { GETNtwrkAnaltcs, Datum6, Datum17, Datum18, Result6, Result18, Result19, ...others } = { ...profile, ...members, ...groups, ...posts, ...reports };

/** The types in which this module holds structures. */
export const types = {
  ...held({
    ...others,
    ...rowsOf({ ...localTables, LocalCountryList, LocalImgBanner, LocalLoginDetails, LocalSchools }),
    ...own,
    CountryListItem: masters.CountryListItem,
    EmpStatusListItem: masters.EmpStatusListItem,
    Masters: masters.Masters,
    PostChangeProfilePicRequest,
    Target,
    // One sequence numbers the parts of all replies.
    Datum9: profile.Datum8,
    Datum10: groups.Datum9,
    Datum11: members.Datum10,
    Datum12: groups.Datum11,
    Datum13: profile.Datum9,
    Datum14: masters.Datum5,
    Datum15: reports.Datum12,
    Datum16: groups.Datum13,
    Datum19: groups.Datum14,
    Datum21: posts.Datum15,
    Datum22: members.Datum16,
    Datum23: groups.Datum17,
    Datum24: groups.Datum18,
    Result9: profile.Result5,
    Result10: groups.Result9,
    Result11: members.Result10,
    Result12: groups.Result11,
    Result13: groups.Result12,
    Result14: profile.Result6,
    Result15: masters.Result,
    Result16: reports.Result13,
    Result17: groups.Result14,
    Result20: groups.Result15,
    Result22: posts.Result16,
    Result23: members.Result17,
    Result24: groups.Result18,
    Result25: groups.Result19,
  }),
  ErrorList: list(PhoneError),
  LongIntegerList: list(long),
};
