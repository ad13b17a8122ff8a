/*
 * Walks through the app screen by screen and checks on each that everybody can read and use it.
 * Each screen has a name and a function that brings the page there: some open an address and wait
 * for a text, others act on what the previous one has left. The order of the entries is therefore
 * part of the test, and one can't be moved or removed without a look at its neighbours. Guests get
 * a single walk, members one for each subject.
 */
import type { Page } from '@playwright/test';
import { expectAccessible } from './accessible';
import { expect, test } from './gradum';
import { openMenu } from './logIn';
import { openScreen } from './openScreen';
import { choosePhotograph } from './photograph';
import { startSignedIn } from './startSignedIn';

type Way = (page: Page) => Promise<unknown>;

/**
 * A string matches any part of the name, whatever its case, and the first match is taken. "Options
 * for" thus presses the options of the first member in a list, whoever that is.
 */
const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** Opens a screen by its address. It is ready once the text is visible. */
const screen =
  (address: string, text: string | RegExp): Way =>
  async (page) => {
    await openScreen(page, `/Gradum/${address}`);
    // The text has to be one that the previous screen doesn't show, or the check could start
    // before the new screen is there.
    await expect(page.getByText(text).first()).toBeVisible();
  };

/**
 * Entries without an address continue from the one before. "mistakes in the login form", for
 * example, presses "Log in" on the empty form that "the login form" has opened.
 */
const forGuests: Record<string, Way> = {
  'the first slide': screen('OnBoardingScreen', 'Your school never really ends'),
  'the last slide': async (page) => {
    // Presses "Next" four times, for the slides 1 to 4, and so ends on the fifth.
    for (let slide = 1; slide < 5; slide += 1) await tap(page, 'Next');
    // Wait until the slide has stopped at its place.
    await expect.poll(async () => (await page.getByRole('heading', { name: 'Your people are waiting' }).boundingBox())?.x).toBe(24);
  },
  'the landing screen': screen('PreLogin', 'Amara Osei'),
  'the search for people': (page) => page.getByRole('searchbox', { name: 'Search people' }).fill('el'),
  'the invitation to sign up': (page) => tap(page, 'Groups and events'),
  'careers for guests': screen('PreLoginCareer', 'See who can help you'),
  'a school': screen('Schoolscreen?SchoolID=2', 'People from this school'),
  'becoming a mentor, for guests': screen('PreLoginMentor?isShow=true', 'Become a mentor'),
  'finding a mentor, for guests': screen('PreLoginMentor', 'Find a mentor'),
  'the login form': screen('Login', 'Welcome back'),
  'mistakes in the login form': (page) => tap(page, 'Log in'),
  'a forgotten password': screen('ForgotPassword', "We'll e-mail you a code"),
  'entering the code from the mail': async (page) => {
    await page.getByLabel('E-mail address').fill('nobody@mail.example');
    await tap(page, 'Send me a code');
    // Without this wait, the check could still see the form behind the dialog.
    await expect(page.getByRole('dialog', { name: 'Enter your code' })).toBeVisible();
  },
  'the registration form': screen('Registration', 'Create your account'),
  'mistakes in the registration form': (page) => tap(page, 'Create account'),
  'a successful registration': screen('RegistrationSuccess?userID=1', 'Welcome to Gradum'),
  'a new password': screen('CreateNewPassword?username=mira@gradum.example', 'Choose a password of your own'),
  'about us': screen('AboutUs', 'Who we are'),
  'questions and answers': screen('FAQ', 'Who can join?'),
  'contact us': screen('ContactUs?FromScreen=PRELOGIN', 'Call us'),
  'a screen for members, opened by a guest': screen('InvalidPermissions', 'This page is for members'),
  'an unknown address': screen('Nowhere', "This page doesn't exist"),
};

