import { type FunctionComponent, useEffect } from 'react';
import { type Location, Outlet, type RouteObject, replace, ScrollRestoration, useLocation } from 'react-router';
import { isSignedIn } from '../Gm_Profile_MCS/account';
import { reportScreen } from '../platform/analytics';
import { partsOfApplication } from '../platform/application';
import { databaseLoaded, hasDatabase } from '../runtime/database/encryptedDatabase';
import { useArrival } from '../runtime/screens/arrival';
import { reopenScreen } from '../runtime/screens/navigation';
import type { PropsOf } from '../runtime/screens/screenTable';
import { useHeldPosition } from '../runtime/screens/scrollPosition';
import { ErrorPage } from './Common/ErrorPage';
import { FeedbackMessage } from './Common/FeedbackMessage';
import { ScreenOnShow } from './Common/screenOnShow';
import { addressOf, readParameters, type ScreenName, type Screens, screens } from './screens';

type Components = { [Name in ScreenName]: () => Promise<{ [Component in Name]: FunctionComponent<PropsOf<Screens[Name]>> }> };

/** The component of each screen, loaded on first use. */
const components: Components = {
  Splash: () => import('./Common/Splash'),
  InvalidPermissions: () => import('./Common/InvalidPermissions'),
  OnBoardingScreen: () => import('./MainFlow_Phone/OnBoardingScreen'),
  PreLogin: () => import('./MainFlow_Phone/PreLogin'),
  Schoolscreen: () => import('./MainFlow_Phone/Schoolscreen'),
  PreLoginMentor: () => import('./MainFlow_Phone/PreLoginMentor'),
  PreLoginCareer: () => import('./MainFlow_Phone/PreLoginCareer'),
  Login: () => import('./MainFlow_Phone/Login'),
  SocialSignIn: () => import('./MainFlow_Phone/SocialSignIn'),
  Registration: () => import('./MainFlow_Phone/Registration'),
  RegistrationSuccess: () => import('./MainFlow_Phone/RegistrationSuccess'),
  ForgotPassword: () => import('./MainFlow_Phone/ForgotPassword'),
  CreateNewPassword: () => import('./MainFlow_Phone/CreateNewPassword'),
  Home: () => import('./MainFlow_Phone/Home'),
  Notification: () => import('./MainFlow_Phone/Notification'),
  NewsView: () => import('./MainFlow_Phone/NewsView'),
  NewsViewAll: () => import('./MainFlow_Phone/NewsViewAll'),
  Groups: () => import('./MainFlow_Phone/Groups'),
  GroupDetails: () => import('./MainFlow_Phone/GroupDetails'),
  CreateGroup: () => import('./MainFlow_Phone/CreateGroup'),
  Network: () => import('./MainFlow_Phone/Network'),
  NetworkType: () => import('./MainFlow_Phone/NetworkType'),
  WiderNetworks: () => import('./MainFlow_Phone/WiderNetworks'),
  Feeds: () => import('./MainFlow_Phone/Feeds'),
  CreateFeed: () => import('./MainFlow_Phone/CreateFeed'),
  Events: () => import('./MainFlow_Phone/Events'),
  UpcomingEvents: () => import('./MainFlow_Phone/UpcomingEvents'),
  EventDetail: () => import('./MainFlow_Phone/EventDetail'),
  MentorAbove19: () => import('./MainFlow_Phone/MentorAbove19'),
  MentorAbove19NotMentor: () => import('./MainFlow_Phone/MentorAbove19NotMentor'),
  MentorBelow19: () => import('./MainFlow_Phone/MentorBelow19'),
  MentorshipLanding: () => import('./MainFlow_Phone/MentorshipLanding'),
  BecomeMentor: () => import('./MainFlow_Phone/BecomeMentor'),
  ProfileView: () => import('./MainFlow_Phone/ProfileView'),
  Chat: () => import('./MainFlow_Phone/Chat'),
  ChatWithUser: () => import('./MainFlow_Phone/ChatWithUser'),
  Search: () => import('./MainFlow_Phone/Search'),
  ViewAllSearchGradum: () => import('./MainFlow_Phone/ViewAllSearchGradum'),
  SearchDetails: () => import('./MainFlow_Phone/SearchDetails'),
  ProfileEdit: () => import('./MainFlow_Phone/ProfileEdit'),
  Career: () => import('./MainFlow_Phone/Career'),
  Gallery: () => import('./MainFlow_Phone/Gallery'),
  Forums: () => import('./MainFlow_Phone/Forums'),
  CreateForum: () => import('./MainFlow_Phone/CreateForum'),
  Settings: () => import('./MainFlow_Phone/Settings'),
  SettingsAccessibility: () => import('./MainFlow_Phone/SettingsAccessibility'),
  TestScreen: () => import('./MainFlow_Phone/TestScreen'),
  ChangePassword: () => import('./MainFlow_Phone/ChangePassword'),
  BlockList: () => import('./MainFlow_Phone/BlockList'),
  ReportList: () => import('./MainFlow_Phone/ReportList'),
  AboutUs: () => import('./MainFlow_Phone/AboutUs'),
  FAQ: () => import('./MainFlow_Phone/FAQ'),
  ContactUs: () => import('./MainFlow_Phone/ContactUs'),
  HelpSupport: () => import('./MainFlow_Phone/HelpSupport'),
  InviteFriends: () => import('./MainFlow_Phone/InviteFriends'),
};

