import { AboutUsAboutUsImage, ContactUs, FAQs, HelpAndSupport } from '../Gm_CMS_CS/records';
import { GetNewsArticleResponse } from '../Gm_CMS_IS/news';
import { AppFeedback, HomeRefreshMobile } from '../Gm_Profile_CS/records';
import {
  Datum6,
  ForgotPwdChange,
  PostOTPVerificationRequest,
  PostProfileRequest2,
  PostTokenResponse,
  PostUserDeviceRequest,
  SocialProfile,
  UserLogin,
} from '../Gm_Profile_IS/access';
import { Master2, Masters } from '../Gm_Profile_IS/masters';
import { GetSchoolDataResponse, Profile3, SubscribeNewsLetter } from '../Gm_Profile_IS/preLogin';
import {
  ChangedPostAudience,
  GetMyBlockedUsersByUsersResponse,
  GetPeopleListResponse,
  GetSettingsAccessibilityResponse,
  Master3,
  PostAudience,
  PostUpdatesettingsRequest2,
} from '../Gm_Profile_IS/privacy';
import { ChangedProfile, GetProfileCompletnessResponse, UserProfile } from '../Gm_Profile_IS/profile';
import {
  AddAward as AddAwardRequest,
  PostChangeProfilePicRequest,
  PostShareAchievementRequest,
  PostUpdateUserAddressRequest,
  PostUpdateUserEmpInfoRequest,
  PostUpdateUserEmpStatusRequest,
  PostUpdateUserHigheduDetsRequest,
  PostUpdateUserPerDetailsRequest,
  PostUpdateUserSchoolDetsRequest,
} from '../Gm_Profile_IS/profileRequests';
import { entityAction, serverAction } from '../runtime/calls/serverAction';
import { accessToken, clientName, ofAnyMember, ofCaller } from '../runtime/records/known';
import { binary, boolean, dateTime, type Fields, integer, list, long, text } from '../runtime/records/record';
import { atMost, attachment, longText, personalName } from '../runtime/records/sizes';

const owner = 'Gm_Profile_MCS';
const action = <I extends Fields, O extends Fields>(name: string, inputs: I, outputs: O) => serverAction(owner, name, inputs, outputs);

// The back end calls the access token `Token` in some actions and `Authorization` in others.
const Token = accessToken;
const Authorization = accessToken;

// Access and account
export const PostAccessToken = action('PostAccessToken', {}, { Response: PostTokenResponse });
export const LoginFlow = action(
  'LoginFlow',
  { Request: UserLogin, Token },
  /** `SocialProfile` describes somebody whose provider account isn't linked to a member yet. */
  { SuccessFlag: boolean, Message: text, IsChangePassword: boolean, UserLists: Datum6, SocialProfile },
);
/** Returns the names of the providers whose accounts members can use to log in. */
export const GetSocialProviders = action('GetSocialProviders', {}, { Providers: list(text) });
/** Returns the address of the provider's page, which leads back to the app with a ticket for `LoginFlow`. */
export const BeginSocialLogin = action('BeginSocialLogin', { Token, Provider: text, IsInShell: boolean }, { Address: text });
/**
 * Returns a ticket for `LoginFlow` without the provider's page, on phones that let their owner choose an account. `Proof` is the
 * provider's signed statement of whose account it is. It must contain the `nonce` from the page's address; `Visit` is the `state`.
 */
