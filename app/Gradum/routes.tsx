import type { ComponentType } from 'react';
import { Outlet, type RouteObject, replace, ScrollRestoration, useLocation } from 'react-router';
import { isSignedIn } from '../Gm_Profile_MCS/account';
import { loadApplication } from '../platform/application';
import { ErrorPage } from './Common/ErrorPage';
import { FeedbackMessage } from './Common/FeedbackMessage';
import { addressOf, guestScreens, memberScreens, readParameters, type ScreenName, screens } from './screens';

type Screens = Record<string, ComponentType<object>>;

const files = import.meta.glob<Screens>(['./MainFlow_Phone/*.tsx', './Common/Splash.tsx', './Common/InvalidPermissions.tsx']);
const loaders = new Map(Object.entries(files).map(([file, load]) => [file.replace(/^.*\/|\.tsx$/g, ''), load]));

/** The file of a screen has the screen's name, and so has the component in it. */
async function loadScreen(name: ScreenName): Promise<{ Component: ComponentType }> {
  const Screen = (await loaders.get(name)!())[name]!;
  return {
    Component: function Visit() {
      const location = useLocation();
      return <Screen key={location.key} {...readParameters(name, location)} />;
    },
  };
}

/** Fetches the screens that nobody has opened yet, so that each one opens at once and without a network. */
export function fetchAllScreens(OnUpgradeProgress: (Completed: number, Total: number) => void): Promise<void> {
  return loadApplication([...loaders.values()], OnUpgradeProgress);
}

/** Decides before anything of the screen is drawn, also on the way back after somebody has signed in or out. */
async function admitMembers(): Promise<Response | null> {
  return (await isSignedIn()) ? null : replace(addressOf('Login'));
}

const patienceSeconds = 3;

/** A local database that does not open keeps no guest waiting. */
async function admitGuests(): Promise<Response | null> {
  const patienceOver = new Promise<boolean>((resolve) => setTimeout(resolve, patienceSeconds * 1000, false));
  return (await Promise.race([isSignedIn().catch(() => false), patienceOver])) ? replace(addressOf('Home')) : null;
}

function admissionTo(name: ScreenName) {
  if (memberScreens.has(name)) return admitMembers;
  return guestScreens.has(name) ? admitGuests : undefined;
}

function Frame() {
  return (
    <>
      <Outlet />
      <FeedbackMessage />
      <ScrollRestoration />
    </>
  );
}

const names = Object.keys(screens) as ScreenName[];

export const routes: RouteObject[] = [
  {
    element: <Frame />,
    errorElement: <ErrorPage />,
    hydrateFallbackElement: <></>,
    children: [
      ...names.map((name) => ({
        path: addressOf(name),
        loader: admissionTo(name),
        lazy: () => loadScreen(name),
        errorElement: <ErrorPage />,
      })),
      { path: '/', lazy: () => loadScreen('Splash') },
    ],
  },
];
