import { type ScreenName, screens } from '../app/Gradum/screens';
import { Taps } from './everyTap';
import { expect, test } from './gradum';
import { startSignedIn } from './startSignedIn';

interface Area {
  /** Screens that can be opened from home, the menu or the tabs. */
  from: ScreenName[];
  /** Screens that can only be opened from the others. */
  to?: ScreenName[];
}

const areas: Record<string, Area> = {
  network: { from: ['Network'], to: ['NetworkType', 'WiderNetworks', 'SearchDetails'] },
  'search and profile': { from: ['Search', 'ProfileView'], to: ['ViewAllSearchGradum', 'ProfileEdit'] },
  chats: { from: ['Chat'], to: ['ChatWithUser'] },
  groups: { from: ['Groups'], to: ['GroupDetails', 'CreateGroup'] },
  'feed and events': { from: ['Feeds', 'Events'], to: ['CreateFeed', 'EventDetail', 'UpcomingEvents'] },
  'mentoring and settings': {
    from: ['MentorAbove19', 'MentorshipLanding', 'Settings'],
    to: ['SettingsAccessibility', 'ChangePassword', 'BlockList', 'ReportList'],
  },
  'other screens': {
    from: ['NewsViewAll', 'Notification', 'Career', 'Gallery', 'Forums', 'AboutUs', 'FAQ', 'ContactUs', 'HelpSupport', 'InviteFriends'],
    to: ['NewsView', 'CreateForum'],
  },
};

const guestArea: Area = {
  from: ['PreLogin'],
  to: ['OnBoardingScreen', 'Schoolscreen', 'PreLoginCareer', 'PreLoginMentor', 'Login', 'Registration', 'ForgotPassword'],
};

/** Screens that these tests don't open, and why. */
const leftOut: Partial<Record<ScreenName, string>> = {
  Splash: 'is shown only when the app starts',
  InvalidPermissions: 'is for guests who follow a link to a screen for members',
  SocialSignIn: "is opened by a provider's page",
  RegistrationSuccess: 'needs a completed registration',
  CreateNewPassword: 'needs a code or password from a mail',
  MentorAbove19NotMentor: 'is for members who are not mentors, but Mira is one',
  BecomeMentor: 'is for members who are not mentors, but Mira is one',
  MentorBelow19: 'is for members who are too young to be mentors',
  TestScreen: 'is empty, and nothing leads there',
};

async function tapEverywhere(taps: Taps, { from, to = [] }: Area): Promise<void> {
  await taps.explore(from, to);
  expect(taps.faults).toEqual([]);
  const unopened = to.filter((screen) => !taps.opened.has(screen));
  expect(unopened, 'No tap in this area opens these screens').toEqual([]);
}

test('every screen of the app is explored by these tests, or left out for a reason', () => {
  const explored = ['Home', ...[guestArea, ...Object.values(areas)].flatMap(({ from, to = [] }) => [...from, ...to])];
  expect(Object.keys(screens).sort(), 'Add new screens to one of the `areas`').toEqual([...explored, ...Object.keys(leftOut)].sort());
});

for (const [name, area] of Object.entries(areas)) {
  test(`every tap has an effect: ${name}`, async ({ page }) => {
    test.setTimeout(600_000);
    const taps = await Taps.on(page);
    await startSignedIn(page);
    await tapEverywhere(taps, area);
  });
}

test('every tap has an effect: home, its menu and its tabs, which lead to all other areas', async ({ page }) => {
  test.setTimeout(600_000);
  const taps = await Taps.on(page);
  await startSignedIn(page);
  await tapEverywhere(taps, { from: ['Home'] });
  const elsewhere = Object.values(areas).flatMap(({ from }) => from);
  const unopened = elsewhere.filter((screen) => !taps.opened.has(screen));
  expect(unopened, 'Link to these screens from home, the menu or the tabs, or move them from `from` to `to`').toEqual([]);
});

test('every tap has an effect: screens for guests', async ({ page }) => {
  test.setTimeout(600_000);
  const taps = await Taps.on(page);
  await page.goto('/Gradum/PreLogin');
  await tapEverywhere(taps, guestArea);
});