export const EndSocialLogin = action(
  'EndSocialLogin',
  { Token, Visit: text, Proof: longText, FirstName: personalName, LastName: personalName },
  { Ticket: text },
);
/** Links a provider's account to the member with that user name and password. `Account` comes from the `SocialProfile`. */
export const ClaimSocialAccount = action('ClaimSocialAccount', { Token, Account: text, Username: text, Password: text }, {});
/** Ends a session. Anybody who knows it may do so. */
export const EndSession = action('EndSession', { Session: text }, {});
export const PostGetOTPWrapper = action('PostGetOTPWrapper', { Token, Username: text }, { Response: Masters });
export const OTPValidationWrapper = action('OTPValidationWrapper', { Token, Request: PostOTPVerificationRequest }, { Response: Masters });
export const ChangePassword = action('ChangePassword', { Token, Request: ForgotPwdChange }, { Response: Masters });
export const ChangePasswordAfterOTP = action('ChangePasswordAfterOTP', { Token, Request: ForgotPwdChange }, { Response: Masters });
export const PostProfileWrapper = action('PostProfileWrapper', { Authorization, Request: PostProfileRequest2 }, { Response: Profile3 });
/** For somebody who has just registered and has no session yet. */
export const AddFirstPicture = action('AddFirstPicture', { Authorization, UserID: text, Picture: binary }, {});
export const RegisterUserDevice = action('RegisterUserDevice', { Authorization, Request: PostUserDeviceRequest }, { Response: Masters });
/** Turns on push notifications for the calling phone. `UnregisterNotification` turns them off. */
export const RegisterNotification = action('RegisterNotification', { UserName: text, UserID: ofCaller(long), Authorization }, {});
export const UnregisterNotification = action('UnregisterNotification', { UserID: ofCaller(long), Authorization }, {});

// The member's profile
/** Every change returns the new profile, so that the phone needn't ask for it: the connection may drop after the change. */
export const changedProfile = { Response: Masters, Profile: ChangedProfile };
export const GetUserProfileWrapper = action('GetUserProfileWrapper', { userid: ofCaller(text), Authorization }, { Response: UserProfile });
export const GetProfileComplet = action(
  'GetProfileComplet',
  { userid: ofCaller(text), source: clientName, Authorization },
  { Response: GetProfileCompletnessResponse },
);
export const GetProfileRefreshHome_M = action('GetProfileRefreshHome_M', { userid: ofCaller(text), Authorization }, { Response: HomeRefreshMobile });
export const GetUserProfileNetworkGroupCount = action(
  'GetUserProfileNetworkGroupCount',
  { Source: clientName, UserID: ofAnyMember(text), Authorization },
  { Response: Masters },
);
export const UpdatePersonalInformation = action('UpdatePersonalInformation', { Token, Request: PostUpdateUserPerDetailsRequest }, changedProfile);
export const UpdateContactInformation = action('UpdateContactInformation', { Token, Request: PostUpdateUserAddressRequest }, changedProfile);
export const UpdateSchoolInformation = action('UpdateSchoolInformation', { Token, Request: PostUpdateUserSchoolDetsRequest }, changedProfile);
export const UpdateHighSchoolInformation = action('UpdateHighSchoolInformation', { Token, Request: PostUpdateUserHigheduDetsRequest }, changedProfile);
export const UpdateEmploymentDetails = action('UpdateEmploymentDetails', { Authorization, Request: PostUpdateUserEmpInfoRequest }, changedProfile);
export const UpdateEmploymentStatus = action('UpdateEmploymentStatus', { Authorization, Request: PostUpdateUserEmpStatusRequest }, changedProfile);
export const AddAward = action('AddAward', { Authorization, Request: AddAwardRequest }, changedProfile);
export const AddCertificates = action('AddCertificates', { Authorization, Request: AddAwardRequest }, changedProfile);
export const DeleteAward = action('DeleteAward', { source: clientName, AwardID: long, Authorization }, changedProfile);
export const DeleteCertificate = action('DeleteCertificate', { source: clientName, CertID: long, Authorization }, changedProfile);
export const ChangeProfilePic = action('ChangeProfilePic', { Authorization, Request: PostChangeProfilePicRequest }, { Response: Masters });
export const ShareAchievement = action('ShareAchievement', { Authorization, Request: PostShareAchievementRequest }, { Response: Masters });

