import * as facebook from '../FacebookLoginPlugin/records';
import * as chats from '../Gm_Chat_IS/chats';
import * as content from '../Gm_CMS_CS/records';
import { GetNewsArticleResponse } from '../Gm_CMS_IS/news';
import * as events from '../Gm_Events_IS/events';
import { LocalEventList } from '../Gm_Events_MCS/localTables';
import * as comments from '../Gm_Feeds_IS/comments';
import * as notifications from '../Gm_Feeds_IS/notifications';
import * as posts from '../Gm_Feeds_IS/posts';
import { CategoryRec, NetworkTypesRec } from '../Gm_Forum_CS/records';
import { CreateEventGallery } from '../Gm_MediaAndGalleryManagement_IS/gallery';
import * as mentoring from '../Gm_Mentoring_IS/mentoring';
import * as groups from '../Gm_Networking_IS/groups';
import * as members from '../Gm_Networking_IS/members';
import * as membersPosts from '../Gm_Networking_IS/posts';
import * as reports from '../Gm_Networking_IS/reports';
import * as networkTables from '../Gm_Networking_MCS/localTables';
import { AppFeedback, HomeRefreshMobile } from '../Gm_Profile_CS/records';
import * as access from '../Gm_Profile_IS/access';
import { Master2, Masters } from '../Gm_Profile_IS/masters';
import * as preLogin from '../Gm_Profile_IS/preLogin';
import * as privacy from '../Gm_Profile_IS/privacy';
import { GetProfileCompletnessResponse, UserProfile } from '../Gm_Profile_IS/profile';
import * as profileRequests from '../Gm_Profile_IS/profileRequests';
import { GoogleLoginResponse, LocalLinkedInAuth, LocalUserGoogle } from '../Gm_Profile_IS/socialProviders';
import * as profileTables from '../Gm_Profile_MCS/localTables';
import { AppRequest } from '../Gm_Profile_MCS/messagesToOffice';
import { EducationDetails } from '../Gm_Profile_MCW/records';
import { LocalSocialData } from '../Gm_Social_LIB/socialData';
import * as linkedIn from '../LinkedInOAuthMobile/records';
import { held } from '../runtime/records/held';
import * as phone from '../runtime/records/phoneRecords';
import { type AnyRecord, integer, type Kind, list, long, record, text } from '../runtime/records/record';
import * as blocks from './blockRecords';
import { OneSignalNotificationOpenedResult } from './Common/pushPayload';

// Nothing in the app uses these types. They describe what other callers of a module may send.

const rowsOf = (tables: Record<string, { row: AnyRecord }>) => Object.values(tables).map(({ row }) => row);
/** An option that tells a widget what to show or do. */
const choice = (name: string) => record(name, { Id: integer, Label: text });

const { LocalCountryList, LocalImgBanner, LocalNews, LocalNotificationCount, LocalSchools, OnBoardingScreen } = profileTables;
const LocalLoginDetails = profileTables.LocalLoginDetails.row;
const DropdownItem = choice('DropdownItem');
const AutoplayList = list(choice('Autoplay'));
const ErrorList = list(phone.PhoneError);
const LongIntegerList = list(long);
const TextList = list(text);
const UserList = list(phone.User);

const profiles = [
  ...[privacy, preLogin, access, profileRequests],
  [Masters, UserProfile, GetProfileCompletnessResponse, HomeRefreshMobile, AppRequest, LocalLinkedInAuth, phone.Device],
  [content.AboutUs, content.AboutUsImage, content.ContactUs, content.FAQs, content.HelpAndSupport],
  rowsOf({ ...profileTables, LocalSocialData }),
];

const networks = { ...members, ...groups, ...membersPosts, ...reports };
const { GETNtwrkAnaltcs, Result6, Datum6, ...shownNetworks } = networks;
/** `Result` to `Result19`, in this order. Some modules below have other records in between. */
const results = Object.values(networks)
  .filter(({ name }) => name.startsWith('Result'))
  .sort((a, b) => a.name.localeCompare(b.name, 'en', { numeric: true }));