/** Grouped by subject, so that the groups can be tested in parallel. */
const forMembers: Record<string, Record<string, Way>> = {
  'home, the news and the feed': {
    'home with the prompt to complete the profile': async (page) => {
      // Matches an element whose whole text is a percentage, such as "40%", so the test doesn't
      // depend on how complete the profile is.
      await screen('Home', /^\d+%$/)(page);
      await expect(page.getByRole('region', { name: 'Complete your profile' })).toBeVisible();
    },
    // Closes the prompt that the previous entry has waited for, so that the home screen is also
    // checked without it.
    home: (page) => tap(page, 'Not now'),
    'the menu': openMenu,
    // Starts in the menu that the previous entry has opened, and sends the form without filling it
    // in.
    feedback: async (page) => {
      await tap(page, 'Feedback');
      await tap(page, 'Send');
    },
    'logging out': async (page) => {
      // Leaves the feedback form first, because the menu has to be opened again. The entries below
      // still need the member's session, so this one must stop before the logout is complete.
      await page.keyboard.press('Escape');
      await openMenu(page);
      await tap(page, 'Log out');
    },
    'all news': screen('NewsViewAll', 'News'),
    'an article': async (page) => {
      await page.getByRole('listitem').getByRole('button').first().click();
      await expect(page.getByRole('article')).toBeVisible();
    },
    'an enlarged picture': (page) => tap(page, 'Enlarge the picture'),
    notifications: screen('Notification', 'Daniel Novak'),
    'a post opened from a notification': async (page) => {
      // The name of the button goes on after these words, so only its beginning is compared.
      await tap(page, /^Daniel Novak commented/);
      await expect(page.getByRole('dialog', { name: 'Post' }).getByText('Eleven seahorses')).toBeVisible();
    },
    'the feed': screen('Feeds', 'Eleven seahorses'),
    'comments on a post': async (page) => {
      // Picks a post that has comments, because the next line waits for one in the list: "1
      // comment" and "12 comments" match, but "0 comments" doesn't.
      await tap(page, /[1-9] comments?$/);
      await expect(page.getByRole('dialog').getByRole('listitem').first()).toBeVisible();
    },
    'a new post': screen('CreateFeed', 'Tag people'),
    'choosing the audience of a post': (page) => tap(page, 'School Network'),
  },
  'the networks, the search and their own profile': {
    'the networks': screen('Network', 'Recent connections'),
    'the school network': screen('NetworkType?varActiveTab=0', 'Logan Mitchell'),
    'the options for a member': (page) => tap(page, 'Options for'),
    'reporting a member': (page) => tap(page, 'Report'),
    'the close network': screen('NetworkType?varActiveTab=1', 'Logan Mitchell'),
    requests: screen('NetworkType?varActiveTab=2', 'Elif Kaya'),
    'the wider network': screen('WiderNetworks?varActiveTab=0', 'Samuel'),
    'a search': async (page) => {
      // This screen is opened without waiting for a text, because filling in the field waits for
      // it anyway. The result that appears shows that the search is over.
      await openScreen(page, '/Gradum/Search');
      await page.getByRole('searchbox').fill('el');
      await expect(page.getByText('Elif Kaya')).toBeVisible();
    },
    'all search results': screen('ViewAllSearchGradum?SearchWord=el', 'Elif Kaya'),
    'a profile': async (page) => {
      // Follows a result of the search above. The heading is awaited because the name alone is
      // already visible in the list.
      await page.getByRole('button', { name: 'Elif Kaya' }).click();
      await expect(page.getByRole('heading', { name: 'Elif Kaya' })).toBeVisible();
    },
    'my profile': screen('ProfileView', 'Achievements'),
    'changing the profile picture': (page) => tap(page, 'Change your picture'),
    'cropping the profile picture': async (page) => {
      await choosePhotograph(page);
      // The button can be pressed only once there is a picture to crop, so this waits until the
      // photograph has been loaded.
      await expect(page.getByRole('button', { name: 'Done' })).toBeEnabled();
    },
    'personal information': screen('ProfileEdit?In1=1', 'First name'),
    'a new course': screen('ProfileEdit?In1=2', 'University'),
    'mistakes in the form for a course': (page) => tap(page, 'Save'),
    'the list of universities': (page) => page.getByRole('combobox', { name: 'University' }).click(),
    'a new achievement': screen('ProfileEdit?In1=7', 'Document'),
  },
  'conversations and mentoring': {
    chats: screen('Chat', 'Signe Virtanen'),
    'a conversation': async (page) => {
      await tap(page, /Farid Haddad/);
      await expect(page.getByRole('list', { name: 'Messages' })).toBeVisible();
    },
    'the options for a conversation': (page) => tap(page, 'Options'),
    'all mentors': screen('MentorAbove19', 'Elif Kaya'),
    'asking for mentorship': (page) => tap(page, 'Ask for mentorship'),
    'my mentees': screen('MentorAbove19?VarActivetabs=1', 'Ben Tanaka'),
    'a conversation with a mentee': async (page) => {
      // Uses the first mentee on the screen that the previous entry has opened.
      await tap(page, 'Send Message');
      await expect(page.getByText('End conversation')).toBeVisible();
    },
    'about mentoring': screen('MentorshipLanding', "You're a mentor."),
    'mistakes in the application to become a mentor': async (page) => {
      // The form is opened afresh and sent empty, so that its messages about missing answers are
      // checked too.
      await openScreen(page, '/Gradum/BecomeMentor');
      await tap(page, 'Apply');
    },
  },
  'groups and events': {
    'all groups': screen('Groups', 'The Lisbon table'),
    'invitations to groups': screen('Groups?VarActivetabs=2', 'Boats without engines'),
    'my groups': screen('Groups?VarActivetabs=1', 'Founders and makers'),
    'the options for a group': (page) => tap(page, 'Options for'),
    'leaving a group': (page) => tap(page, 'Leave'),
    'a new group': screen('CreateGroup', 'Who can join?'),
    'choosing members': async (page) => {
      // Continues in the form for a new group, which the previous entry has opened.
      await tap(page, 'Add members');
      await expect(page.getByText('Select all')).toBeVisible();
    },
    'a group that the member administers': async (page) => {
      // Returns to the list, because the previous entry ended in the choice of members. The two
      // entries below then stay in this group.
      await openScreen(page, '/Gradum/Groups');
      await tap(page, /^Class of 2016/);
      await expect(page.getByText('Waiting to join')).toBeVisible();
    },
    'editing a group': async (page) => {
      await tap(page, 'Edit');
      await expect(page.getByText('Delete group')).toBeVisible();
    },
    'all members of a group': (page) => tap(page, 'View all 27'),
    events: screen('Events', 'The great seahorse count'),
    'the filter of events': (page) => tap(page, 'Filter'),
    'upcoming events': screen('UpcomingEvents', 'The great seahorse count'),
    'an event': screen('EventDetail?EventID=5', 'Balloon mornings with Mr Okoro'),
    'registering for an event': (page) => tap(page, 'Register'),
  },
  'settings, careers, the gallery and the forum': {
    settings: screen('Settings', 'Marine biologist'),
    'the settings for this phone': async (page) => {
      // Switches the tab on the settings screen from the entry above. The text is awaited because
      // a tab changes only a part of the screen.
      await page.getByRole('tab', { name: 'Privacy' }).click();
      await expect(page.getByText('On this phone')).toBeVisible();
    },
    'who can see posts': screen('SettingsAccessibility?Act=see', 'Everyone'),
    'mistakes in the form for a new password': async (page) => {
      await openScreen(page, '/Gradum/ChangePassword');
      await tap(page, 'Change password');
    },
    'blocked members': screen('BlockList', "You haven't blocked anyone."),
    'reported members': screen('ReportList', "You haven't reported anyone."),
    'mistakes in the form for help': async (page) => {
      await openScreen(page, '/Gradum/HelpSupport');
      await tap(page, 'Send');
    },
    'an invitation': screen('InviteFriends', 'WhatsApp'),
    careers: screen('Career', 'Write to the careers team'),
    gallery: screen('Gallery', 'Nine schools, one field'),
    'the pictures of an album': (page) => tap(page, /^\+61/),
    forum: screen('Forums', 'An example'),
    'a forum post': screen('CreateForum', "Posting isn't open yet"),
  },
};

/**
 * Runs the ways in the order in which they are written, all on the same page. The findings of the
 * check are collected softly, so a fault on one screen doesn't keep the next from being checked,
 * but a way that fails ends the walk. The check restores the size of the window and of the text,
 * so each way starts at the normal size. The name appears in the message of a failure.
 */
async function walk(page: Page, ways: Record<string, Way>): Promise<void> {
  for (const [name, open] of Object.entries(ways)) {
    await open(page);
    await expectAccessible(page, name);
  }
}

test('guests can read and use every screen, also with large text and by keyboard', async ({ page }) => {
  // Triples the time limit, because a single test covers all these screens.
  test.slow();
  await page.goto('/Gradum/Login');
  await walk(page, forGuests);
});

// Each subject becomes a test with a fresh page and its own login. A group must therefore not rely
// on a screen or a change from another group, and its first entry has to open its screen by
// itself.
for (const [subject, ways] of Object.entries(forMembers)) {
  test(`members can read and use ${subject}, also with large text and by keyboard`, async ({ page }) => {
    test.slow();
    await startSignedIn(page);
    await walk(page, ways);
  });
}
