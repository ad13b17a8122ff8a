import { AllGroupListItem } from '../Gm_Networking_IS/groups';
import { UserEmploymentDetailItem, UserHigherEduDetailItem, UserSchoolDetailItem } from '../Gm_Profile_IS/profile';
import { boolean, integer, long, text } from '../runtime/records/record';
import { forEverybody, forGuests, forMembers, navigationBetween, optional, type ParametersOf, type Screen, secretText } from '../runtime/screens/navigation';

/**
 * Every screen with who may enter it and the parameters that its address takes:
 * "/Gradum/NewsView?NewsID=5". Its component stands beside the same name in `routes.tsx`.
 */
export const screens = {
  Splash: forEverybody(),
  InvalidPermissions: forEverybody(),
  OnBoardingScreen: forGuests(),
  PreLogin: forGuests(),
  Schoolscreen: forGuests({ SchoolName: text, SchoolID: long }),
  PreLoginMentor: forGuests({ isShow: optional(boolean) }),
  PreLoginCareer: forGuests(),
  Login: forGuests(),
  /** Where a provider's page leads back to. */
  SocialSignIn: forGuests({ Ticket: text }),
  Registration: forGuests(),
  RegistrationSuccess: forGuests({ userID: text }),
  ForgotPassword: forGuests(),
  CreateNewPassword: forGuests({ username: text, Password: optional(secretText), isFirstLogin: optional(boolean) }),
  Home: forMembers(),
  Notification: forMembers(),
  NewsView: forMembers({ NewsID: long }),
  NewsViewAll: forMembers(),
  Groups: forMembers({ VarActivetabs: optional(integer) }),
  /** `AllGroupResponse` is shown until the server has answered. */
  GroupDetails: forMembers({ GroupID: long, AllGroupResponse: optional(AllGroupListItem) }),
  CreateGroup: forMembers({ UpdateGroup: optional(AllGroupListItem) }),
  Network: forMembers(),
  NetworkType: forMembers({ varActiveTab: integer }),
  WiderNetworks: forMembers({ varActiveTab: integer }),
  Feeds: forMembers(),
  CreateFeed: forMembers(),
  Events: forMembers({ varActiveTabs: optional(integer) }),
  EventDetail: forMembers({ EventID: long }),
  MentorAbove19: forMembers({ VarActivetabs: optional(integer) }),
  MentorAbove19NotMentor: forMembers(),
  MentorBelow19: forMembers({ VarActivetabs: optional(integer) }),
  MentorshipLanding: forMembers(),
  BecomeMentor: forMembers(),
  ProfileView: forMembers(),
  /** `ActiveTabValue` is "True" for the conversations of mentors and mentees. */
  Chat: forMembers({ ActiveTabValue: optional(text) }),
  ChatWithUser: forMembers({
    imgURL: text,
    Username: text,
    schoolname: text,
    ChatID: long,
    ToUserID: optional(long),
    ChatClear: boolean,
    isEndChat: boolean,
    IsMentor: optional(boolean),
  }),
  Search: forMembers(),
  ViewAllSearchGradum: forMembers({ SearchWord: text }),
  /** `Response` is the member's id. */
  SearchDetails: forMembers({ Response: long, isClose: optional(boolean) }),
  /** `In1` names the section. Those with several entries take the one to change, and add one without it. */
  ProfileEdit: forMembers({
    In1: text,
    SchoolInfo: optional(UserSchoolDetailItem),
    HighSchoolInfo: optional(UserHigherEduDetailItem),
    EmploymentInfo: optional(UserEmploymentDetailItem),
  }),
  Career: forMembers(),
  Gallery: forMembers(),
  Forums: forMembers(),
  CreateForum: forMembers(),
  Settings: forMembers({ ActiveTab: optional(integer) }),
  SettingsAccessibility: forMembers({ Act: text }),
  ChangePassword: forMembers(),
  BlockList: forMembers(),
  ReportList: forMembers(),
  AboutUs: forEverybody(),
  FAQ: forEverybody(),
  ContactUs: forEverybody({ FromScreen: optional(text) }),
  HelpSupport: forMembers(),
  InviteFriends: forMembers(),
} satisfies Record<string, Screen>;

export type Screens = typeof screens;
export type ScreenName = keyof Screens;

export const { addressOf, readParameters, openScreen, replaceScreen, goBack, returnTo } = navigationBetween('Gradum', screens);

/** The way to a screen, for a menu or a tab. */
export const wayTo =
  <Name extends ScreenName>(name: Name, ...parameters: ParametersOf<Screens[Name]>) =>
  () =>
    openScreen(name, ...parameters);