// Privacy and people
export const GetSettings = action('GetSettings', { UserID: ofCaller(text), Authorization }, { Response: GetSettingsAccessibilityResponse });
export const UpdateSettings = action('UpdateSettings', { Authorization, Request: PostUpdatesettingsRequest2 }, { Response: Masters });
export const GetPostAudiences = action('GetPostAudiences', { Authorization }, { Audiences: list(PostAudience) });
export const UpdatePostAudience = action('UpdatePostAudience', { Authorization, Request: ChangedPostAudience }, {});
export const GET_MyBlockedList = action(
  'GET_MyBlockedList',
  { Source: clientName, UserID: ofCaller(text), Authorization },
  { Response: GetMyBlockedUsersByUsersResponse },
);
export const GET_MyReportedList = action('GET_MyReportedList', { Source: clientName, UserID: ofCaller(text), Authorization }, { Response: Master3 });
export const POST_UnblockUser = action('POST_UnblockUser', { BlockedUserID: text, BlockedBy: ofCaller(text), Authorization }, { Response: Masters });
/** The longest list of members that a guest gets. */
export const maxForGuests = 20;
/** The newest members, or those whose name or school matches the search text. */
export const Get_PeopleList = action('Get_PeopleList', { Source: clientName, Authorization, searchstring: text }, { Response: GetPeopleListResponse });
export const GetUnreadNotificationCount = action(
  'GetUnreadNotificationCount',
  { userid: ofCaller(text), Source: clientName, Authorization },
  { Response: Masters },
);

// Lookup lists and content
export const GETMastersWrapper = action('GETMastersWrapper', { source: clientName, Token }, { Masters: Master2 });
/** Returns a different version whenever one of those lists has changed. */
export const GetMastersVersion = action('GetMastersVersion', {}, { Version: text });
export const GETPreLoginContentWrapper = action('GETPreLoginContentWrapper', { Authorization, Source: clientName }, { Response: Profile3 });
export const GetSchoolDetails = action('GetSchoolDetails', { SchoolID: text, Authorization }, { Response: GetSchoolDataResponse });
export const GetNewsArticle_IS = action('GetNewsArticle_IS', { Source: clientName, Authorization }, { Response: GetNewsArticleResponse });
export const GETAboutUS_Sync = action('GETAboutUS_Sync', { LastUpdatedOn: dateTime }, { AboutUses: list(AboutUsAboutUsImage) });
export const GETContactUS_Sync = action('GETContactUS_Sync', { LastUpdatedOn: dateTime }, { ContactUses: list(ContactUs) });
export const GETFAQs_Sync = action('GETFAQs_Sync', { LastUpdatedOn: dateTime }, { FAQs: list(FAQs) });
export const PostSubscribeNewsLetterWrapper = action('PostSubscribeNewsLetterWrapper', { Authorization, Request: SubscribeNewsLetter }, { Response: Profile3 });

// Configuration and utilities
export const GetOneSignalAPPID = action('GetOneSignalAPPID', {}, { OneSignalID: text });
export const GetUploadURL = action('GetUploadURL', {}, { UploadURL: text });
export const MultipartUpload = action('MultipartUpload', { UploadURL: text, FileName: text, File: attachment }, {});
export const BinaryDataSize = action('BinaryDataSize', { BinaryData: attachment }, { Size: integer });
export const BinaryToBase64 = action('BinaryToBase64', { Binary: attachment }, { Base64: text });
export const Regex_Search = action(
  'Regex_Search',
  { Text: atMost(10_000, text), Pattern: atMost(1000, text), IgnoreCase: boolean, MultiLine: boolean, SingleLine: boolean },
  { Found: boolean, PatternResult: text, FirstIndex: integer },
);
export const CreateOrUpdateAppFeedback = entityAction(owner, 'CreateOrUpdateAppFeedback', AppFeedback);
export const CreateHelpAndSupport = entityAction(owner, 'CreateHelpAndSupport', HelpAndSupport);