/** The types of each module, by name. If several records share a name, their order decides their numbers. */
export const heldTypes: Record<string, Record<string, Kind<any>>> = {
  AppleSignIn_Lib: held([LocalSocialData.row]),
  FacebookLoginPlugin: { ...held(facebook, [LocalSocialData.row]), ErrorList, UserList },
  Gm_Career_MCW: { ...held([phone.BrowserOptions, phone.Target]), ErrorList },
  Gm_Chat_MCS: { ...held(chats), UserList },
  Gm_Events_MCS: { ...held(events, [LocalEventList.row, LocalLoginDetails]), UserList },
  Gm_Events_MCW: held(
    events,
    [LocalEventList.row, LocalLoginDetails, blocks.RegistrationValidation],
    [notifications.GetMyNotificationsResponse, groups.GroupListItem2, content.ContactUs],
    [phone.MapMarker, phone.MapDirections, phone.PhoneError, phone.User, DropdownItem],
    ['MessageType', 'IconSize', 'IconName', 'Boolean', 'UploadedFile', 'AutoComplete'].map(choice),
  ),
  Gm_Feeds_MCS: held(posts, comments, notifications),
  Gm_Feeds_MCW: held(
    [posts.CreatePost, posts.GetGroupPostsResponse, comments.GetPostsCommentsResponse, notifications.GetMyNotificationsResponse, notifications.Notification],
    [groups.GetMyGroupByUser2, reports.GetGETReasonMasterResponse, LocalLoginDetails],
    [blocks.Network, blocks.SelectGroup, blocks.Options, DropdownItem],
  ),
  Gm_Forum_MCW: held([CategoryRec, NetworkTypesRec, DropdownItem]),
  Gm_Gallery_MCS: held([CreateEventGallery]),
  Gm_Gallery_MCW: held([CreateEventGallery, blocks.LocalGallery, blocks.LocalEvents, blocks.MediaAndGallery, LocalLoginDetails]),
  Gm_Mentoring_MCS: { ...held(mentoring, [phone.MultipartNameValuePair]), UserList },
  Gm_Mentoring_MCW: {
    ...held(
      mentoring,
      { Datum15: reports.Datum12, Result16: reports.Result13 },
      [reports.GetGETReasonMasterResponse, members.FrndReqsListItem, LocalImgBanner.row, LocalLoginDetails],
      [blocks.ExpertiseListItemMentee, blocks.SelectedFiles, blocks.Options, blocks.InputValidations, choice('Color')],
    ),
    AutoplayList,
  },
  Gm_Networking_MCS: {
    ...held(results.slice(0, 8), [UserProfile], results.slice(8), networks, rowsOf(networkTables), [LocalLoginDetails, blocks.SearchUserDetails]),
    LongIntegerList,
    TextTextTextTextBinaryDataRecordList: list(blocks.TextTextTextTextBinaryDataRecord),
  },
  Gm_Networking_MCW: {
    ...held(
      [...results.slice(0, 5), CreateEventGallery, ...results.slice(6, 8), UserProfile, ...results.slice(8, 12), GetProfileCompletnessResponse, Masters],
      [...results.slice(12, 14), chats.Result2, chats.Result, ...results.slice(14, 15), mentoring.Expertise, ...results.slice(15)],
      shownNetworks,
      chats,
      [LocalLoginDetails, profileRequests.PostChangeProfilePicRequest, events.EventListItem],
      rowsOf({ ...networkTables, LocalCountryList, LocalImgBanner, LocalSchools }),
      [blocks.FrndReqsListItem_Local, blocks.SearchTabValidation, blocks.Options, blocks.InputValidations, phone.BrowserOptions, phone.Target],
    ),
    ErrorList,
    LongIntegerList,
    PositionList: list(phone.Position),
    UserList,
  },
  Gm_Networking_SYNC: { ...held([GETNtwrkAnaltcs]), UserList },
  Gm_Profile_MCS: {
    ...held(
      [Masters, preLogin.Profile3, access.Master, Master2, UserProfile, GetNewsArticleResponse, GetProfileCompletnessResponse, privacy.Master3],
      ...profiles,
      [AppFeedback, blocks.UserNetworkSettings, blocks.UserWideNetworkSettings, GoogleLoginResponse, LocalUserGoogle],
      [phone.DevicePlayerIds, phone.InFocusDisplayOption, phone.MultipartNameValuePair],
    ),
    AboutUsAboutUsImageRecord: content.AboutUsAboutUsImage,
    AboutUsAboutUsImageRecordList: list(content.AboutUsAboutUsImage),
    ErrorList,
    TextList,
    UserList,
  },
  Gm_Profile_MCW: {
    ...held(
      ...profiles,
      [EducationDetails, blocks.RegistrationValidation, blocks.ShowPersonalType, blocks.Options, blocks.InputValidations, choice('ErrorCodes')],
      [phone.BrowserOptions, phone.Target, phone.MapMarker, phone.MapDirections, phone.Location],
    ),
    AutoplayList,
    ErrorList,
    TextList,
    UserList,
  },
  Gm_Social_LIB: held([LocalSocialData.row]),
  GoogleLoginPlugin: held([GoogleLoginResponse, LocalUserGoogle, LocalSocialData.row]),
  Gradum: {
    ...held(
      { Target2: phone.Target },
      [posts.CreatePost, notifications.Notification, blocks.Network, blocks.SelectGroup, mentoring.GetUserMentorStatusResponse, events.EventListItem],
      [Masters, UserProfile, privacy.ReportedUserListItem, preLogin.SubscribeNewsLetter, EducationDetails],
      [groups.AllGroupListItem, groups.GroupListItem, groups.GroupListItem2, groups.CreateGroup, groups.GetGETGroupMembersResponse, members.FrndReqsListItem],
      [LocalLoginDetails, ...rowsOf({ LocalNews, LocalNotificationCount, LocalSchools, OnBoardingScreen })],
      [OneSignalNotificationOpenedResult, phone.Device, phone.BrowserOptions],
    ),
    ErrorList,
    LongIntegerList,
    MenuActionList: list(choice('MenuAction')),
  },
  LinkedInOAuthMobile: { ...held(linkedIn, [LocalSocialData.row, phone.BrowserOptions, phone.Target]), ErrorList, UserList },
  NativeSelect: held([blocks.Options, blocks.InputValidations]),
};
