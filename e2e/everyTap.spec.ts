import type { ScreenName } from '../app/Gradum/screens';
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
  'the rest': {
    from: ['NewsViewAll', 'Notification', 'Career', 'Gallery', 'Forums', 'AboutUs', 'FAQ', 'ContactUs', 'HelpSupport', 'InviteFriends'],
    to: ['NewsView', 'CreateForum'],
  },
};

async function tapEverywhere(taps: Taps, { from, to = [] }: Area): Promise<void> {
  await taps.explore(from, to);
  expect(taps.faults).toEqual([]);
  expect(to.filter((screen) => !taps.opened.has(screen))).toEqual([]);
}

for (const [name, area] of Object.entries(areas)) {
  test(`every tap leads somewhere: ${name}`, async ({ page }) => {
    test.setTimeout(600_000);
    const taps = await Taps.on(page);
    await startSignedIn(page);
    await tapEverywhere(taps, area);
  });
}

test('every tap leads somewhere: home, its menu and its tabs, which lead to all others', async ({ page }) => {
  test.setTimeout(600_000);
  const taps = await Taps.on(page);
  await startSignedIn(page);
  await tapEverywhere(taps, { from: ['Home'] });
  const elsewhere = Object.values(areas).flatMap(({ from }) => from);
  expect(elsewhere.filter((screen) => !taps.opened.has(screen))).toEqual([]);
});

test('every tap leads somewhere: guests', async ({ page }) => {
  test.setTimeout(600_000);
  const taps = await Taps.on(page);
  await page.goto('/Gradum/PreLogin');
  await tapEverywhere(taps, {
    from: ['PreLogin'],
    to: ['OnBoardingScreen', 'Schoolscreen', 'PreLoginCareer', 'PreLoginMentor', 'Login', 'Registration', 'ForgotPassword'],
  });
});