partsOfApplication.push(...Object.values(components), () => databaseLoaded);

/** Checks the session before the screen is drawn, also when somebody navigates back after signing in or out. */
async function admitMembers(): Promise<Response | null> {
  return (await isSignedIn()) ? null : replace(addressOf('Login'));
}

const patienceSeconds = 3;

/** Guests don't have to wait for a database that doesn't open. If it later turns out that a member is signed in, the home screen opens. */
async function admitGuests(): Promise<Response | null> {
  const isMember = hasDatabase()
    .then((has) => has && isSignedIn())
    .catch(() => false);
  const patienceOver = new Promise<undefined>((resolve) => setTimeout(resolve, patienceSeconds * 1000));
  const answer = await Promise.race([isMember, patienceOver]);
  if (answer === undefined) isMember.then((isLate) => isLate && reopenScreen());
  return answer ? replace(addressOf('Home')) : null;
}

const admissions = { members: admitMembers, guests: admitGuests, everybody: async () => null };

/** Rendered before the screen, so that analytics gets the visit before any event inside it. */
function Report({ name }: { name: ScreenName }) {
  const { reportedAs = `${name}Screen` } = screens[name];
  useEffect(() => void (reportedAs && reportScreen(reportedAs)), [reportedAs]);
  return null;
}

/** Loads the component in the route's loader, so that it can be loaded again after a failure. The router's own `lazy` would remember the failure. */
function routeTo<Name extends ScreenName>(name: Name, path = addressOf(name)): RouteObject {
  let Screen: FunctionComponent<PropsOf<Screens[Name]>>;
  async function load(): Promise<null> {
    Screen = (await components[name]())[name];
    return null;
  }
  return {
    path,
    async loader() {
      const loading = load();
      // If the visitor is redirected, a failed load doesn't matter.
      loading.catch(() => {});
      return (await admissions[screens[name].admits]()) ?? loading;
    },
    Component: function Visit() {
      const location = useLocation();
      return (
        <ScreenOnShow key={location.key} value={name}>
          <Report name={name} />
          <Screen {...readParameters(name, location)} />
        </ScreenOnShow>
      );
    },
    errorElement: <ErrorPage />,
  };
}

function HeldPosition() {
  useHeldPosition();
  return null;
}

/** The key under which a scroll position is stored. The first screen after each start has the key "default", so its address is used instead. */
const placeOf = ({ key, pathname, search }: Location) => (key === 'default' ? `${pathname}${search}` : key);

function Frame() {
  const { key } = useLocation();
  useArrival();
  return (
    <>
      <Outlet />
      <FeedbackMessage />
      <ScrollRestoration getKey={placeOf} />
      <HeldPosition key={key} />
    </>
  );
}

const names = Object.keys(screens) as ScreenName[];

export const routes: RouteObject[] = [
  {
    element: <Frame />,
    errorElement: <ErrorPage />,
    hydrateFallbackElement: <></>,
    children: [...names.map((name) => routeTo(name)), routeTo('Splash', '/')],
  },
];
