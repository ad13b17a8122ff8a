import { AllGroupListItem } from '../Gm_Networking_IS/groups';
import { UserAwardItem, UserEmploymentDetailItem, UserHigherEduDetailItem, UserSchoolDetailItem } from '../Gm_Profile_IS/profile';
import { boolean, integer, long, text } from '../runtime/records/record';
import { navigationBetween } from '../runtime/screens/navigation';
import { forEverybody, forGuests, forMembers, latest, optional, type ParametersOf, previousOr, secretText } from '../runtime/screens/screenTable';

/** A provider's account that can't sign in its owner yet. Logging in with the password on the screen `Login` links it to the member. */
const accountElsewhere = { Provider: optional(text), Account: optional(secretText), username: optional(text) };

/** The tabs at the bottom, by their number. */
const tab = { none: 0, home: 1, network: 2, feed: 3, groups: 4, events: 5, mentoring: 6 };

/**
 * Every screen: who may open it, what its frame needs to know, and its parameters, as in "/Gradum/NewsView?NewsID=5". Its component
 * is listed under the same name in `routes.tsx`.
 */
export const screens = {
  Splash: forEverybody({ reportedAs: null }),
  InvalidPermissions: forEverybody({ ActiveItem: tab.none, reportedAs: null }),
  OnBoardingScreen: forGuests({ reportedAs: null }),
  PreLogin: forGuests({ canBePulled: true }),
  Schoolscreen: forGuests({ reportedAs: 'SchoolDetailScreen', back: latest('PreLogin') }, { SchoolName: text, SchoolID: long }),
  PreLoginMentor: forGuests({ back: previousOr('PreLogin') }, { isShow: optional(boolean) }),
  PreLoginCareer: forGuests({ back: previousOr('PreLogin') }),
  Login: forGuests({ back: latest('PreLogin') }, accountElsewhere),
  /** Where a provider's page leads back to. */
  SocialSignIn: forGuests({}, { Ticket: text }),
  Registration: forGuests({ reportedAs: 'SignUpScreen', back: previousOr('PreLogin') }, accountElsewhere),
  RegistrationSuccess: forGuests({}, { userID: text }),
  ForgotPassword: forGuests({ back: latest('Login') }, { Account: accountElsewhere.Account }),
  CreateNewPassword: forGuests(
    { back: latest('Login') },
    { username: text, Password: optional(secretText), isFirstLogin: optional(boolean), Account: accountElsewhere.Account },
  ),
  Home: forMembers({ ActiveItem: tab.home, canBePulled: true }),
  /** The parameters describe a push notification that the member has tapped. The screen then opens what it is about. */
  Notification: forMembers({ ActiveItem: tab.none, back: previousOr('Home'), canBePulled: true }, { Module: optional(text), ReferenceID: optional(long) }),
  NewsView: forMembers({ ActiveItem: tab.home, reportedAs: 'NewsScreen', back: previousOr('Home') }, { NewsID: long }),
  NewsViewAll: forMembers({ ActiveItem: tab.home, reportedAs: 'NewsListScreen', back: previousOr('Home') }),
  Groups: forMembers({ ActiveItem: tab.groups, canBePulled: true }, { VarActivetabs: optional(integer) }),
  /** `AllGroupResponse` is shown until the server has answered. */
  GroupDetails: forMembers(
    { ActiveItem: tab.groups, back: previousOr('Groups'), canBePulled: true },
    { GroupID: long, AllGroupResponse: optional(AllGroupListItem) },
  ),
  CreateGroup: forMembers({ ActiveItem: tab.groups, back: previousOr('Groups') }, { UpdateGroup: optional(AllGroupListItem) }),
  Network: forMembers({ ActiveItem: tab.network, canBePulled: true }),
  NetworkType: forMembers(
    { ActiveItem: tab.network, reportedAs: 'NetworkDashboardScreen', back: latest('Network'), canBePulled: true },
    { varActiveTab: integer },
  ),
  WiderNetworks: forMembers(
    { ActiveItem: tab.network, reportedAs: 'WiderNetworkScreen', back: latest('Network'), canBePulled: true },
    { varActiveTab: integer },
  ),
  Feeds: forMembers({ ActiveItem: tab.feed, canBePulled: true }),
  CreateFeed: forMembers({ back: previousOr('Feeds') }),
  Events: forMembers({ ActiveItem: tab.events, canBePulled: true }, { varActiveTabs: optional(integer) }),
  UpcomingEvents: forMembers({ reportedAs: null, back: previousOr('Events'), canBePulled: true }),
  EventDetail: forMembers({ reportedAs: 'EventDetailsScreen', back: previousOr('Events'), canBePulled: true }, { EventID: long }),
  MentorAbove19: forMembers({ ActiveItem: tab.mentoring, reportedAs: null, canBePulled: true }, { VarActivetabs: optional(integer) }),
  MentorAbove19NotMentor: forMembers({ ActiveItem: tab.mentoring, reportedAs: null, canBePulled: true }),
  MentorBelow19: forMembers({ ActiveItem: tab.mentoring, reportedAs: null, canBePulled: true }, { VarActivetabs: optional(integer) }),
  MentorshipLanding: forMembers({ ActiveItem: tab.mentoring, back: previousOr('Home') }),
  BecomeMentor: forMembers({ ActiveItem: tab.mentoring, reportedAs: 'MentorRegistrationScreen', back: previousOr('MentorshipLanding') }),
  ProfileView: forMembers({ ActiveItem: tab.none, back: latest('Home'), canBePulled: true }),
  /** `ActiveTabValue` is "True" for the conversations of mentors and mentees. */
  Chat: forMembers({ ActiveItem: tab.none, back: latest('Home') }, { ActiveTabValue: optional(text) }),
  /** The phone looks up the other member itself. As a parameter, they could be faked, because anybody can make up an address. */
  ChatWithUser: forMembers({ reportedAs: null, back: previousOr('Chat') }, { ChatID: long }),
  Search: forMembers({ reportedAs: 'SearchGradumScreen', back: previousOr('Home') }),
  ViewAllSearchGradum: forMembers({ reportedAs: null, back: latest('Home') }, { SearchWord: text }),
  /** `Response` is the member's id. */
  SearchDetails: forMembers(
    { ActiveItem: tab.network, reportedAs: 'SearchGradumDetailsScreen', back: previousOr('Network'), canBePulled: true },
    { Response: long, isClose: optional(boolean) },
  ),
  /** `In1` is the number of the section. Sections with several entries also take the entry to edit; without it, they add one. */
  ProfileEdit: forMembers(
    { ActiveItem: tab.none, back: previousOr('ProfileView') },
    {
      In1: text,
      SchoolInfo: optional(UserSchoolDetailItem),
      HighSchoolInfo: optional(UserHigherEduDetailItem),
      EmploymentInfo: optional(UserEmploymentDetailItem),
      CertificateInfo: optional(UserAwardItem),
    },
  ),
  Career: forMembers({ ActiveItem: tab.none, back: previousOr('Home') }),
  Gallery: forMembers({ ActiveItem: tab.none, back: previousOr('Home') }),
  Forums: forMembers({ ActiveItem: tab.none, reportedAs: null, back: previousOr('Home') }),
  CreateForum: forMembers({ ActiveItem: tab.none, reportedAs: null, back: previousOr('Forums') }),
  Settings: forMembers({ ActiveItem: tab.none, reportedAs: 'SettingScreen', back: latest('Home') }, { ActiveTab: optional(integer) }),
  SettingsAccessibility: forMembers({ ActiveItem: tab.none, reportedAs: null, back: latest('Settings') }, { Act: text }),
  TestScreen: forMembers({ ActiveItem: tab.none, reportedAs: null }),
  ChangePassword: forMembers({ ActiveItem: tab.none, back: latest('Settings') }),
  BlockList: forMembers({ ActiveItem: tab.none, back: latest('Settings'), canBePulled: true }),
  ReportList: forMembers({ ActiveItem: tab.none, back: latest('Settings'), canBePulled: true }),
  AboutUs: forEverybody({ back: previousOr('PreLogin'), canBePulled: true }),
  FAQ: forEverybody({ back: previousOr('PreLogin'), canBePulled: true }),
  ContactUs: forEverybody({ ActiveItem: tab.none, back: previousOr('PreLogin'), canBePulled: true }, { FromScreen: optional(text) }),
  HelpSupport: forMembers({ reportedAs: 'Help&SupportScreen', back: previousOr('Home') }),
  InviteFriends: forMembers({ ActiveItem: tab.none, back: previousOr('Home') }),
};

export type Screens = typeof screens;
export type ScreenName = keyof Screens;

export const { addressOf, readParameters, openScreen, openTab, replaceScreen, leave, returnTo, returnAfresh } = navigationBetween('Gradum', screens);

/** Opens the screen that completes a login with a provider. */
export const openSocialSignIn = (Ticket: string) => replaceScreen('SocialSignIn', { Ticket });

/** Creates a tap handler that opens a screen, for a menu or a tab. */
export const wayTo =
  <Name extends ScreenName>(name: Name, ...parameters: ParametersOf<Screens[Name]>) =>
  () =>
    openScreen(name, ...parameters);
