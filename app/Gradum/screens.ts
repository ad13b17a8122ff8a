import { navigationBetween, secretText } from '../runtime/navigation';
import { boolean, long, text } from '../runtime/record';

/**
 * Every screen with the parameters that its address takes: "/Gradum/NewsView?NewsID=5". The
 * component of that name lies in `MainFlow_Phone`, or in `Common` for the first two.
 */
export const screens = {
  Splash: {},
  InvalidPermissions: {},
  OnBoardingScreen: {},
  PreLogin: {},
  Schoolscreen: { SchoolName: text, SchoolID: long },
  Login: {},
  Registration: {},
  RegistrationSuccess: { userID: text },
  ForgotPassword: {},
  CreateNewPassword: { username: text, Password: secretText, isFirstLogin: boolean },
  Home: {},
  NewsView: { NewsID: long },
  NewsViewAll: {},
};

export type ScreenName = keyof typeof screens;

/** Screens that make no sense to anybody but a signed-in member. */
export const memberScreens: ReadonlySet<ScreenName> = new Set(['Home', 'NewsView', 'NewsViewAll']);

/** Screens that lead to being a signed-in member. */
export const guestScreens: ReadonlySet<ScreenName> = new Set([
  'OnBoardingScreen',
  'PreLogin',
  'Schoolscreen',
  'Login',
  'Registration',
  'RegistrationSuccess',
  'ForgotPassword',
  'CreateNewPassword',
]);

export const { addressOf, readParameters, openScreen, replaceScreen, goBack, returnTo } = navigationBetween('Gradum', screens);

/** The way to a screen of a feature; none until the feature is there and has its screen in the table. */
export function wayTo(name: string, parameters = {}): (() => Promise<void>) | undefined {
  return name in screens ? () => (openScreen as (name: string, given: object) => Promise<void>)(name, parameters) : undefined;
}
