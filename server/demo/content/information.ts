/*
 * Supplies the texts that present the network to its readers, from the first banners to the
 * answers about using the app. Banners and the sections about the network share a title with a
 * picture and differ in how much text they add. The office's details, the links and the questions
 * stand apart and have no pictures. All of it is constant data, and no list refers to another, but
 * some statements occur in more than one place and have to be kept in agreement by hand.
 */
import type { ColourScheme } from '../colours';
import type { Subject } from '../scene';

/**
 * The part that `banners` and `aboutUs` have in common. Each of them adds its own text through an
 * intersection type: one `text` for a banner, a list of `paragraphs` for a section. A field added
 * here becomes compulsory in both lists.
 */
interface Illustrated {
  title: string;
  /**
   * No subject and no colour scheme occurs twice within one list, so neighbours look different.
   * Across the lists, subjects do return, in other colours: 'school' is rose among the banners and
   * green in `aboutUs`.
   */
  subject: Subject;
  colours: ColourScheme;
}

/** What guests see first. */
export const banners: (Illustrated & { text: string })[] = [
  {
    title: 'Your school friends are closer than you think',
    text: 'The graduates of nine schools, in one place.',
    subject: 'school',
    colours: 'rose',
  },
  {
    title: 'Moved to a new city? Someone you know lives there',
    text: 'See who is nearby, and say hello.',
    subject: 'skyline',
    colours: 'blue',
  },
  {
    title: 'Ask someone who has been there',
    text: 'Mentors from every profession answer your questions.',
    subject: 'bench',
    colours: 'teal',
  },
  {
    title: 'Every reunion starts with a date',
    text: 'Find events near you, and bring your whole year.',
    subject: 'tents',
    colours: 'violet',
  },
  {
    title: 'Your school is still telling stories',
    text: 'News from the classrooms, and from those who left them.',
    subject: 'lighthouse',
    colours: 'sunset',
  },
];

/**
 * The sections are in reading order, from who the members are to what they can rely on, and each
 * string in `paragraphs` is a paragraph of its own. The last section makes statements that
 * `questions` repeats: what guests can't see, where visibility is set, and that a person reads
 * every report. If one of them changes, both places need the new wording. The schools are listed
 * by name in the third section, and their number also appears in titles and texts elsewhere.
 */
export const aboutUs: (Illustrated & { paragraphs: string[] })[] = [
  {
    title: 'Who we are',
    subject: 'graduates',
    colours: 'rose',
    paragraphs: [
      'Gradum is the network of everyone who ever left one of our nine schools. There is no fee, no minimum success and no dress code. If you sat in one of our classrooms, you belong here.',
      "We help you find the people you went to school with, to meet the ones you didn't know yet, and to pass on what you've learned since.",
    ],
  },
  {
    title: 'How it began',
    subject: 'letters',
    colours: 'gold',
    paragraphs: [
      'In 1968 Ellen Marsh, secretary at Northbrook, had a wooden box with 1,100 index cards: one for each former pupil whose address she knew. Whoever looked for an old friend wrote to her. She answered every letter, by hand, and usually added some news.',
      "The box became a cupboard, the cupboard a room, and the room this app. Ellen's rule still holds: we never give away an address. We pass on the message, and the other person decides.",
    ],
  },
  {
    title: 'Nine schools, one family',
    subject: 'school',
    colours: 'green',
    paragraphs: [
      'Northbrook, Harbour View, St Tilda, Old Park, Rosehill, Kingsmere, Lakeside, Westcliff and Fernhill are quite different from one another, and they like to say so. What they share is a promise to each pupil: you will leave with one thing you can do really well, and with someone you can call at night.',
    ],
  },
  {
    title: 'What we do together',
    subject: 'tents',
    colours: 'sunset',
    paragraphs: [
      "Graduates mentor graduates. They open their kitchens, their offices and now and then their boats. Every year the graduates' fund pays for thirty scholarships, and every month there is a table somewhere with an empty chair for whoever is new in town.",
      'All of this is run by volunteers and by an office of four. If you would like to lend a hand, write to us.',
    ],
  },
  {
    title: 'What you can rely on',
    subject: 'lighthouse',
    colours: 'violet',
    paragraphs: [
      'You decide who sees what. Under "Settings" you choose, point by point, what your own network and everyone else can see of your profile. Guests never see your birthday, phone number or e-mail address.',
      'We sell nothing and we show no advertisements. If someone behaves badly, report it in the app: a person reads every report.',
    ],
  },
];

/**
 * `address` holds the lines above the city, one string each, and `city` includes the postcode, so
 * the full postal address is `address`, `city` and `country` in that order. The telephone number
 * is written for reading, with spaces and the country code. Latitude and longitude are separate
 * fields here, not a pair as in events.ts; the negative longitude is west of Greenwich. The mail
 * domain ends in "example", which is reserved and belongs to nobody.
 */
export const contact = {
  address: ["Gradum graduates' office", '12 Quay Street'],
  city: 'Bristol BS1 6TR',
  country: 'United Kingdom',
  email: 'office@gradum.example',
  telephone: '+44 117 496 0190',
  latitude: 51.4496,
  longitude: -2.5986,
};

/**
 * The values are of two kinds. The first is a bare mail address, which needs "mailto:" in front of
 * it to work as a link; the other three are complete web addresses with their scheme. The keys
 * begin with a capital, unlike the other names here, and have to be used in exactly that spelling.
 */
export const careersLinks = {
  CareersMailAddress: 'careers@gradum.example',
  CampuslinkPageURL: 'https://www.gradum.example/academic-success/campuslink',
  CollegerouteSiteURL: 'https://www.collegeroute.example/',
  BrennSiteURL: 'https://www.brenn.example/',
};

/**
 * The order follows a member's path: joining and passwords, finding people and connecting,
 * privacy, the profile and mentoring, then trouble, and leaving last. Words in double quotes are
 * labels that the reader is told to look for in the app, such as "Forgot password?" or "Wider
 * network", so a renamed button or tab has to be renamed here as well. The same goes for figures:
 * the four digits and ten minutes of the code, and the seven days for deleting a profile, are
 * plain text and don't follow any setting.
 */
export const questions: { question: string; answer: string }[] = [
  {
    question: 'Who can join?',
    answer:
      'Everyone who went to one of our nine schools, for however long. Tap "Sign up", choose your school and the year you left it, and fill in the short form.',
  },
  {
    question: "I've signed up. Where's my password?",
    answer:
      "We've sent a first password to the e-mail address you gave us. It usually takes a minute. If nothing arrives, have a look in your spam folder. The first time you log in, the app asks you to choose a password of your own.",
  },
  {
    question: "I've forgotten my password. What now?",
    answer:
      'Tap "Forgot password?" on the login page and enter your e-mail address. We\'ll send you a four-digit code. Enter it in the app, choose a new password, and you\'re in. The code only works for ten minutes; after that, just ask for another one.',
  },
  {
    question: 'How do I find someone from my class?',
    answer:
      'Open "Network" and tap "School": the people from your year come first. Or use "Search" in the menu. People change their names, so try the first name on its own too. And if someone isn\'t here yet, send them an invitation with "Invite friends".',
  },
  {
    question: 'What happens when I ask someone to connect?',
    answer:
      'They get your request, and accept or decline it. Until then you\'ll see "Pending", and you can cancel your request at any time. Once you\'re connected, each of you sees what the other shows to their own network.',
  },
  {
    question: 'Who can see my e-mail address and my phone number?',
    answer:
      'At first, every member can. To change that, open "Settings". "My network" is for the people you\'re connected to, "Wider network" for everyone else. Just switch off what you\'d rather keep to yourself. People who aren\'t logged in never see either.',
  },
  {
    question: "Why isn't my profile complete?",
    answer:
      'Open "My profile": under the bar you\'ll see what to add next. Members with a complete profile are easier to find, above all for people who are looking for a mentor.',
  },
  {
    question: 'How do I become a mentor, or find one?',
    answer:
      'Both start in the "Mentoring" tab. To find a mentor, look through the list, tap "Ask for mentorship" and tick what you\'d like advice on. To become one, tap "Become a mentor" and choose the subjects you know well. Our office looks at every application, so give us a few days.',
  },
  {
    question: 'Someone is bothering me. What can I do?',
    answer:
      'Open their profile, tap the three dots beside the name and choose "Block" or "Report". Someone you\'ve blocked can\'t find you or write to you any more, and we don\'t tell them. Someone in our office reads every report. To unblock a member, open "Settings", then "Privacy".',
  },
  {
    question: 'I get too many notifications.',
    answer:
      'Open "Settings", then "Privacy", and switch off the notifications on this phone. You\'ll still find everything behind the bell when you open the app.',
  },
  {
    question: 'Does the app work without a connection?',
    answer:
      "You can read: your profile, the news, this page and much of your network are kept on your phone, encrypted. You can write, too: your messages are sent as soon as you're back online.",
  },
  {
    question: 'I chose the wrong school or year. And how do I leave Gradum?',
    answer:
      "Write to us with \"Help and support\" in the menu, and we'll correct your school or year. If you'd like to leave, we'll delete your profile and everything in it within seven days.",
  },
];
